import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { attendanceCardRoutes } from './cards.ts';
import { faceRoutes } from './faces.ts';
import { agreementPage } from './site/agreement.ts';
import { cardGuidePage } from './site/cardGuide.ts';

export const face: Feature = {
  home: [
    { title: '人脸录入', icon: 'smiling-face-with-smiling-eyes', link: stackLink('FaceStack'), for: 'teacher' },
    {
      title: '人脸录入',
      icon: 'smiling-face-with-smiling-eyes',
      link: stackLink('FaceStack', 'ParentFaceScreen'),
      for: 'parent',
    },
  ],
  walk: {
    FaceStack: {
      BindCardScreen: { as: 'parent' },
      FaceIndexScreen: { as: 'principal' },
      FaceInputScreen: { as: 'parent', params: { studentId: 511, studentName: '李沐辰' } },
      ParentFaceScreen: { as: 'father' },
      TeacherFaceListScreen: { as: 'principal' },
      TeacherFaceScreen: { as: 'principal' },
    },
  },
  api: [attendanceCardRoutes, faceRoutes],
  openPages: {
    '/cardBindingGuide': ({ world }) => cardGuidePage(world),
    '/help/bindCardGuide/': ({ world }) => cardGuidePage(world),
    '/content/veriface-agreement': ({ world }) => agreementPage(world),
  },
};

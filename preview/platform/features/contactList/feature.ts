import { stackLink } from '../../../../src/utils/links.ts';
import { Reply } from '../../core/reply.ts';
import { route } from '../../core/router.ts';
import type { Feature } from '../../feature.ts';
import { invitationRoutes } from './invitations.ts';
import { organisationRoutes } from './organisation.ts';
import { parentRoutes } from './parents.ts';
import { reviewRoutes } from './reviews.ts';
import { invitationCode } from './site/qrcode.ts';
import { staffRoutes } from './staff.ts';
import { studentRoutes } from './students.ts';

export const contactList: Feature = {
  home: [
    { title: '通讯录', icon: 'notebook', link: stackLink('ContactStack'), for: 'teacher' },
    { title: '宝贝资料', icon: 'notebook', link: stackLink('ContactStack', 'EditStudentInfoScreen'), for: 'parent' },
    { title: '学生管理', icon: 'backpack', link: stackLink('ContactStack', 'StudentContactScreen'), for: 'teacher' },
  ],
  walk: {
    ContactStack: {
      TeacherDepartmentScreen: { from: 'TeacherDetailScreen', steps: ['部门'] },
      TeacherClassScreen: { from: 'TeacherDetailScreen', steps: ['任教班级'] },
      SearchScreen: { steps: [{ type: '李' }] },
      AddParentScreen: { params: { id: 511 } },
      ClassStudentListScreen: { params: { classId: 101 } },
      DepartmentDetailScreen: { as: 'principal', params: { parentId: 1 } },
      EditParentInfoScreen: { as: 'parent', params: { id: 512, studentId: 511 } },
      EditStudentInfoScreen: { as: 'parent' },
      EditTeacherDetailScreen: { params: { id: 511 } },
      InviteScreen: { params: { type: 'parents' } },
      StudentDetailScreen: { params: { studentId: 511 } },
      StudentParentDetailScreen: { params: { id: 512, studentId: 511 } },
      StudentParentListScreen: { params: { id: 511 } },
      CheckUserEditScreen: { params: { bizId: 2 } },
      TeacherContactScreen: { as: 'principal' },
      TeacherDetailScreen: { as: 'principal', params: { id: 511 } },
    },
  },
  api: [invitationRoutes, organisationRoutes, parentRoutes, reviewRoutes, staffRoutes, studentRoutes],
  openPages: { '/invite/qrcode.png': ({ world, query }) => new Reply(invitationCode(world, query), 'image/png') },
  siteApi: [
    route('get', '/api/invite/qrcode', ({ world, query }) => ({
      data: `data:image/png;base64,${invitationCode(world, query).toString('base64')}`,
    })),
  ],
};

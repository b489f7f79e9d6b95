import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';
import type { Id } from '#/services/serviceAddresses';

/** Faces for the school's terminals and for finding children on photos, and attendance cards. */
export const FaceStack = featureStack({
  title: '人脸录入',
  screens: {
    FaceIndexScreen: { title: '人脸录入', screen: notBuilt },
    TeacherFaceListScreen: { title: '教职工人脸', screen: notBuilt },
    ParentFaceListScreen: { title: '家长人脸', screen: notBuilt },
    TeacherFaceScreen: { title: '我的人脸', screen: notBuilt },
    /** The faces of a child's family; the parent's current child where no `id` is given. */
    ParentFaceScreen: { title: '添加人脸', screen: notBuilt<{ id: Id | null; name: string }> },
    /** Takes a photo for `callback`; without one it registers the child's face, from `avatar` where that is given. */
    FaceInputScreen: {
      title: '快速采集人脸',
      screen: notBuilt<{ studentId: Id; studentName: string; avatar: string; callback: (path: string) => void }>,
    },
    BindCardScreen: { title: '绑定考勤卡', screen: notBuilt },
    /** Adds a face, or replaces `faceId` with `resetFace`; without parameters, the own face of staff. */
    FaceCaseScreen: {
      title: '人脸录入',
      screen: notBuilt<{
        studentId: Id;
        studentName: string;
        relation: string;
        isStudentSelf: boolean;
        resetFace: boolean;
        faceId: Id;
      }>,
    },
  },
});

import { featureStack } from '#/components/navigation/featureStack';
import { HeaderClassPicker } from '#/components/school/HeaderClassPicker';
import { useClassPickerStore } from '#/store/useClassPickerStore';
import { asGuess, notByLink } from '#/utils/links';
import { FaceCaseScreen } from './capture/FaceCaseScreen';
import { FaceInputScreen } from './capture/FaceInputScreen';
import { BindCardScreen } from './cards/BindCardScreen';
import { FaceIndexScreen } from './FaceIndexScreen';
import { ParentFaceListScreen } from './family/ParentFaceListScreen';
import { ParentFaceScreen } from './family/ParentFaceScreen';
import { TeacherFace } from './staff/TeacherFace';
import { TeacherFaceScreen } from './staff/TeacherFaceScreen';

const ClassTitle = () => <HeaderClassPicker {...useClassPickerStore()} />;
const headerTitle = () => <ClassTitle />;

/** Face photos, used by the school's terminals and to find children in pictures, and attendance cards. */
export const FaceStack = featureStack({
  title: '人脸录入',
  screens: {
    FaceIndexScreen: { title: '人脸录入', screen: () => FaceIndexScreen },
    TeacherFaceListScreen: { title: '教职工人脸', screen: () => TeacherFace },
    ParentFaceListScreen: { title: '家长人脸', screen: () => ParentFaceListScreen, options: { headerTitle } },
    TeacherFaceScreen: { title: '我的人脸', screen: () => TeacherFaceScreen },
    /** The faces of a child's family; without `id`, of the parent's current child. */
    ParentFaceScreen: { title: '添加人脸', screen: () => ParentFaceScreen, parse: { name: notByLink } },
    FaceInputScreen: {
      title: '快速采集人脸',
      screen: () => FaceInputScreen,
      parse: { studentName: asGuess, callback: notByLink },
    },
    BindCardScreen: { title: '绑定考勤卡', screen: () => BindCardScreen },
    FaceCaseScreen: {
      title: '人脸录入',
      screen: () => FaceCaseScreen,
      byLink: 'bare', // the page before passes whose face it is; without that, it is the user's own
    },
  },
});

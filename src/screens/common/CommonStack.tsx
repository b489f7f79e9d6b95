/*
 * Registers the shared screens in one stack, each with its title, its component and its rules for
 * parameters. Parameters that hold a callback are functions, which the text of a link can't carry;
 * entries that name `notByLink` under `parse` do so for such a parameter. The names in `screens`
 * are what callers pass as `screen`, so renaming one means changing its callers too.
 */
import { featureStack } from '#/components/navigation/featureStack';
import { prefetchRequest } from '#/components/requests/useRequest';
import { getGradeClassList } from '#/services/requests/school';
import { notByLink } from '#/utils/links';
import { AudioRecorderScreen } from './AudioRecorderScreen';
import { AddressScreen } from './address/AddressScreen';
import { CreateEditAddress } from './address/CreateEditAddress';
import { SignatureScreen } from './SignatureScreen';
import { SelectClassScreen } from './selectClass/SelectClassScreen';
import { SelectDepartmentScreen } from './selectDepartment/SelectDepartmentScreen';
import { SelectStudentScreen } from './selectPeople/SelectStudentScreen';
import { SelectTeacher } from './selectPeople/SelectTeacher';
import { SelectRoleScreen } from './selectRole/SelectRoleScreen';
import { TextEditScreen } from './TextEditScreen';
import { VideoPlayerScreen } from './VideoPlayerScreen';
import { WebViewScreen } from './WebViewScreen';

/**
 * Screens that all features use to choose, record, sign or show something. A caller navigates to `CommonStack` with `screen`
 * and `params`; the result comes back through a callback in `params`.
 */
export const CommonStack = featureStack({
  title: '选择班级',
  first: 'SelectStudentScreen',
  screens: {
    SelectClassScreen: {
      title: '选择班级',
      // The component is given through a function, as in the other entries, so an entry holds a
      // getter and not the component itself.
      screen: () => SelectClassScreen,
      byLink: 'bare',
      // Requests the list of classes ahead of the screen. Without `isFull` in the parameters, the
      // argument is false.
      prefetch: ({ isFull = false }) => prefetchRequest(getGradeClassList, [isFull]),
    },
    SelectTeacherScreen: { title: '选择老师', screen: () => SelectTeacher, byLink: 'bare' },
    SelectStudentScreen: { title: '选择学生', screen: () => SelectStudentScreen, byLink: 'bare' },
    SelectDepartmentScreen: { title: '选择部门', screen: () => SelectDepartmentScreen, byLink: 'bare' },
    AudioRecorderScreen: { title: '上传录音', screen: () => AudioRecorderScreen, byLink: 'bare' },
    WebViewScreen: { screen: () => WebViewScreen, byLink: 'bare' },
    TextEditScreen: { title: '修改信息', screen: () => TextEditScreen, parse: { callback: notByLink } },
    VideoPlayerScreen: { screen: () => VideoPlayerScreen },
    AddressScreen: { title: '收货地址', screen: () => AddressScreen, parse: { callback: notByLink } },
    CreateEditAddress: { title: '新建收货地址', screen: () => CreateEditAddress },
    SignatureScreen: {
      // This screen has no title here because its header is hidden.
      screen: () => SignatureScreen,
      parse: { update: notByLink },
      options: { headerShown: false },
    },
    SelectRoleScreen: { title: '选择角色', screen: () => SelectRoleScreen, byLink: 'bare' },
  },
});

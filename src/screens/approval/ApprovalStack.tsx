import { featureStack } from '#/components/navigation/featureStack';
import { prefetchRequest } from '#/components/requests/useRequest';
import { approvalType } from './requests';
import { TeacherIndexScreen } from './TeacherIndexScreen';

/** Everything that a member of staff has to review. */
export const ApprovalStack = featureStack({
  screens: {
    TeacherIndexScreen: {
      title: '待审核',
      screen: () => TeacherIndexScreen,
      prefetch: () => prefetchRequest(approvalType, []),
    },
  },
});

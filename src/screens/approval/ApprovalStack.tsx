import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';

/** All that waits for a member of staff to be reviewed. */
export const ApprovalStack = featureStack({
  screens: {
    /** The kind of review to open on. */
    TeacherIndexScreen: { title: '待审核', screen: notBuilt<{ type: string }> },
  },
});

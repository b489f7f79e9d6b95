/*
 * Loads one leave and shows it in the shared application page. `leaveApplication` turns the answer
 * into what that page displays, depending on the user, and the page gets the requests for
 * withdrawing and deciding as functions.
 */
import type { ScreenProps } from '#/components/navigation/routes';
import { mapped, useRequest } from '#/components/requests/useRequest';
import { ApplicationPage } from '#/screens/attendance/applications/detail/ApplicationPage';
import { leaveApproval, leaveDetail, undoLeaveApply } from '#/screens/attendance/requests/leave';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { leaveApplication } from './leaveApplication';

/** `copyId` marks a copy as read. */
type Params = { id: Id; copyId: Id };

/** One leave: the applicant can withdraw it, the approver can approve, refuse or end it. */
export function LeaveDetailScreen({ route }: ScreenProps<'AttendanceStack', Params>) {
  const { id = '', copyId } = route.params ?? {};
  const user = userStore();
  const leave = useRequest(leaveDetail, [{ leaveId: id }]);
  // `decide` translates the page's yes or no into the status that `leaveApproval` expects: 1 for
  // agreed, 2 for refused.
  return (
    <ApplicationPage
      request={mapped(leave, (data) => leaveApplication(data, user))}
      copyId={copyId}
      undo={undoLeaveApply}
      decide={(leaveId, isAgreed, rejectReason) =>
        leaveApproval({ id: leaveId, status: isAgreed ? 1 : 2, rejectReason })
      }
    />
  );
}

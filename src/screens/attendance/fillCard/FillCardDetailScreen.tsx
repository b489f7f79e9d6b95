/*
 * Loads one fill-card and maps it to the general application shape for the current user, which the
 * shared page then displays. The page gets the withdraw and decide requests as functions. A
 * decision is sent as status 1 for approval or 3 for refusal, and 3 is the status for which
 * `fillCardApplication` shows the reason.
 */
import type { ScreenProps } from '#/components/navigation/routes';
import { mapped, useRequest } from '#/components/requests/useRequest';
import { ApplicationPage } from '#/screens/attendance/applications/detail/ApplicationPage';
import { approvalFillCard, detailFillCard, undoFillCard } from '#/screens/attendance/requests/fillCard';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { fillCardApplication } from './fillCardApplication';

/** `copyId` marks a copy as read. */
type Params = { id: Id; copyId: Id };

/** One fill-card: the applicant can withdraw it, the approver can approve or refuse it. */
export function FillCardDetailScreen({ route }: ScreenProps<'AttendanceStack', Params>) {
  const { id = '', copyId } = route.params ?? {};
  const user = userStore();
  const card = useRequest(detailFillCard, [{ id }]);
  return (
    <ApplicationPage
      request={mapped(card, (data) => fillCardApplication(data, user))}
      copyId={copyId}
      undo={undoFillCard}
      decide={(cardId, isAgreed, rejectReason) =>
        approvalFillCard({ id: cardId, status: isAgreed ? 1 : 3, rejectReason })
      }
    />
  );
}

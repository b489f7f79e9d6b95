import { useTitle } from '#/components/navigation/useTitle';
import { type AskAhead, asksFor } from '#/components/requests/useRequest';
import { AT_HOME, IN_SCHOOL } from '#/screens/commBook/kinds';
import { getCommentDetail } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';

export type ReviewPageParams = {
  periodId: Id;
  studentId: Id;
  studentName: string;
  /** 0 in the kindergarten, 1 at home. */
  initialPage: number;
};

/** Whose reviews a page shows, and which first. */
export function useReviewPage({
  periodId = '',
  studentId,
  studentName = '',
  initialPage,
}: Partial<ReviewPageParams> = {}) {
  const ownId = userStore((user) => user.studentId);
  useTitle(studentName && `${studentName}点评`);
  return {
    child: { periodId, studentId: childOf(ownId, studentId), studentName },
    initialTab: String(firstKind(initialPage)),
  };
}

/** For the stack's table: what the page asks first. */
export const asksForReview =
  ({ periodId = '', studentId, initialPage }: Partial<ReviewPageParams>): AskAhead =>
  (cache, sender) => {
    const child = childOf(sender.user.studentId, studentId);
    return asksFor(getCommentDetail, [{ periodId, studentId: child, behaveType: firstKind(initialPage) }])(
      cache,
      sender,
    );
  };

/** A parent's page is about its own child, whichever one a link names: so is what they write there. */
const childOf = (ownId: Id, named: Id = '') => ownId || named;

const firstKind = (page?: number) => (page === 1 ? AT_HOME : IN_SCHOOL);

import { useTitle } from '#/components/navigation/useTitle';
import { type Prefetch, prefetchRequest } from '#/components/requests/useRequest';
import { useStudentName } from '#/components/school/useName';
import { AT_HOME, IN_SCHOOL } from '#/screens/commBook/kinds';
import { getCommentDetail } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import { type UserState, userStore } from '#/store/userStore';

export type ReviewPageParams = {
  periodId: Id;
  studentId: Id;
  /** The name in the title: the child's, or the period's if a parent has opened it from the bookshelf. */
  studentName: string;
  /** 0 in the kindergarten, 1 at home. */
  initialPage: number;
};

/** The child whose reviews a page shows, and the tab that opens first. */
export function useReviewPage(params: Partial<ReviewPageParams> = {}) {
  const found = childOf(userStore(), params);
  const studentName = useStudentName(found.studentId, found.studentName) ?? '';
  const child = { ...found, studentName };
  useTitle(studentName && `${studentName}点评`);
  return { child, initialTab: String(firstKind(params)) };
}

/** The page's first request, for `prefetch` in the stack's table. */
export const prefetchReview =
  (params: Partial<ReviewPageParams>): Prefetch =>
  (cache, sender) => {
    const { periodId, studentId } = childOf(sender.user, params);
    return prefetchRequest(getCommentDetail, [{ periodId, studentId, behaveType: firstKind(params) }])(cache, sender);
  };

/**
 * A parent's page is always about the parent's own child, even if a link names another one. So is the review that they write.
 */
function childOf(user: UserState, { periodId = '', studentId = '', studentName }: Partial<ReviewPageParams>) {
  const isOther = user.studentId !== '' && user.studentId !== String(studentId);
  return {
    periodId,
    studentId: isOther ? user.studentId : studentId,
    studentName: studentName || user.studentName,
  };
}

const firstKind = ({ initialPage }: Partial<ReviewPageParams>) => (initialPage === 1 ? AT_HOME : IN_SCHOOL);

import { useTitle } from '#/components/navigation/useTitle';
import { kinds } from '#/screens/commBook/kinds';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';

export type ReviewPageParams = {
  periodId: Id;
  studentId: Id;
  studentName: string;
  /** 0 in the kindergarten, 1 at home. */
  initialPage: number;
};

/**
 * Whose reviews a page shows, and which first. A parent's page is about its own child, whichever one a link names: so is
 * what they write there.
 */
export function useReviewPage({
  periodId = '',
  studentId = '',
  studentName = '',
  initialPage = 0,
}: Partial<ReviewPageParams> = {}) {
  const ownId = userStore((user) => user.studentId);
  useTitle(studentName && `${studentName}点评`);
  return { child: { periodId, studentId: ownId || studentId, studentName }, initialTab: kinds[initialPage]?.key };
}

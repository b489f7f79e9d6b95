import { useAppEvent } from '#/components/navigation/useAppEvent';
import { ReviewList } from '#/components/requests/ReviewList';
import { usePaging } from '#/components/requests/usePaging';
import { approvalList, momentApproval } from '#/screens/approval/requests';
import { MomentListItem } from './MomentListItem';

/** The class moments that wait for a review. */
export function MomentList() {
  const list = usePaging(approvalList, ({ page, pageSize }) => [{ page, perPage: pageSize, typeId: 6 }], {
    isShrinking: true,
  });
  useAppEvent('audit_moment_complete', list.refresh); // a moment was reviewed on a page of the host
  return (
    <ReviewList
      request={list}
      idOf={({ bizId }) => bizId}
      textOf={({ title, abstract }) => [title, abstract]}
      renderCard={(item) => <MomentListItem item={item} />}
      kind="动态"
      decide={(momentId, status) => momentApproval({ momentId, status })}
      hasReason={false}
      success="审核完成"
    />
  );
}

import { ReviewList } from '#/components/requests/ReviewList';
import { usePaging } from '#/components/requests/usePaging';
import { approvalList, momentCommentApproval } from '#/screens/approval/requests';
import { MomentCommentListItem } from './MomentCommentListItem';

/** The comments on class moments that wait for a review. */
export function MomentList() {
  const list = usePaging(approvalList, ({ page, pageSize }) => [{ page, perPage: pageSize, typeId: 7 }], {
    isShrinking: true,
  });
  return (
    <ReviewList
      request={list}
      idOf={({ bizId }) => bizId}
      textOf={({ title, abstract }) => [title, abstract]}
      renderCard={(item) => <MomentCommentListItem item={item} />}
      kind="动态评论"
      decide={(commentId, status) => momentCommentApproval({ commentId, status })}
      hasReason={false}
      success="审核完成"
    />
  );
}

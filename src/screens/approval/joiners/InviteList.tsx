import { ReviewList } from '#/components/requests/ReviewList';
import { usePaging } from '#/components/requests/usePaging';
import { approval, approvalList } from '#/screens/approval/requests';
import { ListItem } from './ListItem';

/** People who have scanned the school's code and asked to join. */
export function InviteList({ type }: { type: number }) {
  const list = usePaging(approvalList, ({ page, pageSize }) => [{ page, perPage: pageSize, typeId: type }], {
    isShrinking: true,
  });
  return (
    <ReviewList
      request={list}
      idOf={({ bizId }) => bizId}
      textOf={({ title, abstract }) => [title, abstract]}
      renderCard={(item) => <ListItem item={item} />}
      kind="申请"
      decide={(bizIds, status, remark) => approval({ bizIds, status, remark })}
      success="操作完成"
    />
  );
}

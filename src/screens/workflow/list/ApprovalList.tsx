import { useEffect, useEffectEvent } from 'react';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { type ApprovalFilter, buildApprovalListQuery } from '#/screens/workflow/requests/listQuery';
import { getCopyApproval, getDoneApproval, getMyApply, getMyTodoApproval } from '#/screens/workflow/requests/lists';
import { px } from '#/theme';
import { ApprovalListItem } from './ApprovalListItem';
import type { ApprovalListType } from './approvalItem';

type Props = ApprovalFilter & {
  type: ApprovalListType;
  /** Called with the total number of applications that wait for the user, each time their list has loaded. */
  onLoad?: (total: number) => void;
};

/** Applications: those that wait for the user, were decided by them, copied to them, or are their own. */
export function ApprovalList({ type, onLoad, ...filter }: Props) {
  const list = usePaging(lists[type], ({ page }) => [buildApprovalListQuery(filter, page)], {
    isShrinking: type === 1,
  });

  const { isLoading } = list;
  const total = list.data.at(-1)?.total ?? 0;
  const report = useEffectEvent((count: number) => onLoad?.(count));
  useEffect(() => {
    if (!isLoading) report(total);
  }, [isLoading, total]);

  return (
    <PagedList
      request={list}
      keyExtractor={({ instanceId, taskId }) => `${instanceId}/${taskId}`}
      renderItem={({ item }) => <ApprovalListItem type={type} item={item} />}
      contentContainerStyle={{ flexGrow: 1, padding: px(16) }}
    />
  );
}

const lists = { 1: getMyTodoApproval, 2: getDoneApproval, 3: getCopyApproval, 4: getMyApply };

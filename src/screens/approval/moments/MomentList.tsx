import { useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { ReviewList } from '#/components/requests/ReviewList';
import { usePaging } from '#/components/requests/usePaging';
import { approvalList, momentApproval } from '#/services/requests/reviews';
import { MomentListItem } from './MomentListItem';

/** The class moments that wait for a review. */
export function MomentList() {
  const list = usePaging(approvalList, ({ page, pageSize }) => [{ page, perPage: pageSize, typeId: 6 }]);
  const reload = useEffectEvent(list.reload);
  useEffect(() => {
    // One was reviewed on the host's own page.
    const subscription = DeviceEventEmitter.addListener('audit_moment_complete', () => void reload());
    return () => subscription.remove();
  }, []);
  return (
    <ReviewList
      request={list}
      idOf={({ bizId }) => bizId}
      renderCard={(item) => <MomentListItem item={item} />}
      kind="动态"
      decide={(momentId, status) => momentApproval({ momentId, status })}
      hasReason={false}
      success="审核完成"
    />
  );
}

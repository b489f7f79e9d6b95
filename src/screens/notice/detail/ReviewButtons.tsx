import { BottomBar } from '#/components/page/BottomBar';
import { useReview } from '#/components/requests/useReview';
import { Button } from '#/kit';
import { noticeApprove } from '#/screens/notice/requests/notices';
import type { Id } from '#/services/serviceAddresses';

/** Decides on the one notice that is shown. */
export function ReviewButtons({ noticeId }: { noticeId: Id }) {
  const review = useReview((auditStatus, remark) => noticeApprove({ noticeIds: [noticeId], auditStatus, remark }), {
    success: '审核完成',
    closes: true,
    closeAfter: 1000,
  });
  return (
    <BottomBar>
      <Button type="secondary" title="不通过" size="large" loading={review.isBusy} onPress={() => review.reject()} />
      <Button title="通过" size="large" loading={review.isBusy} onPress={() => review.pass('确定审核通过该条通知？')} />
    </BottomBar>
  );
}

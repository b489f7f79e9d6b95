import { BottomBar } from '#/components/page/BottomBar';
import { checkUnchanged, type Reloadable } from '#/components/requests/checkUnchanged';
import { useReview } from '#/components/requests/useReview';
import { Button } from '#/kit';
import { type NoticeDetail, noticeApprove } from '#/screens/notice/requests/notices';
import type { Id } from '#/services/serviceAddresses';
import { textOf } from './textOf';

type Props = { noticeId: Id; request: Reloadable<NoticeDetail> };

/** The buttons to approve or reject the notice that is shown. */
export function ReviewButtons({ noticeId, request }: Props) {
  const decide = async (auditStatus: 1 | 2, remark: string) => {
    await checkUnchanged(request, textOf);
    await noticeApprove({ noticeIds: [noticeId], auditStatus, remark });
  };
  const review = useReview(decide, { success: '审核完成', closes: true, closeAfter: 1000 });
  return (
    <BottomBar>
      <Button type="secondary" title="不通过" size="large" loading={review.isBusy} onPress={() => review.reject()} />
      <Button title="通过" size="large" loading={review.isBusy} onPress={() => review.pass('确定审核通过该条通知？')} />
    </BottomBar>
  );
}

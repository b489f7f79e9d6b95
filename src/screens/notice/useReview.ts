import { useAction } from '#/components/requests/useAction';
import { confirm, prompt } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { noticeApprove } from './requests';

/** Passes or rejects notices, after a question. */
export function useReview(after: Parameters<typeof useAction>[1]) {
  const sending = useAction(noticeApprove, { success: '审核完成', ...after });
  return {
    isBusy: sending.isBusy,
    pass: (noticeIds: Id[], question: string) =>
      confirm({
        title: '提示',
        content: question,
        onConfirm: () => sending.run({ noticeIds, auditStatus: 1, remark: '' }),
      }),
    reject: (noticeIds: Id[]) =>
      prompt({
        title: '提示',
        content: '请输入审核不通过原因',
        placeholder: '请输入不通过原因',
        onConfirm: (remark) => sending.run({ noticeIds, auditStatus: 2, remark }),
      }),
  };
}

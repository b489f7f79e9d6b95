import { useAction } from '../../components/useAction';
import { confirm, prompt } from '../../kit';
import type { Id } from '../../services/serviceAddresses';
import { noticeApprove } from './requests';

/** Passes or rejects notices, after a question. */
export function useReview(after: Parameters<typeof useAction>[1]) {
  const sending = useAction(noticeApprove, { success: '审核完成', ...after });
  return {
    isBusy: sending.isBusy,
    pass: async (noticeIds: Id[], question: string) => {
      if (await confirm({ title: '提示', content: question }))
        void sending.run({ noticeIds, auditStatus: 1, remark: '' });
    },
    reject: async (noticeIds: Id[]) => {
      const remark = await prompt({ title: '提示', content: '请输入审核不通过原因', placeholder: '请输入不通过原因' });
      if (remark !== undefined) void sending.run({ noticeIds, auditStatus: 2, remark });
    },
  };
}

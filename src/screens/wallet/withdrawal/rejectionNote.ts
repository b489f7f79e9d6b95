import type { WithdrawalRecord } from '#/screens/wallet/requests/withdrawal';

export const rejectionNote = (record: WithdrawalRecord) =>
  [record.remark, record.rejectReason, record.reject_reason, record.reviewRemark, record.review_remark]
    .map((note) => (typeof note === 'string' ? note.trim() : ''))
    .find(Boolean) ?? '未填写审核未通过说明';

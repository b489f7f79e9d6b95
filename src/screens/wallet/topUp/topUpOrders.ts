import type { TopUpOrder } from '#/screens/wallet/requests/topUp';
import { orderStatusFilter } from '#/utils/codeTables';

const GREY = '#999999';

/** The status of a top-up. Status 0 means that an online payment is still to be paid, and a transfer to be reviewed. */
export function topUpStatus({ orderStatus }: Pick<TopUpOrder, 'orderStatus'>, isOnline: boolean) {
  if (orderStatus === 0) return isOnline ? { text: '待支付', color: GREY } : { text: '待审核', color: '#FF7B7B' };
  return { text: orderStatusFilter(orderStatus) ?? '', color: orderStatus === 3 ? GREY : '#E2B42A' };
}

/** The URLs of the pictures that came with an order; empty if the text can't be parsed. */
export function proofPictures(payProofUrl: string | undefined): string[] {
  try {
    const files: unknown = JSON.parse(payProofUrl || '[]');
    return Array.isArray(files) ? files.flatMap((file) => (typeof file?.url === 'string' ? [file.url] : [])) : [];
  } catch {
    return [];
  }
}

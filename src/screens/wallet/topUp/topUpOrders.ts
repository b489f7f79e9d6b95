import type { TopUpOrder } from '#/screens/wallet/requests/topUp';
import { orderStatusFilter } from '#/utils/codeTables';

const GREY = '#999999';

/** How a top-up stands. Only what is paid online can wait for its payment: a transfer waits for somebody to look at it. */
export function topUpStatus({ orderStatus }: Pick<TopUpOrder, 'orderStatus'>, isOnline: boolean) {
  if (orderStatus === 0) return isOnline ? { text: '待支付', color: GREY } : { text: '待审核', color: '#FF7B7B' };
  return { text: orderStatusFilter(orderStatus) ?? '', color: orderStatus === 3 ? GREY : '#E2B42A' };
}

/** The addresses of the pictures that came with an order; none where the text can't be read. */
export function proofPictures(payProofUrl: string | undefined): string[] {
  try {
    const files: unknown = JSON.parse(payProofUrl || '[]');
    return Array.isArray(files) ? files.flatMap((file) => (typeof file?.url === 'string' ? [file.url] : [])) : [];
  } catch {
    return [];
  }
}

import { push } from '#/components/navigation/navigate';
import type { OrderNumbers } from '#/store/usePaymentStore';

/** Opens what has just been ordered: it can be paid there, too. */
export const showOrder = ({ orderId }: OrderNumbers) =>
  push('TavrelStack', { screen: 'VideoServiceOrderDetailScreen', params: { orderId } });

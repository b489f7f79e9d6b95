import { push } from '#/components/navigation/navigate';
import type { OrderNumbers } from '#/store/usePaymentStore';

/** Opens the new order, where it can also be paid. */
export const showOrder = ({ orderId }: OrderNumbers) =>
  push('TavrelStack', { screen: 'VideoServiceOrderDetailScreen', params: { orderId } });

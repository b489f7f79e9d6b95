import { question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// The paid video service, and what parents buy beside it. Money is in fen.

/** One order of a parent. `payStatus`: 0 to be paid, 1 paid, 2 refunded, 3 cancelled. */
export type VideoServiceOrder = {
  orderId: Id;
  orderNo: string;
  typeName: string;
  payStatus: number;
  payAmount: number;
};

export const getParentOrderDetail = question(
  (params: { orderId: Id }) => ({ url: eduUrl`/v1/base/order/parents/${params.orderId}`, method: 'get', params }),
  (order: VideoServiceOrder) => order,
);

import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import type { VideoServiceOrder } from '#/services/requests/videoService';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// A parent's orders don't depend on the child that is selected in the host.

type PerPage = { page: number; perPage: number };

/** `status`: as `payStatus` of the order. */
export type ParentOrderRow = { status: number } & Pick<
  VideoServiceOrder,
  'orderId' | 'orderNo' | 'unionOrderNo' | 'orderType' | 'typeName' | 'payAmount' | 'payMethod'
>;

export const getParentOrderList = question(
  (params: PerPage & { status: number }) => ({
    url: eduUrl`/v1/base/order/parents`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  listOf<ParentOrderRow>,
);

export const cancelOrder = (data: { order_id: Id }) =>
  requestClient({ url: eduUrl`/v1/base/order/cancel/${data.order_id}`, method: 'put', data, isForAnyChild: true });

/** A parent's order in the school's list. */
export type TeacherOrderRow = Pick<
  VideoServiceOrder,
  'orderId' | 'orderNo' | 'unionOrderNo' | 'typeName' | 'payAmount'
> & {
  className: string;
  studentName: string;
};

/** Searches by `orderNo`, or by the name of a child (`keyword`); the other one is "". */
export const getTeacherOrderList = question(
  (params: PerPage & { orderNo: string; keyword: string }) => ({
    url: eduUrl`/v1/base/order/insts`,
    method: 'get',
    params,
  }),
  listOf<TeacherOrderRow>,
);

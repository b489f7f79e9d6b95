import { listOf, nonEmpty, question, rawBody } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { OrderNumbers } from '#/store/usePaymentStore';

// The school buys its camera package. Money is in fen, times are Unix seconds.

export type SchoolPackage = {
  id: Id;
  packageId: Id;
  packageName: string;
  /** How many cameras the package allows. */
  passageNum: number;
  /** For a year, like `discountPrice`, which is 0 or missing if there is no discount. */
  price: number;
  discountPrice?: number;
  leastMonths: number;
  /** 1: on offer. */
  display: number;
};

export const getPackageList = question(
  (params: { packageType: 1 }) => ({ url: eduUrl`/v1/base/order/packages`, method: 'get', params }),
  listOf<SchoolPackage>,
);

/** What a larger package costs for the time that is left. The price is valid on the day of `serverTimestamp`. */
export type UpgradeQuote = { amount: number; years: number; serverTimestamp: number };

export const getAmount = question(
  (params: { oldOrderId: Id; newPackageId: Id }) => ({
    url: eduUrl`/v1/base/orders/upgrade/amount`,
    method: 'get',
    params,
  }),
  // A quote without a price counts as a failure: the package isn't free.
  (quote: UpgradeQuote) => (quote.amount == null ? undefined : quote),
);

export type NewSchoolOrder = {
  orderAmount: number;
  /** 1 for a transfer, else 0. */
  payMode: number;
  payMethod: number;
  payStatus: 0;
  /** The URLs of the pictures, as JSON. */
  payProofUrl: string;
  source: 1;
  remark: string;
  payTime: 0;
};
export type PackageOrder = NewSchoolOrder & { packageId: string; activeMonths: string };

export const openOrder = (data: PackageOrder) =>
  requestClient<OrderNumbers>({ url: eduUrl`/v1/base/order/open`, method: 'post', data });

export const renewalOrder = (data: PackageOrder) =>
  requestClient<OrderNumbers>({ url: eduUrl`/v1/base/order/renewal`, method: 'post', data });

export const upgradeOrder = (data: NewSchoolOrder & { oldOrderId: Id; newPackageId: string }) =>
  requestClient<OrderNumbers>({ url: eduUrl`/v1/base/order/upgrade`, method: 'post', data });

export type SchoolOrderRow = { id: Id; orderId: Id; orderCategoryName: string; amount: number };

export const getOrderList = question(
  (params: { page: number; perPage: number; serviceType: number }) => ({
    url: eduUrl`/v1/base/orders`,
    method: 'get',
    params,
  }),
  listOf<SchoolOrderRow>,
);

export type SchoolPackageOrder = {
  order?: {
    orderId: Id;
    orderNo: string;
    orderCategoryName: string;
    orderAmount: number;
    payAmount: number;
    chargeType: number;
    createTime: number;
    payTime: number;
    /** See `orderStatusFilter`. */
    orderStatus: number;
    /** See `payStatusFilter`. */
    payStatus: number;
  };
  instName?: string;
  package?: { packageId: Id; packageName: string; passageNum: number };
  /** `activePassageNum`: the cameras of the package in force; `examineTime`: 0 until it has been reviewed. */
  orderExtra?: { activeMonths: number; activePassageNum: number; examineTime: number };
  /** 1: signed. */
  contractStatus: number;
  contractUrl: string;
};

export const getOrderDetail = question(
  (params: { orderId: Id }) => ({ url: eduUrl`/v1/base/orders/${params.orderId}`, method: 'get', params }),
  nonEmpty<SchoolPackageOrder>,
);

export const getCameraList = question(() => ({ url: eduUrl`/v1/live/monitor_cameras`, method: 'get' }), rawBody);

import { listOf, nonEmpty, question, rawBody } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { OrderNumbers } from '#/store/usePaymentStore';

// The live video that parents buy, and parents' orders, also those of memberships. Money is in fen, times are Unix seconds.
// `chargeType`: one of `openedFor`; `payMethod`: one of `payBy`.
/** `openEndDate`: the last day; 0 or missing if not set. `examineStatus` 1: an order is waiting for review. */
export type ServiceOpenStatus = { isOpen: unknown; openEndDate?: number; examineStatus?: number };

/** `serviceType`: 1 the school's cameras, 2 the parents' video, 3 devices. */
export const getOpenStatus = question(
  (params: { serviceType: number }) => ({ url: eduUrl`/v1/base/order/inst`, method: 'get', params }),
  (status: ServiceOpenStatus) => status,
);

export type ParentVideoPackage = {
  id: Id;
  packageId: Id;
  /** For a joint package, the names of its two parts joined by "+". */
  name: string;
  /** 1: with the membership. */
  isJoint: number;
  /** Months. */
  duration: number;
  /** For the whole `duration`. */
  price: number;
  /** The membership in a joint package: the discount on `price`, and what it costs to renew it every `duration` months. */
  vipPackage?: { packageId: Id; discountPrice?: number; renewalPrice?: number; duration?: number };
};

/** `serviceType` is the school's `chargeType`. */
export const getParenJointPackageList = question(
  (params: object = {}) => ({ url: eduUrl`/v1/base/order/babyline/joint/packages`, method: 'get', params }),
  ({ serviceType, list }: { serviceType: number; list?: ParentVideoPackage[] | null }) => ({
    serviceType,
    list: listOf({ list }),
  }),
);

export const getParentPackageList = question(
  (params: object) => ({ url: eduUrl`/v1/base/order/babyline/packages`, method: 'get', params }),
  rawBody,
);

/** A parent for whom the service can be opened. `expireTime`: 0 or missing if it never was. */
export type BabyOnlineParent = { id: Id; name: string; mobile?: string; expireTime?: number };

/** The parents of the child that is selected in the host. */
export const getBabyLineParent = question(
  () => ({ url: eduUrl`/v1/contact/students/parent/babyline`, method: 'get' }),
  listOf<BabyOnlineParent>,
);

/** `openUser`: ids of parents if the school's `chargeType` is 2, otherwise the child's. */
type VideoOrder = { packageId: Id; payMethod: number; openUser: Id[]; chargeType: number };
/** `month`: the package's `duration`; `amount`: what is to be paid. */
type JointOrder = VideoOrder & { month: number; remark: string; vipPackageId: Id; amount: number };

/** `isJoint` 1: buys the membership as well. */
export const parentOrderCreate = (data: VideoOrder | JointOrder, isJoint = 0) =>
  requestClient<OrderNumbers>({
    url: isJoint === 1 ? eduUrl`/v1/base/babyline/joint/create` : eduUrl`/v1/base/order/babyline/create`,
    method: 'post',
    data,
  });

/** Pays from the school's wallet. */
export const balancePay = (data: { orderId: Id }) =>
  requestClient({ url: eduUrl`/v1/base/order/balance/pay`, method: 'post', data });

/** A parent for whom the service was opened; `time` is a text to show. */
type OpenedParent = { userId: Id; userName: string; time: string };

export type VideoServiceOrder = {
  orderId: Id;
  orderNo: string;
  /** A joint order is paid and shown by this number. */
  unionOrderNo?: string;
  /** 11: a joint order. */
  orderType: number;
  typeName: string;
  payAmount: number;
  payMethod: number;
  /** 15: opened by staff. */
  orderCate: number;
  /** Who made the order. */
  orderName: string;
  instName: string;
  studentInfo?: { studentName: string; className: string };
  chargeType: number;
  openUser?: OpenedParent[];
  /** Replaces `openUser` if staff have opened the service. */
  openRecord?: { studentId: Id; studentName: string; className: string; time: string; parentList: OpenedParent[] }[];
  /** 0 to be paid, 1 paid, 2 refunded, 3 cancelled. */
  payStatus: number;
  createTime: number;
  payTime: number;
  /** Shown to the school: who gets which part of the payment. `fee` is in hundredths of a percent. */
  profit?: { platform: number; agent: number; inst: number; total: number; fee: number };
};

export const getParentOrderDetail = question(
  (params: { orderId: Id }) => ({
    url: eduUrl`/v1/base/order/parents/${params.orderId}`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  nonEmpty<VideoServiceOrder>,
);

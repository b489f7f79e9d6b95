import { filled, listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// The paid live video and its orders, and what parents buy beside it. Money is in fen, times are Unix seconds.
//
// `chargeType`: one of `openedFor`; `payMethod`: one of `payBy`.

export type NewOrder = { orderId: Id; orderNo: string };
type PerPage = { page: number; perPage: number };

// Parents buy

/** Whether the school lets parents buy online. */
export const getParentPay = question(
  () => ({ url: eduUrl`/v1/contact/institution/open/pay`, method: 'get' }),
  ({ isParent }: { isParent?: unknown }) => Boolean(isParent),
);

/** `openEndDate`: the last day; 0 or missing where none is set. `examineStatus` 1: an order awaits review. */
export type ServiceOpenStatus = { isOpen: unknown; openEndDate?: number; examineStatus?: number };

/** `serviceType`: 1 the school's cameras, 2 the parents' video, 3 devices. */
export const getOpenStatus = question(
  (params: { serviceType: number }) => ({ url: eduUrl`/v1/base/order/inst`, method: 'get', params }),
  (status: ServiceOpenStatus) => status,
);

export type ParentVideoPackage = {
  id: Id;
  packageId: Id;
  /** That of a joint package joins its two parts by "+". */
  name: string;
  /** 1: with the membership. */
  isJoint: number;
  /** Months. */
  duration: number;
  /** For the whole time. */
  price: number;
  /** The membership of a joint package: what it takes off, and how it goes on. `duration` is in months. */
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

/** Whom the service can be opened for. `expireTime`: 0 or missing where it never was. */
export type BabyOnlineParent = { id: Id; name: string; mobile?: string; expireTime?: number };

/** The parents of the child that is followed. */
export const getBabyLineParent = question(
  () => ({ url: eduUrl`/v1/contact/students/parent/babyline`, method: 'get' }),
  listOf<BabyOnlineParent>,
);

/** `openUser`: parents where the school's `chargeType` is 2, else the child. */
type VideoOrder = { packageId: Id; payMethod: number; openUser: Id[]; chargeType: number };
/** `month`: the package's `duration`; `amount`: what is to be paid. */
type JointOrder = VideoOrder & { month: number; remark: string; vipPackageId: Id; amount: number };

/** `isJoint` 1 buys the membership with it. */
export const parentOrderCreate = (data: VideoOrder | JointOrder, isJoint = 0) =>
  requestClient<NewOrder>({
    url: isJoint === 1 ? eduUrl`/v1/base/babyline/joint/create` : eduUrl`/v1/base/order/babyline/create`,
    method: 'post',
    data,
  });

// The school buys its camera package

export type SchoolPackage = {
  id: Id;
  packageId: Id;
  packageName: string;
  /** How many cameras it admits. */
  passageNum: number;
  /** For a year, as `discountPrice`, which is 0 or missing without a discount. */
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

/** What a larger package costs for the time that is left. It holds on the day of `serverTimestamp`. */
export type UpgradeQuote = { amount: number; years: number; serverTimestamp: number };

export const getAmount = question(
  (params: { oldOrderId: Id; newPackageId: Id }) => ({
    url: eduUrl`/v1/base/orders/upgrade/amount`,
    method: 'get',
    params,
  }),
  // One without a price isn't free.
  (quote: UpgradeQuote) => (quote.amount == null ? undefined : quote),
);

export type NewSchoolOrder = {
  orderAmount: number;
  /** 1 for a transfer, else 0. */
  payMode: number;
  payMethod: number;
  payStatus: 0;
  /** The JSON text of the pictures' addresses. */
  payProofUrl: string;
  source: 1;
  remark: string;
  payTime: 0;
};
export type PackageOrder = NewSchoolOrder & { packageId: string; activeMonths: string };

export const openOrder = (data: PackageOrder) =>
  requestClient<NewOrder>({ url: eduUrl`/v1/base/order/open`, method: 'post', data });

export const renewalOrder = (data: PackageOrder) =>
  requestClient<NewOrder>({ url: eduUrl`/v1/base/order/renewal`, method: 'post', data });

export const upgradeOrder = (data: NewSchoolOrder & { oldOrderId: Id; newPackageId: string }) =>
  requestClient<NewOrder>({ url: eduUrl`/v1/base/order/upgrade`, method: 'post', data });

/** Pays from the school's wallet. */
export const balancePay = (data: { orderId: Id }) =>
  requestClient({ url: eduUrl`/v1/base/order/balance/pay`, method: 'post', data });

export type SchoolOrderRow = { id: Id; orderId: Id; orderCategoryName: string; amount: number };

export const getOrderList = question(
  (params: PerPage & { serviceType: number }) => ({ url: eduUrl`/v1/base/orders`, method: 'get', params }),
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
  filled<SchoolPackageOrder>,
);

/** What the contract for an order says. */
export type ContractSimple = {
  contractId: Id;
  contractNo: string;
  instName: string;
  address: string;
  phone: string;
  bankName: string;
  bankCode: string;
  /** For a year. */
  price: number;
  /** How many cameras. */
  count: number;
  year: number;
  amount: number;
  /** As it is printed. */
  createTime: string;
  hardware?: {
    name: string;
    model: string;
    unit: string;
    count: number;
    price: number;
    amount: number;
    remark: string;
  }[];
  delivery?: { name: string; address: string };
};

export const getContractSimple = question(
  (params: { orderId: Id }) => ({ url: eduUrl`/v1/contact/contract/simple`, method: 'get', params }),
  filled<ContractSimple>,
);

/** `url`: the signed contract's PDF. */
export const uploadContractSimple = (data: { orderId: Id; contractId: Id; url: string }) =>
  requestClient({ url: eduUrl`/v1/contact/contract/upload`, method: 'put', data });

// What parents have ordered, or staff for them

/** A parent for whom the service was opened; `time` is a text to show. */
type OpenedParent = { userId: Id; userName: string; time: string };

export type VideoServiceOrder = {
  orderId: Id;
  orderNo: string;
  /** A joint order is paid and shown by this one. */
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
  studentInfo: { studentName: string; className: string };
  chargeType: number;
  openUser?: OpenedParent[];
  /** In place of `openUser` where staff have opened it. */
  openRecord?: { studentId: Id; studentName: string; className: string; time: string; parentList: OpenedParent[] }[];
  /** 0 to be paid, 1 paid, 2 refunded, 3 cancelled. */
  payStatus: number;
  createTime: number;
  payTime: number;
  /** For the school: who gets what. `fee` is in hundredths of a percent. */
  profit?: { platform: number; agent: number; inst: number; total: number; fee: number };
};

export const getParentOrderDetail = question(
  (params: { orderId: Id }) => ({
    url: eduUrl`/v1/base/order/parents/${params.orderId}`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  filled<VideoServiceOrder>,
);

import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { OrderNumbers } from '#/store/usePaymentStore';

// Staff open the video service for parents. Money is in fen, times are Unix seconds.

export type StudentServiceStatus = {
  studentId: Id;
  studentName: string;
  avatar: string;
  /** `activationStatus` 1: never opened. */
  parentList: {
    parentId: Id;
    parentName: string;
    mobile: string;
    activationStatus: number;
    expirationTime: number;
  }[];
};

/** `schDeptIds` holds the class. */
export const getServiceList = question(
  (params: { schDeptIds: Id[]; serviceType: 1 }) => ({
    url: eduUrl`/v1/contact/parents/service_status`,
    method: 'get',
    params,
  }),
  listOf<StudentServiceStatus>,
);

/** `price` is for one person; 0 in the first package means free access. `duration` is in months. */
export type StaffVideoPackage = { id: Id; packageId: Id; name: string; price: number; duration: number };

export const getProxyPackageList = question(
  (params: object = {}) => ({ url: eduUrl`/v1/base/order/tavbaby/packages/staff`, method: 'get', params }),
  listOf<StaffVideoPackage>,
);

/** When the school's own service ends; 0: it has none. */
export const getSchoolExpireTime = question(
  (params: object = {}) => ({ url: eduUrl`/v1/base/order/insts/video/expire`, method: 'get', params }),
  ({ expireTime }: { expireTime?: number }) => expireTime ?? 0,
);

export type ProxyOrder = {
  /** `parentId` is "0" where the school opens it for children. */
  list: { parentId: Id; studentId: Id }[];
  /** 0 by day, 1 by month: what `packageDuration` counts. */
  packageType: number;
  packageDuration: number;
  packageId: Id;
  /** 0 if the school opens it for everybody, 1 for children, otherwise the school's own `openedFor`. */
  chargeType: number;
  payMethod: number;
  remark: string;
  /** Only for a transfer: `payMode` is 1, and `payProofUrl` has the URLs of the pictures as JSON. */
  payMode?: 1;
  payProofUrl?: string;
};

export const proxyOpenVideoService = (data: ProxyOrder) =>
  requestClient<OrderNumbers>({ url: eduUrl`/v1/base/order/video/open`, method: 'post', data });

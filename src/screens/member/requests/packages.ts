import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { settings } from '#/settings';

// Money is in fen.

export type VipPackage = {
  packageId: Id;
  name: string;
  price: number;
  renewalPrice: number;
  /** Months. */
  duration: number;
  isAutoRenew: number;
};

export const getPackage = question(
  () => ({ url: eduUrl`/v1/base/order/vip/packages`, method: 'get', isForAnyChild: true }),
  ({ list }: { list: VipPackage[] }) => list,
);

export type VipCoupon = {
  couponId: Id;
  /** The `packageId` that it discounts. */
  configId: Id;
  discountAmount: number;
  /** 1 new customer, 2 returning customer. */
  type: number;
  endTime: string;
  packageTitle: string;
};

/** Issues the coupons that are due to the user, and returns all that the user has. */
export const postVipIssue = question(
  (data: object = {}) => ({ url: eduUrl`/v1/base/coupons/vip/issue`, method: 'post', data, isForAnyChild: true }),
  listOf<VipCoupon>,
);

/** `payMethod`: one of `payBy`. The host then takes the payment of `orderNo`. */
export const createOrder = (data: { packageId: Id; payMethod: number; utm_source: string }) =>
  requestClient<{ orderId: Id; orderNo: string }>({
    url: eduUrl`/v1/base/order/vip/create`,
    method: 'post',
    data,
    isForAnyChild: true,
  });

export const cancelAutoRenewal = () => requestClient({ url: eduUrl`/app/v1/vip/auto-renewal/unsign`, method: 'post' });

/**
 * The free gifts that come with packages. A gift belongs to the package whose name is part of `packName`. Prices are texts to
 * show.
 */
export type MemberActivityConfig = {
  activityLabel: string;
  activity: { packName?: string; name: string; discountPrice: Id; price: Id }[];
};

export const getMemberConfig = question(
  () => ({
    url: `${settings.mediaUrl}/production/app/json/memberConter.json`,
    method: 'get',
    isForAnyChild: true,
  }),
  ({ activityLabel, activity }: MemberActivityConfig) => ({ activityLabel, activity: listOf({ list: activity }) }),
);

/** Whether the school lets parents buy online. */
export const getParentPay = question(
  () => ({ url: eduUrl`/v1/contact/institution/open/pay`, method: 'get' }),
  ({ isParent }: { isParent?: unknown }) => Boolean(isParent),
);

import type { VipCoupon, VipPackage } from '#/screens/member/requests/packages';
import { payBy } from '#/utils/codeTables';
import { readDate, twoDigits } from '#/utils/dates';
import { subtractPrices } from '#/utils/money';

/** A package with the discount of the user's coupon, in fen. */
export type OfferedPackage = VipPackage & {
  discountAmount: number;
  /** 1 new customer, 2 returning customer; 0 without a coupon. */
  couponType: number;
  /** When the discount ends, in ms; 0 if it doesn't. */
  couponEndTime: number;
};

/** Applies the coupons that haven't expired by `now`. If a package has several, the last one counts. */
export function offeredPackages(packages: VipPackage[], coupons: VipCoupon[], now: number): OfferedPackage[] {
  return packages.map((offered) => {
    const coupon = coupons.findLast(
      (one) => String(one.configId) === String(offered.packageId) && !(endOf(one) <= now),
    );
    return {
      ...offered,
      discountAmount: coupon?.discountAmount ?? 0,
      couponType: coupon?.type ?? 0,
      couponEndTime: (coupon && endOf(coupon)) || 0,
    };
  });
}

/** The end of the coupon that expired last, in ms; 0 if none has expired. */
export const lastExpiry = (coupons: VipCoupon[], now: number) =>
  Math.max(0, ...coupons.map(endOf).filter((end) => end <= now));

const endOf = ({ endTime }: VipCoupon) => readDate(endTime).valueOf();

export const membershipPrice = ({ price, discountAmount }: OfferedPackage) => price - discountAmount;

/** WeChat Pay can't renew anything by itself. */
export const offeredMethods = ({ isAutoRenew }: Pick<VipPackage, 'isAutoRenew'>) =>
  isAutoRenew === 0 ? [payBy.alipay, payBy.weChat] : [payBy.alipay];

/** The ribbon and the badge of a package's card; a package at its usual price has none. */
export function labelsOf(offered: OfferedPackage): { ribbon: string; badge?: string } | undefined {
  const { name, price, discountAmount, isAutoRenew, duration, couponType } = offered;
  if (name.includes('7天')) return { ribbon: '开学季限时体验', badge: '首开专享' };
  if (!(discountAmount > 0)) return undefined;
  if (isAutoRenew !== 1 && duration === 12) {
    return { ribbon: `已减金额${subtractPrices(discountAmount, 0)}`, badge: '超值优惠' };
  }
  const rate = ((membershipPrice(offered) / price) * 10).toFixed(2);
  if (couponType === 1) return { ribbon: `新客限时${rate}折`, badge: '首开优惠' };
  return { ribbon: `限时活动${rate}折`, badge: couponType === 2 ? '老用户特惠' : undefined };
}

/** The text of the pay button; `smallTitle` follows it in smaller text. */
export function buttonTitles(offered: OfferedPackage | undefined, isVip: boolean) {
  const verb = isVip ? '立即续费' : '立即开通';
  if (!offered) return { title: verb, smallTitle: '' };
  const saved = subtractPrices(offered.discountAmount, 0);
  return {
    title: `¥${subtractPrices(membershipPrice(offered), 0)}${verb}`,
    smallTitle: saved === '0.00' ? '' : `（已省¥${saved}）`,
  };
}

/** The time left until `end`, such as "25:01:01"; "" once it has come. */
export function timeLeft(end: number, now: number) {
  const seconds = Math.floor((end - now) / 1000);
  if (!(end > now)) return '';
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(twoDigits).join(':');
}

import { expect, test } from 'vitest';
import type { VipCoupon, VipPackage } from '#/screens/member/requests/packages';
import { buttonTitles, labelsOf, offeredPackages, timeLeft } from './packages';

const pack = (given: Partial<VipPackage> = {}): VipPackage => ({
  packageId: 1,
  name: '连续包年',
  price: 19900,
  renewalPrice: 19900,
  duration: 12,
  isAutoRenew: 1,
  ...given,
});
const coupon = (given: Partial<VipCoupon> = {}): VipCoupon => ({
  couponId: 1,
  configId: '1',
  discountAmount: 10000,
  type: 1,
  endTime: '2026-11-30 18:00:00',
  packageTitle: '连续包年',
  ...given,
});
const at = (time: string) => new Date(`2026-11-30T${time}`).getTime();
const offer = (given: Partial<VipPackage>, coupons: VipCoupon[], now = at('12:00:00')) => {
  const [offered] = offeredPackages([pack(given)], coupons, now);
  if (!offered) throw new Error('No package');
  return offered;
};

test.each([
  ['no coupon', {}, [], undefined, '¥199.00立即开通', ''],
  ['the seven-day trial', { name: '7天体验卡' }, [], ['开学季限时体验', '首开专享'], '¥199.00立即开通', ''],
  ['a new customer', {}, [coupon()], ['新客限时4.97折', '首开优惠'], '¥99.00立即开通', '（已省¥100.00）'],
  ['a returning one', {}, [coupon({ type: 2 })], ['限时活动4.97折', '老用户特惠'], '¥99.00立即开通', '（已省¥100.00）'],
  [
    'a package without automatic renewal',
    { isAutoRenew: 0 },
    [coupon({ discountAmount: 8800 })],
    ['已减金额88.00', '超值优惠'],
    '¥111.00立即开通',
    '（已省¥88.00）',
  ],
  [
    'two coupons',
    {},
    [coupon(), coupon({ discountAmount: 1000 })],
    ['新客限时9.50折', '首开优惠'],
    '¥189.00立即开通',
    '（已省¥10.00）',
  ],
] as const)('the labels and the button of a package: %s', (_, given, coupons, labels, title, smallTitle) => {
  const offered = offer(given, [...coupons]);
  const { ribbon, badge } = labelsOf(offered) ?? {};
  expect(ribbon && [ribbon, badge]).toEqual(labels);
  expect(buttonTitles(offered, false)).toEqual({ title, smallTitle });
});

test('an expired coupon gives no discount', () => {
  expect(offer({}, [coupon()], at('17:59:59')).discountAmount).toBe(10000);
  expect(offer({}, [coupon()], at('18:00:00')).discountAmount).toBe(0);
});

test('members see a button to renew', () => {
  expect(buttonTitles(offer({}, []), true).title).toBe('¥199.00立即续费');
  expect(buttonTitles(undefined, true).title).toBe('立即续费');
});

test('the countdown of a coupon shows more than a day in hours, and is empty at the end', () => {
  expect(timeLeft(90_061_000, 0)).toBe('25:01:01');
  expect(timeLeft(1000, 1000)).toBe('');
});

import { type Account, userIdOf } from '../../core/account.ts';
import { id, oneOf, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { parentRoute, route } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { createParentOrder, parentOrdersOf } from '../tavrelBaby/parentOrders.ts';
import { endDate, extend, ownMembership } from './membership.ts';

/** Prices in fen, `duration` in months. */
const packages = [
  { packageId: 1, name: '年卡', price: 19900, renewalPrice: 19900, duration: 12, isAutoRenew: 0 },
  { packageId: 2, name: '连续包月', price: 1990, renewalPrice: 1990, duration: 1, isAutoRenew: 1 },
  { packageId: 3, name: '半年卡', price: 11900, renewalPrice: 11900, duration: 6, isAutoRenew: 0 },
  { packageId: 4, name: '季卡', price: 6900, renewalPrice: 6900, duration: 3, isAutoRenew: 0 },
  { packageId: 5, name: '7天体验卡', price: 190, renewalPrice: 190, duration: 0, isAutoRenew: 0 },
  { packageId: 6, name: '连续包年', price: 16900, renewalPrice: 16900, duration: 12, isAutoRenew: 1 },
];

const discounts: Record<number, number> = { 1: 10000, 2: 1000, 3: 3000 };

export const purchaseRoutes = [
  route('get', '/v1/base/order/vip/packages', () => ({ list: packages })),

  parentRoute('post', '/v1/base/coupons/vip/issue', ({ world, user }) => ({ list: couponsOf(world, user) })),

  parentRoute('post', '/v1/base/order/vip/create', ({ world, user, body }) => {
    const { packageId, payMethod } = read(body, { packageId: id('套餐'), payMethod: oneOf('支付方式', [1, 2]) });
    const chosenPackage = packages.find((one) => one.packageId === packageId) ?? refuse(400, '该套餐已下架');
    const coupon = couponsOf(world, user).find(({ configId }) => configId === packageId);
    const buyer = { userId: userIdOf(user), userName: user.userInfo.parentName, time: '支付后生效' };
    return createParentOrder(world, user, {
      kind: 'vip',
      amount: chosenPackage.price - (coupon?.discountAmount ?? 0),
      payMethod,
      openUser: [buyer],
      onPaid() {
        const membership = ownMembership(world, user);
        extend(world, membership, chosenPackage.duration || 7, chosenPackage.duration ? 'month' : 'day', 2);
        buyer.time = `至 ${endDate(membership)}`;
        if (chosenPackage.isAutoRenew) membership.isAutoRenewal = 1;
      },
    });
  }),
];

/** A parent's coupons. There are new ones each day, until one of them has been used. */
export function couponsOf(world: World, user: Account) {
  const today = world.now().startOf('day').unix();
  const orders = parentOrdersOf(world, user).filter(({ kind, payment }) => kind === 'vip' && payment.payTime > 0);
  if (orders.some(({ payment }) => payment.payTime >= today)) return [];
  return Object.entries(discounts).map(([configId, discountAmount]) => ({
    couponId: Number(configId),
    configId: Number(configId),
    discountAmount,
    type: orders.length > 0 ? 2 : 1,
    endTime: world.now().endOf('day').format('YYYY-MM-DD HH:mm:ss'),
    packageTitle: packages.find((one) => one.packageId === Number(configId))?.name ?? '',
  }));
}

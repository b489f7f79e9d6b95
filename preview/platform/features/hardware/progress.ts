import { moment } from '../../core/calendar.ts';
import type { World } from '../../core/world.ts';
import { REVIEW_TIME, reviewTransfer, TRANSFER } from '../../school/orders.ts';
import type { DeviceOrder } from './orders.ts';

const DAY = 24 * 3600;

/** How far an order has come by now: the shop reviews it after payment, then sends one product a day. */
export function progressOf(world: World, { payment, items, isCancelled }: DeviceOrder) {
  if (!isCancelled) reviewTransfer(world, payment);
  const now = world.now().unix();
  const isPaid = payment.payTime > 0;
  const checkTime = payment.payTime + (payment.payMethod === TRANSFER ? 0 : REVIEW_TIME);
  const isChecked = isPaid && now >= checkTime;
  const sentItems = isChecked ? items.slice(0, Math.floor((now - checkTime) / DAY)) : [];
  return {
    /** See `payStatusFilter` and `orderStatusFilter` of the app. */
    payStatus: isCancelled ? 4 : Number(isPaid),
    orderStatus: isCancelled ? 6 : statusOf(isChecked, sentItems.length, items.length),
    checkTime: isChecked ? textOf(checkTime) : '',
    sent: sentItems,
  };
}

function statusOf(isChecked: boolean, sentCount: number, all: number) {
  if (!isChecked) return 0;
  if (sentCount === 0) return 2;
  return sentCount < all ? 4 : 3;
}

/** A time in the shop's format; "" if it hasn't come yet. */
export const textOf = (time: number) => (time > 0 ? moment(time).format('YYYY-MM-DD HH:mm:ss') : '');

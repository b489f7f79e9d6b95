import type { CartProduct } from '#/screens/hardware/requests/cart';
import type { Delivery } from '#/screens/hardware/requests/orders';
import { freightPaymentFilter } from '#/utils/codeTables';

/** Who pays the freight: codes of `freightPaymentFilter`. */
const RECEIVER = 1;
const SHOP = 2;
export const PICKUP = 3;

/** The kinds of delivery. */
const NONE = 0;
export const EXPRESS = 1;
export const FREIGHT = 2;

export const deliveryName = (kind: number) => ['无', '快递', '物流送货上门'][kind] ?? '';

/**
 * Which kind of delivery an order allows: 0 any, 1 express only, 2 freight only. A single product can restrict the whole order.
 */
export const ruleFor = (products: readonly Pick<CartProduct, 'delivery_type'>[]) =>
  [FREIGHT, EXPRESS].find((kind) => products.some(({ delivery_type }) => Number(delivery_type) === kind)) ?? NONE;

export const defaultDelivery = (rule: number): Delivery =>
  rule === FREIGHT
    ? { delivery_pay_type: RECEIVER, delivery_type: FREIGHT }
    : { delivery_pay_type: SHOP, delivery_type: EXPRESS };

/** Changing who pays the freight resets the kind of delivery to its default. */
export const deliveryPaidBy = (delivery_pay_type: number): Delivery => ({
  delivery_pay_type,
  delivery_type: delivery_pay_type === PICKUP ? NONE : EXPRESS,
});

/** The options that the user can choose from; empty if there is no choice. */
export function choicesFor(rule: number, { delivery_pay_type }: Delivery) {
  if (rule === FREIGHT) return { payments: [], kinds: [] };
  const kinds = delivery_pay_type === SHOP || rule === EXPRESS ? [EXPRESS] : [EXPRESS, FREIGHT];
  return {
    payments: (rule === EXPRESS ? [RECEIVER, SHOP] : [SHOP, RECEIVER, PICKUP]).map((value) => ({
      value,
      title: freightPaymentFilter(value),
    })),
    kinds: delivery_pay_type === PICKUP ? [] : kinds.map((value) => ({ value, title: deliveryName(value) })),
  };
}

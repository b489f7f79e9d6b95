import { id, list, number, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { route } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { costOf, findProduct, yuan } from './products.ts';

/** What each carrier charges per kilogram, in fen, by `delivery_type`: 1 express, 2 freight to the door. */
const carriers: Record<number, Record<string, number>> = {
  1: { 顺丰速运: 300, 京东快递: 250, 中通快递: 150 },
  2: { 德邦物流: 100, 安能物流: 80 },
};
const ratesOf = (type: number) => carriers[type] ?? {};

/** The `delivery_pay_type` of users who pick up the goods themselves. */
const PICKED_UP = 3;
/** The `delivery_pay_type` if the shop pays the freight in advance and adds it to the order. */
const PREPAID = 2;

/** The fields that both an order and a request for its fees have. */
export const shipment = {
  products: list('商品', record({ product_id: id('商品'), quantity: number('数量', 1) })),
  address_id: optional(id('收货地址')),
  delivery_pay_type: oneOf('运费付款方式', [1, PREPAID, PICKED_UP]),
  delivery_type: oneOf('配送方式', [0, 1, 2]),
  delivery_company: optional(text('快递/物流公司'), ''),
};
export type Shipment = { [Name in keyof typeof shipment]: ReturnType<(typeof shipment)[Name]> };

/** The fees of an order, all in fen. */
export function feesOf(world: World, form: Shipment) {
  const isPickedUp = form.delivery_pay_type === PICKED_UP;
  if (!isPickedUp && !form.address_id) refuse(400, '请选择收货地址');
  let [productFee, packFee, weight] = [0, 0, 0];
  for (const { product_id, quantity } of form.products) {
    const product = findProduct(world, product_id);
    productFee += costOf(product) * quantity;
    if (product.isPack && !isPickedUp) packFee += 3000 * quantity;
    weight += product.weight * quantity;
  }
  const rate = ratesOf(form.delivery_type)[form.delivery_company] ?? 0;
  const deliveryFee = form.delivery_pay_type === PREPAID ? 800 + Math.round(rate * weight) : 0;
  return { productFee, packFee, deliveryFee, orderAmount: productFee + packFee + deliveryFee };
}

export const freightRoutes = [
  route('get', '/api/hw/order/delivery_company', ({ query }) => ({
    opts: Number(query.delivery_pay_type) === PICKED_UP ? [] : Object.keys(ratesOf(Number(query.delivery_type))),
  })),

  route('post', '/api/hw/order/fee', ({ world, body }) => {
    const fees = Object.entries(feesOf(world, read(body, shipment)));
    return Object.fromEntries(fees.map(([name, fen]) => [name, yuan(fen)]));
  }),
];

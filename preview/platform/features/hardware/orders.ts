/*
 * Builds an order from a form, for new orders as well as for the seeds, and holds each world's
 * list. Products and fees are worked out once and kept in the order, so later changes in the shop
 * don't reach it. `termsOf` turns the same data into what the contract needs.
 */
import { perWorld, type World } from '../../core/world.ts';
import { createOrder, type Order, payOrder, type SeedOrder } from '../../school/orders.ts';
import { addressOf, seedAddress } from './addresses.ts';
import { feesOf, type Shipment } from './freight.ts';
import { seedOrders } from './orderSeeds.ts';
import { costOf, findProduct, rowOf } from './products.ts';
import type { OrderForm } from './records.ts';

/** An order with its products and prices as they were on that day. Money is in fen. */
export type DeviceOrder = {
  payment: Order;
  /**
   * The prices in the row are text in yuan, for display; `cost` is the number in fen to calculate
   * with.
   */
  items: (ReturnType<typeof rowOf> & { quantity: number; cost: number })[];
  fees: ReturnType<typeof feesOf>;
  shipment: Shipment;
  /** Missing if the school picks up the order itself. */
  address?: ReturnType<typeof addressOf>;
  remark: string;
  isCancelled: boolean;
};

/** Newest first. */
export const deviceOrders = perWorld((world): DeviceOrder[] => {
  if (world.scene === 'empty') return [];
  return seedOrders(world).map(({ seed, isPaid, ...orderForm }) => {
    // Paying a seed must not add a contract or touch a cart, hence the empty `onPaid`.
    const order = createDeviceOrder(world, orderForm, () => {}, seed);
    // Paid one minute after it was created.
    if (isPaid) payOrder(world, order.payment.orderNo, seed.createTime + 60);
    return order;
  });
});

export function createDeviceOrder(
  world: World,
  { shipment, remark, ...payment }: OrderForm,
  onPaid: () => void,
  seed?: SeedOrder,
): DeviceOrder {
  // Comes first because the payment needs the amount, and because it refuses a missing address or
  // unknown product before `createOrder` runs.
  const fees = feesOf(world, shipment);
  return {
    payment: createOrder(world, { kind: 'devices', amount: fees.orderAmount, ...payment, onPaid }, seed),
    items: shipment.products.map(({ product_id, quantity }) => {
      const product = findProduct(world, product_id);
      return { ...rowOf(world, product), quantity, cost: costOf(product) };
    }),
    fees,
    shipment,
    address: seed
      ? seedAddress()
      : shipment.address_id === undefined
        ? undefined
        : addressOf(world, shipment.address_id),
    remark,
    isCancelled: false,
  };
}

/** The order's data for its contract. */
export const termsOf = ({ items, address, fees }: DeviceOrder) => ({
  amount: fees.orderAmount,
  hardware: items.map(({ product_name, model, quantity, cost }) => ({
    name: product_name,
    model,
    unit: '件',
    count: quantity,
    price: cost,
    amount: cost * quantity,
    remark: '',
  })),
  delivery: { name: address?.name ?? '', address: address?.full_address ?? '到公司自提' },
});

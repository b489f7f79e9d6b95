import { perWorld, type World } from '../../core/world.ts';
import { createOrder, type Order, type OrderPast, payOrder } from '../../school/orders.ts';
import { addressOf, pastAddress } from './addresses.ts';
import { feesOf, type Shipment } from './freight.ts';
import { pastOrders } from './orderSeeds.ts';
import { costOf, findProduct, rowOf } from './products.ts';
import type { Wish } from './records.ts';

/** An order with its products and prices as they were on that day. Money is in fen. */
export type DeviceOrder = {
  payment: Order;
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
  return pastOrders(world).map(({ past, isPaid, ...wish }) => {
    const bought = sell(world, wish, () => {}, past);
    if (isPaid) payOrder(world, bought.payment.orderNo, past.createTime + 60);
    return bought;
  });
});

export function sell(
  world: World,
  { shipment, remark, ...payment }: Wish,
  onPaid: () => void,
  past?: OrderPast,
): DeviceOrder {
  const fees = feesOf(world, shipment);
  return {
    payment: createOrder(world, { kind: 'devices', amount: fees.orderAmount, ...payment, onPaid }, past),
    items: shipment.products.map(({ product_id, quantity }) => {
      const product = findProduct(world, product_id);
      return { ...rowOf(world, product), quantity, cost: costOf(product) };
    }),
    fees,
    shipment,
    address: past
      ? pastAddress()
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

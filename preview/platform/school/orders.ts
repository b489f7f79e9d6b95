import { moment } from '../core/calendar.ts';
import { counter } from '../core/counter.ts';
import { refuse } from '../core/reply.ts';
import { perWorld, type World } from '../core/world.ts';

/** An order to be paid, of any feature. */
export type Order = {
  orderId: number;
  orderNo: string;
  /** A second number under which the order can be paid. */
  unionOrderNo?: string;
  /** What was ordered, in a word that the feature chooses. */
  kind: string;
  /** Fen. */
  amount: number;
  /** 1 WeChat Pay, 2 Alipay, 3 offline transfer, 4 the school's wallet. */
  payMethod: number;
  /** The JSON text of the pictures that prove an offline transfer. */
  payProofUrl?: string;
  createTime: number;
  /** 0: not paid yet. */
  payTime: number;
  /** The payment's own number, once paid. */
  tradeNo: string;
  /** Called when the order has been paid. */
  onPaid(payTime: number): void;
};

/** The `payMethod` of a transfer. */
export const TRANSFER = 3;
/** How many seconds a review takes. */
export const REVIEW_TIME = 300;
/** For how many seconds an order can be paid. Transfers have no limit. */
const PAYMENT_TIME = 1800;

/** The time and the numbers of an order that exists when the world begins. */
export type SeedOrder = Pick<Order, 'orderId' | 'createTime'> & Partial<Pick<Order, 'orderNo'>>;

const orderData = perWorld(() => ({ nextId: counter(100_001), orders: new Map<string, Order>() }));

export const ordersOf = (world: World, kind: string) =>
  [...orderData(world).orders.values()].filter((order) => order.kind === kind).reverse();

export function findOrder(world: World, orderNo: string) {
  const { orders } = orderData(world);
  const findByUnionNo = () => [...orders.values()].find(({ unionOrderNo }) => unionOrderNo === orderNo);
  return orders.get(orderNo) ?? findByUnionNo() ?? refuse(404, '该订单不存在');
}

export const findOrderById = (world: World, id: number) =>
  [...orderData(world).orders.values()].find(({ orderId }) => orderId === id) ?? refuse(404, '该订单不存在');

/** Creates an order. One that exists when the world begins has a `seed`, whose id is below 100,000 and used by no other feature. */
export function createOrder(
  world: World,
  order: Pick<Order, 'kind' | 'amount' | 'payMethod' | 'payProofUrl' | 'onPaid'>,
  seed?: SeedOrder,
): Order {
  const { nextId, orders } = orderData(world);
  const { orderId, createTime } = seed ?? { orderId: nextId(), createTime: world.now().unix() };
  const orderNo = seed?.orderNo ?? moment(createTime).format('YYYYMMDD') + String(orderId).padStart(8, '0');
  const created = { ...order, orderId, orderNo, createTime, payTime: 0, tradeNo: '' };
  orders.set(orderNo, created);
  return created;
}

export const isInReview = ({ payMethod, payTime }: Order) => payMethod === TRANSFER && payTime === 0;

/** Marks a transfer as paid if its review is over by now. Nothing else does so: call it before you read an order. */
export function reviewTransfer(world: World, order: Order) {
  const reviewTime = order.createTime + REVIEW_TIME;
  if (isInReview(order) && world.now().unix() >= reviewTime) payOrder(world, order.orderNo, reviewTime);
}

/** Whether the time in which the order can be paid is over. */
export const isLate = (world: World, order: Order) =>
  order.payTime === 0 && !isInReview(order) && world.now().unix() - order.createTime >= PAYMENT_TIME;

/** Marks an order as paid, once the host has taken the money. */
export function payOrder(world: World, orderNo: string, payTime = world.now().unix()) {
  const order = findOrder(world, orderNo);
  if (order.payTime > 0) return;
  order.payTime = payTime;
  order.tradeNo = `42000${order.orderNo}`;
  order.onPaid(payTime);
}

import type { PersonKey } from '../../core/account.ts';
import type { World } from '../../core/world.ts';
import { createOrder, type Order, type SeedOrder } from '../../school/orders.ts';

/** What can be ordered. 11 marks a joint order, 15 one that staff make for parents. */
export const kinds = {
  vip: { typeName: '栖果会员服务费', orderType: 0, orderCate: 0 },
  video: { typeName: '宝贝在线视频服务费', orderType: 0, orderCate: 0 },
  joint: { typeName: '联合会员服务费', orderType: 11, orderCate: 0 },
  staff: { typeName: '宝贝在线视频服务费', orderType: 0, orderCate: 15 },
};

/** A person for whom an order opens the service; `time` is the period as text. */
export type Opened = { userId: number; userName: string; time: string };
export type OpenedChild = {
  studentId: number;
  studentName: string;
  className: string;
  time: string;
  parentList: Opened[];
};

type Details = {
  kind: keyof typeof kinds;
  /** 1 for all, 2 for the parents that are chosen, 3 for children, 4 free access. */
  chargeType?: number;
  openUser?: Opened[];
  /** Used instead of `openUser` if staff open the service. */
  openRecord?: OpenedChild[];
};
export type OrderTerms = Details & Pick<Order, 'amount' | 'payMethod' | 'payProofUrl' | 'onPaid'>;

export type ParentOrder = Details & {
  payment: Order;
  /** The parent or the member of staff who made it. */
  buyer: PersonKey;
  orderName: string;
  studentInfo: { studentName: string; className: string };
  isClosed?: 'cancelled' | 'refunded';
};

export function makeParentOrder(
  world: World,
  { amount, payMethod, payProofUrl, onPaid, ...details }: OrderTerms,
  { studentInfo: { studentName, className }, ...names }: Pick<ParentOrder, 'buyer' | 'orderName' | 'studentInfo'>,
  seed?: SeedOrder,
): ParentOrder {
  const payment = createOrder(world, { kind: 'parents', amount, payMethod, payProofUrl, onPaid }, seed);
  if (details.kind === 'joint') payment.unionOrderNo = `LH${payment.orderNo}`;
  return { ...details, ...names, studentInfo: { studentName, className }, payment };
}

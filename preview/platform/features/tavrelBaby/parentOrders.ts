import { type Account, userKeyOf } from '../../core/account.ts';
import { optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, parentRoute, route, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { chosenChild, classInfo } from '../../school/family.ts';
import { isLate, reviewTransfer } from '../../school/orders.ts';
import { school } from '../../school/school.ts';
import { addWalletEntry } from '../wallet/transactions.ts';
import { wallet } from '../wallet/wallet.ts';
import { kinds, makeParentOrder, type OrderTerms, type ParentOrder } from './parentOrderRecords.ts';
import { makeParentOrders } from './parentOrderSeeds.ts';

const storedOrders = perWorld(makeParentOrders);

/** All orders for parents, newest first. */
export function parentOrders(world: World) {
  for (const { payment, isClosed } of storedOrders(world)) if (!isClosed) reviewTransfer(world, payment);
  return storedOrders(world);
}

/** Creates an order by a parent, or by staff for parents. It can be paid for half an hour. */
export function createParentOrder(world: World, user: Account, terms: OrderTerms) {
  const { parentName, teacherName } = user.userInfo;
  const child = chosenChild(world, user);
  const onPaid = (payTime: number) => {
    terms.onPaid(payTime);
    if (!hasSchoolShare(terms)) return;
    addWalletEntry(wallet(world), { type: 2, isIncome: true, amount: sharesOf(terms.amount).inst }, payTime);
  };
  const order = makeParentOrder(
    world,
    { ...terms, onPaid },
    {
      buyer: userKeyOf(user),
      orderName: parentName || teacherName,
      studentInfo: terms.openRecord?.[0] ?? {
        studentName: child?.name ?? '',
        className: child ? classInfo(world, child).className : '',
      },
    },
  );
  storedOrders(world).unshift(order);
  const { orderId, orderNo } = order.payment;
  return { orderId, orderNo };
}

/** Whether the school gets a share of the payment. */
const hasSchoolShare = ({ kind }: Pick<OrderTerms, 'kind'>) => kind === 'video' || kind === 'joint';

export const parentOrdersOf = (world: World, user: Account) =>
  parentOrders(world).filter(({ buyer }) => buyer === userKeyOf(user));

/** 0 to be paid, 1 paid, 2 refunded, 3 cancelled or too late. */
function statusOf(world: World, { payment, isClosed }: ParentOrder) {
  if (payment.payTime > 0) return isClosed === 'refunded' ? 2 : 1;
  return isClosed || isLate(world, payment) ? 3 : 0;
}

function rowOf({ kind, payment }: ParentOrder) {
  const { orderId, orderNo, unionOrderNo, amount: payAmount, payMethod } = payment;
  return { ...kinds[kind], orderId, orderNo, unionOrderNo, payAmount, payMethod };
}

function findParentOrder({ world, user }: Asker, id: string) {
  const orders = user.app === 'teacher' ? parentOrders(world) : parentOrdersOf(world, user);
  return orders.find(({ payment }) => String(payment.orderId) === id) ?? refuse(404, '该订单不存在');
}

export const parentOrderRoutes = [
  parentRoute('get', '/v1/base/order/parents', ({ world, user, query }) => {
    const rows = parentOrdersOf(world, user).map((order) => ({ ...rowOf(order), status: statusOf(world, order) }));
    return pageOf(
      rows.filter(({ status }) => status === Number(query.status)),
      query,
    );
  }),

  /** Orders of parents, for the school. It doesn't see those for the membership alone. */
  staffRoute('get', '/v1/base/order/insts', ({ world, query }) => {
    const { orderNo, keyword } = read(query, {
      orderNo: optional(text('订单编号'), ''),
      keyword: optional(text('学生姓名'), ''),
    });
    const rows = parentOrders(world)
      .filter(({ kind }) => kind !== 'vip')
      .map((order) => ({ ...rowOf(order), ...order.studentInfo }))
      .filter((row) => `${row.orderNo} ${row.unionOrderNo}`.includes(orderNo) && row.studentName.includes(keyword));
    return pageOf(rows, query);
  }),

  route('get', '/v1/base/order/parents/:id', ({ world, user, params }) => {
    const order = findParentOrder({ world, user }, params.id);
    const { orderName, studentInfo, chargeType, openUser, openRecord, payment } = order;
    const payStatus = statusOf(world, order);
    return {
      ...rowOf(order),
      ...{ orderName, studentInfo, chargeType, openUser, openRecord, payStatus },
      instName: school(world).name,
      createTime: payment.createTime,
      payTime: payment.payTime,
      profit: user.app === 'teacher' && payStatus === 1 && hasSchoolShare(order) ? sharesOf(payment.amount) : undefined,
    };
  }),

  route('put', '/v1/base/order/cancel/:id', ({ world, user, params }) => {
    const order = findParentOrder({ world, user }, params.id);
    if (statusOf(world, order) !== 0) return refuse(400, '该订单已支付或已关闭，无法取消');
    order.isClosed = 'cancelled';
  }),
];

/** How a payment is shared, in fen; `fee` is in hundredths of a percent. */
function sharesOf(total: number) {
  const fee = 60;
  const platform = Math.round(total * 0.2);
  const agent = Math.round(total * 0.1);
  return { platform, agent, inst: total - platform - agent - Math.round((total * fee) / 10_000), total, fee };
}

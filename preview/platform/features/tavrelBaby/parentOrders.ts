import { type Account, userIdOf } from '../../core/account.ts';
import { refuse } from '../../core/reply.ts';
import { parentRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { classInfo, followedChild } from '../../school/family.ts';
import { createOrder, type Order, ordersOf } from '../../school/orders.ts';

/** What parents buy; 11 marks a joint order. */
const kinds = {
  vip: { typeName: '栖果会员服务费', orderType: 0 },
  video: { typeName: '宝贝在线视频服务费', orderType: 0 },
  joint: { typeName: '联合会员服务费', orderType: 11 },
};
type Kind = keyof typeof kinds;

const kindOf = (kind: Kind, user: Account) => `${kind} ${userIdOf(user)}`;

export const createParentOrder = (
  world: World,
  user: Account,
  { kind, ...order }: Pick<Order, 'amount' | 'payMethod' | 'onPaid'> & { kind: Kind },
) => {
  const { orderId, orderNo } = createOrder(world, { ...order, kind: kindOf(kind, user) });
  return { orderId, orderNo };
};

export const parentOrdersOf = (world: World, user: Account, kind: Kind) => ordersOf(world, kindOf(kind, user));

export const parentOrderRoutes = [
  parentRoute('get', '/v1/base/order/parents/:id', ({ world, user, params }) => {
    for (const [kind, type] of Object.entries(kinds)) {
      const order = parentOrdersOf(world, user, kind as Kind).find(({ orderId }) => orderId === Number(params.id));
      if (!order) continue;
      const { orderId, orderNo, amount: payAmount, payMethod, createTime, payTime } = order;
      const child = followedChild(world, user);
      return {
        ...type,
        ...{ orderId, orderNo, payAmount, payMethod, createTime, payTime, payStatus: payTime > 0 ? 1 : 0 },
        orderCate: 0,
        orderName: user.userInfo.parentName,
        instName: user.userInfo.instName,
        studentInfo: child && { studentName: child.name, className: classInfo(world, child).className },
      };
    }
    return refuse(404, '该订单不存在');
  }),
];

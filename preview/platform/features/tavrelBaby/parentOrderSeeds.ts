import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { classInfo } from '../../school/family.ts';
import { payOrder } from '../../school/orders.ts';
import type { Student } from '../../school/records.ts';
import { enrolled, findParent, findStudent } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import { makeParentOrder, type ParentOrder } from './parentOrderRecords.ts';
import { openVideo } from './service.ts';

/**
 * Some families have bought the video service this year. The first family has an order in each state: 50001 can still be paid,
 * 50002 was paid but its service is over, 50003 was refunded, and 50004, a joint order, wasn't paid in time.
 */
export function makeParentOrders(world: World): ParentOrder[] {
  if (world.scene === 'empty') return [];
  const child = findStudent(world, 511);
  const daysAgo = (days: number) => schoolTimeAgo(world, days).unix();
  const otherStudents = enrolled(world).filter(({ id }) => id > 1000 && randomFrom('video', id).chance(0.1));
  const orders = [
    order(world, child, 50_001, world.now().subtract(5, 'minute').unix()),
    payAtOnce(world, order(world, child, 50_002, daysAgo(200))),
    { ...payAtOnce(world, order(world, child, 50_003, daysAgo(230))), isClosed: 'refunded' as const },
    order(world, child, 50_004, daysAgo(240), 'joint'),
    ...otherStudents.map((student, index) => {
      const days = randomFrom('video order', student.id).between(2, 80);
      return payAtOnce(world, order(world, student, 50_101 + index, daysAgo(days)));
    }),
  ];
  return orders.sort((a, b) => b.payment.createTime - a.payment.createTime);
}

/** An order of three months of the video service for a child's first parent. */
function order(world: World, student: Student, orderId: number, createTime: number, kind: 'video' | 'joint' = 'video') {
  const { id: userId, name: userName } = findParent(world, student.family[0]?.parentId ?? 0);
  const opened = { userId, userName, time: '支付后生效' };
  return makeParentOrder(
    world,
    {
      kind,
      amount: 7900,
      payMethod: 1,
      chargeType: 2,
      openUser: [opened],
      onPaid(payTime) {
        opened.time = openVideo(world, `parent ${userId}`, { payTime, length: 3, unit: 'month' });
      },
    },
    {
      buyer: `parent ${userId}`,
      orderName: userName,
      studentInfo: { studentName: student.name, className: classInfo(world, student).className },
    },
    { orderId, createTime },
  );
}

function payAtOnce(world: World, unpaidOrder: ParentOrder) {
  payOrder(world, unpaidOrder.payment.orderNo, unpaidOrder.payment.createTime + 60);
  return unpaidOrder;
}

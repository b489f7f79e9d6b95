import type { PersonKey } from '../../core/account.ts';
import { id, list, number, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { classInfo } from '../../school/family.ts';
import { TRANSFER } from '../../school/orders.ts';
import type { Student } from '../../school/records.ts';
import { findParent, findStudent, studentsOf } from '../../school/school.ts';
import type { OpenedChild } from './parentOrderRecords.ts';
import { createParentOrder } from './parentOrders.ts';
import { chargeTypeOf, openVideo, videoService } from './service.ts';
import { videoEnds } from './videoEnds.ts';

const DAY = 24 * 60 * 60;

/** Prices in fen for each person, `duration` in months. An order by the day uses the first package. */
const packages = [
  { id: 1, packageId: 31, name: '月度套餐', price: 2000, duration: 1 },
  { id: 2, packageId: 32, name: '季度套餐', price: 5400, duration: 3 },
  { id: 3, packageId: 33, name: '年度套餐', price: 19200, duration: 12 },
];

const packagesOf = (world: World) =>
  chargeTypeOf(world) === 4 ? packages.map((one) => ({ ...one, price: 0 })) : packages;

/** Staff open the live video for parents. */
export const proxyOpenRoutes = [
  staffRoute('get', '/v1/contact/parents/service_status', ({ world, query }) => {
    const { schDeptIds } = read(query, { schDeptIds: list('班级', optional(id('班级'), -1)) });
    return { list: schDeptIds.flatMap((classId) => studentsOf(world, classId)).map(withServices(world)) };
  }),

  staffRoute('get', '/v1/base/order/tavbaby/packages/staff', ({ world }) => ({ list: packagesOf(world) })),

  staffRoute('get', '/v1/base/order/insts/video/expire', ({ world }) => {
    const { openEndDate } = videoService(world);
    return openEndDate ? { expireTime: openEndDate } : {};
  }),

  staffRoute('post', '/v1/base/order/video/open', ({ world, user, body }) => {
    const form = read(body, {
      list: list('开通人员', record({ parentId: id('家长'), studentId: id('学生') })),
      packageType: oneOf('套餐类型', [0, 1]),
      packageDuration: number('时长', 1),
      packageId: id('套餐'),
      chargeType: oneOf('开通方式', [0, 1, 2, 4]),
      payMethod: oneOf('支付方式', [1, 2, 3, 4]),
      payMode: optional(oneOf('付款方式', [1])),
      payProofUrl: optional(text('凭证', 20_000)),
      remark: optional(text('备注')),
    });
    const chosen = packagesOf(world).find(({ packageId }) => packageId === form.packageId);
    const chargeType = ({ 0: 1, 1: 3, 2: 2, 4: 4 } as const)[form.chargeType];
    if (!chosen) return refuse(400, '该套餐已下架');
    if (chargeType !== chargeTypeOf(world)) return refuse(400, '园所的开通方式已变化，请重新进入本页');
    if (form.list.length === 0) return refuse(400, '请选择开通人员');
    if (form.payMethod === TRANSFER && !(form.payMode && form.payProofUrl)) return refuse(400, '请上传凭证');

    const openRecord = openRecordOf(world, form.list);
    return createParentOrder(world, user, {
      kind: 'staff',
      amount: chosen.price * form.list.length,
      payMethod: form.payMethod,
      payProofUrl: form.payProofUrl,
      chargeType,
      openRecord,
      onPaid(payTime) {
        const people = openRecord.flatMap((child): PersonKey[] =>
          chargeType === 3
            ? [`child ${child.studentId}`]
            : child.parentList.map(({ userId }) => `parent ${userId}` as const),
        );
        const unit = form.packageType === 1 ? 'month' : 'day';
        // Counted from yesterday, so that a single day is today.
        const opening = { payTime, since: payTime - DAY, length: form.packageDuration, unit } as const;
        // A parent's service is for all their children, so it is opened only once.
        const times = new Map([...new Set(people)].map((one) => [one, openVideo(world, one, opening)]));
        for (const child of openRecord) {
          child.time = times.get(`child ${child.studentId}`) ?? '';
          for (const parent of child.parentList) parent.time = times.get(`parent ${parent.userId}`) ?? '';
        }
      },
    });
  }),
];

/** A child's parents with the end of their service. `activationStatus`: 1 never opened, 2 open, 3 over. */
function withServices(world: World) {
  const endOf = videoEnds(world);
  const now = world.now().unix();
  return ({ id: studentId, name: studentName, avatar, family }: Student) => {
    const parentList = family.map(({ parentId }) => {
      const { name: parentName, mobile } = findParent(world, parentId);
      const expirationTime = endOf(parentId, studentId);
      const activationStatus = expirationTime === 0 ? 1 : expirationTime > now ? 2 : 3;
      return { parentId, parentName, mobile, activationStatus, expirationTime };
    });
    return { studentId, studentName, avatar, parentList };
  };
}

/** Groups the people of an order by child. */
function openRecordOf(world: World, people: { parentId: number; studentId: number }[]): OpenedChild[] {
  return [...new Set(people.map(({ studentId }) => studentId))].map((studentId) => {
    const student = findStudent(world, studentId);
    const parentIds = people.filter((one) => one.studentId === studentId && one.parentId > 0);
    return {
      studentId,
      studentName: student.name,
      className: classInfo(world, student).className,
      time: '',
      parentList: parentIds.map(({ parentId }) => ({
        userId: parentId,
        userName: findParent(world, parentId).name,
        time: '',
      })),
    };
  });
}

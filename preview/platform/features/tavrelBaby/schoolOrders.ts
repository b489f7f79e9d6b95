import { id, number, oneOf, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, route, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { isInReview, isLate, payOrder, reviewTransfer, TRANSFER } from '../../school/orders.ts';
import { school } from '../../school/school.ts';
import { contractOf } from '../contract/contracts.ts';
import { makeSchoolOrder, orderNames, type SchoolOrder } from './schoolOrderRecords.ts';
import { makeSchoolOrders } from './schoolOrderSeeds.ts';
import { findPackage, type SchoolPackage, schoolPackages, yearlyPrice } from './schoolPackages.ts';
import { chargeTypeOf, videoService } from './service.ts';

const storedOrders = perWorld(makeSchoolOrders);

/** The school's orders of cameras, newest first. */
export function schoolOrders(world: World) {
  for (const { payment } of storedOrders(world)) reviewTransfer(world, payment);
  return storedOrders(world);
}

const hasReview = (world: World) => schoolOrders(world).some(({ payment }) => isInReview(payment));

/** The order that is valid now: the last one paid. */
const currentOrder = (world: World) => schoolOrders(world).find(({ payment }) => payment.payTime > 0);

const findSchoolOrder = (world: World, orderId: string) =>
  schoolOrders(world).find(({ payment }) => String(payment.orderId) === orderId) ?? refuse(404, '该订单不存在');

export const schoolOrderRoutes = [
  route('get', '/v1/base/order/inst', ({ world, query }) => {
    const { openEndDate } = videoService(world);
    const isWaiting = Number(query.serviceType) === 1 && hasReview(world);
    return { isOpen: openEndDate > 0, openEndDate, examineStatus: isWaiting ? 1 : 0 };
  }),

  staffRoute('get', '/v1/base/order/packages', () => ({ list: schoolPackages })),

  staffRoute('get', '/v1/base/orders', ({ world, query }) => {
    const rows = schoolOrders(world).map(({ kind, payment: { orderId, amount } }) => ({
      ...{ id: orderId, orderId, amount },
      orderCategoryName: orderNames[kind],
    }));
    return pageOf(rows, query);
  }),

  staffRoute('get', '/v1/base/orders/:id', ({ world, params }) => {
    const order = findSchoolOrder(world, params.id);
    const { kind, schoolPackage, years, payment } = order;
    const { orderId, orderNo, amount, payMethod, createTime, payTime } = payment;
    const contract = contractOf(world, orderId);
    return {
      order: {
        ...{ orderId, orderNo, createTime, payTime },
        orderCategoryName: orderNames[kind],
        orderAmount: amount,
        payAmount: payTime > 0 ? amount : 0,
        chargeType: chargeTypeOf(world),
        orderStatus: payTime > 0 ? 3 : 0,
        payStatus: payTime > 0 ? 1 : isLate(world, payment) ? 3 : 0,
      },
      instName: school(world).name,
      package: schoolPackage,
      orderExtra: {
        activeMonths: years * 12,
        activePassageNum: currentOrder(world)?.schoolPackage.passageNum ?? 0,
        examineTime: payMethod === TRANSFER ? payTime : 0,
      },
      contractStatus: contract?.status ?? 0,
      contractUrl: contract?.contractUrl ?? '',
    };
  }),

  staffRoute('get', '/v1/base/orders/upgrade/amount', ({ world, query }) => {
    const form = read(query, { oldOrderId: id('订单'), newPackageId: id('套餐') });
    return { ...quote(world, form.oldOrderId, findPackage(form.newPackageId)), serverTimestamp: world.now().unix() };
  }),

  staffRoute('post', '/v1/base/order/open', (call) => orderYears(call, 'open')),
  staffRoute('post', '/v1/base/order/renewal', (call) => orderYears(call, 'renewal')),
  staffRoute('post', '/v1/base/order/upgrade', (call) => {
    const form = read(call.body, { oldOrderId: id('订单'), newPackageId: id('套餐') });
    const schoolPackage = findPackage(form.newPackageId);
    const { amount, years } = quote(call.world, form.oldOrderId, schoolPackage);
    return order(call, { kind: 'upgrade', schoolPackage, years }, amount);
  }),

  /** Approves a transfer at once, without the usual wait. */
  route('put', '/v1/base/orders/:id/review', ({ world, params }) =>
    payOrder(world, findSchoolOrder(world, params.id).payment.orderNo),
  ),
];

/** The price of a larger package until the end of the current service. */
function quote(world: World, oldOrderId: number, schoolPackage: SchoolPackage) {
  const current = currentOrder(world);
  if (current?.payment.orderId !== oldOrderId) return refuse(400, '只能从当前生效的套餐升级');
  if (schoolPackage.passageNum <= current.schoolPackage.passageNum) return refuse(400, '请选择更高等级的套餐');
  const end = videoService(world).openEndDate;
  const days = Math.max(Math.ceil((end - world.now().startOf('day').unix()) / 86_400), 0);
  const yearly = yearlyPrice(schoolPackage) - yearlyPrice(current.schoolPackage);
  return { amount: Math.round((yearly * days) / 365), years: Math.max(Math.ceil(days / 366), 1) };
}

function orderYears(call: Call, kind: 'open' | 'renewal') {
  const form = read(call.body, { packageId: id('套餐'), activeMonths: number('年限', 12) });
  const schoolPackage = findPackage(form.packageId);
  if (!schoolPackage.display) return refuse(400, '该套餐已下架');
  if (form.activeMonths < schoolPackage.leastMonths) return refuse(400, '低于套餐的最低年限');
  if (kind === 'renewal' && currentOrder(call.world)?.schoolPackage !== schoolPackage)
    return refuse(400, '只能续签当前套餐');
  const years = form.activeMonths / 12;
  return order(call, { kind, schoolPackage, years }, yearlyPrice(schoolPackage) * years);
}

function order({ world, body }: Call, terms: Omit<SchoolOrder, 'payment'>, amount: number) {
  const { orderAmount, payMethod, payProofUrl } = read(body, {
    orderAmount: number('金额', 0),
    payMethod: oneOf('支付方式', [1, 2, 3, 4]),
    payProofUrl: text('凭证', 20_000),
  });
  if (orderAmount !== amount) return refuse(400, '套餐价格已变化，请重新选择');
  if (payMethod === TRANSFER && payProofUrl === '[]') return refuse(400, '请上传转账凭据');
  if (hasReview(world)) return refuse(400, '您有订单在待审核中');
  const newOrder = makeSchoolOrder(world, terms, { amount, payMethod, payProofUrl });
  storedOrders(world).unshift(newOrder);
  return { orderId: newOrder.payment.orderId, orderNo: newOrder.payment.orderNo };
}

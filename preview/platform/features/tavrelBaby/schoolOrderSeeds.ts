import type { World } from '../../core/world.ts';
import { createOrder, payOrder } from '../../school/orders.ts';
import { contractsOf } from '../contract/contracts.ts';
import type { SchoolOrder } from './schoolOrderRecords.ts';
import { schoolPackages } from './schoolPackages.ts';

/** The orders that belong to the school's contracts for cameras, newest first. */
export const makeSchoolOrders = (world: World): SchoolOrder[] =>
  contractsOf(world).flatMap(({ type, orderId, createTime, terms }, index, { length }) => {
    const { count, year, amount } = terms as { count: number; year: number; amount: number };
    const schoolPackage = schoolPackages.find(({ passageNum }) => passageNum === count);
    if (type !== 1 || !schoolPackage) return [];
    const order = { kind: 'cameras', amount, payMethod: 4, onPaid() {} };
    const payment = createOrder(world, order, { orderId, createTime });
    payOrder(world, payment.orderNo, createTime);
    return { kind: index === length - 1 ? 'open' : 'renewal', schoolPackage, years: year, payment };
  });

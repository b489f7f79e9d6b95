import { moment } from '../../core/calendar.ts';
import type { World } from '../../core/world.ts';
import { createOrder, type Order } from '../../school/orders.ts';
import { addContract } from '../contract/contracts.ts';
import { type SchoolPackage, yearlyPrice } from './schoolPackages.ts';
import { videoService } from './service.ts';

/** The names of orders, by what they do with the school's cameras. */
export const orderNames = { open: '岚汐宝贝服务开通', renewal: '岚汐宝贝服务续签', upgrade: '岚汐宝贝服务升级' };

/** An order of cameras by the school, for some years. An upgrade lasts for the rest of the current order. */
export type SchoolOrder = {
  kind: keyof typeof orderNames;
  schoolPackage: SchoolPackage;
  years: number;
  payment: Order;
};

export function makeSchoolOrder(
  world: World,
  { kind, schoolPackage, years }: Omit<SchoolOrder, 'payment'>,
  { amount, payMethod, payProofUrl }: Pick<Order, 'amount' | 'payMethod' | 'payProofUrl'>,
): SchoolOrder {
  const onPaid = (payTime: number) => {
    if (kind === 'upgrade') return;
    const service = videoService(world);
    const startTime = Math.max(service.openEndDate, payTime);
    service.openEndDate = moment(startTime).add(years, 'year').unix();
    const terms = { price: yearlyPrice(schoolPackage), count: schoolPackage.passageNum, year: years, amount };
    const time = { createTime: payTime, startTime, endTime: service.openEndDate };
    addContract(world, { orderId: payment.orderId, type: 1, ...time, terms });
  };
  const payment = createOrder(world, { kind: 'cameras', amount, payMethod, payProofUrl, onPaid });
  return { kind, schoolPackage, years, payment };
}

import dayjs from 'dayjs';
import { isOpenOn } from '#/components/offers/videoSale';
import type { GetWarning } from '#/components/payment/usePayment';
import { refuseAsChanged } from '#/components/requests/checkUnchanged';
import { getOrderDetail } from '#/screens/tavrelBaby/requests/schoolPackage';
import { getOpenStatus } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { today } from '#/services/useToday';
import { parseTime } from '#/utils/dates';

/** How many months before its end a school may renew its service: from then on, the existing service needs no warning. */
const DUE = 2;

/**
 * Says what the school already has, since a colleague may have bought it in the meantime: the service, or more cameras than in
 * the order that is upgraded (`upgraded`).
 */
export const packageWarning =
  (upgraded?: Id): GetWarning =>
  async () => {
    const service = await getOpenStatus({ serviceType: 1 });
    if (service.examineStatus === 1) refuseAsChanged(IN_REVIEW);
    if (upgraded === undefined) {
      const end = parseTime(service.openEndDate, '至{y}-{m}-{d}') ?? '';
      const later = dayjs(today()).add(DUE, 'month').add(1, 'day').format('YYYY-MM-DD');
      return isOpenOn(service, later) ? `园所的服务已开通${end}` : undefined;
    }
    const { package: own, orderExtra } = await getOrderDetail({ orderId: upgraded });
    const cameras = orderExtra?.activePassageNum ?? 0;
    return cameras > (own?.passageNum ?? 0) ? `园所的套餐已升级为${cameras}路摄像头` : undefined;
  };

export const IN_REVIEW = '您有岚汐宝贝服务的订单在待审核中!';

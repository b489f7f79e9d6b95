import type { VideoServiceOrder } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { openedFor } from '#/utils/codeTables';
import { convertPriceFromCentToYuan } from '#/utils/money';

/** `payStatus` of a parent's order. */
export const orderStatus = { unpaid: 0, paid: 1, refunded: 2, cancelled: 3 };
export const statusTexts = ['待支付', '已支付', '已退款', '已取消'];

type Kind = Pick<VideoServiceOrder, 'orderType' | 'unionOrderNo' | 'typeName'>;

const JOINT = 11;
const MEMBERSHIP = '栖果会员服务费';

/** Whether the order contains both the video service and the membership. */
export const isJoint = ({ orderType, unionOrderNo }: Kind) => orderType === JOINT || Boolean(unionOrderNo);
export const isMembership = ({ typeName }: Kind) => typeName === MEMBERSHIP;
export const hasMembership = (order: Kind) => isJoint(order) || isMembership(order);

/** The number that is shown and used for the payment. A joint order has two numbers. */
export const numberOf = ({ orderNo, unionOrderNo }: Pick<VideoServiceOrder, 'orderNo' | 'unionOrderNo'>) =>
  unionOrderNo || orderNo;

const OPENED_BY_STAFF = 15;

export const isByStaff = ({ orderCate }: VideoServiceOrder) => orderCate === OPENED_BY_STAFF;
export const isForChildren = ({ chargeType }: VideoServiceOrder) => chargeType === openedFor.children;

export type Opened = { id: Id; name: string; time: string };

/** The people for whom an order opens the service. If staff open it for many at once, the names include class and child. */
export function openedBy(order: VideoServiceOrder): Opened[] {
  if (!isByStaff(order)) {
    return (order.openUser ?? []).map(({ userId, userName, time }) => ({ id: userId, name: userName, time }));
  }
  return (order.openRecord ?? []).flatMap(({ studentId, studentName, className, time, parentList }) =>
    isForChildren(order)
      ? [{ id: studentId, name: `${className}-${studentName}`, time }]
      : (parentList ?? []).map((parent) => ({
          id: `${studentId}-${parent.userId}`, // one parent may have several children here
          name: `${className}${studentName}家长:${parent.userName}`,
          time: parent.time,
        })),
  );
}

/** How a payment is divided, in yuan. */
export function sharesOf({ platform, agent, inst, total = 0, fee = 0 }: NonNullable<VideoServiceOrder['profit']>) {
  return [
    ['平台收费', convertPriceFromCentToYuan(platform)],
    ['代理商收费', convertPriceFromCentToYuan(agent)],
    ['园方收入', convertPriceFromCentToYuan(inst)],
    [`手续费(${fee / 100}%)`, ((total * fee) / 1_000_000).toFixed(2)],
  ] as const;
}

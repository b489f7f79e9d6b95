import dayjs from 'dayjs';
import type { ParentVideoPackage, ServiceOpenStatus } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { isJointMember } from '#/store/userStore';
import { openedFor } from '#/utils/codeTables';
import { convertPriceFromCentToYuan } from '#/utils/money';

/** What a package costs, in fen. */
export const videoPrice = ({ price, vipPackage }: ParentVideoPackage) => price - (vipPackage?.discountPrice ?? 0);

/** Whether the school's own service is open. It is still open on its last day. */
export const isOpenOn = ({ isOpen, openEndDate }: ServiceOpenStatus, today: string) =>
  Boolean(isOpen) && !(openEndDate && dayjs.unix(openEndDate).isBefore(today, 'day'));

type Buyer = { userId: Id; studentId: Id; jointMode: number };

/** Whether the school opens the service for parents, and not for children. */
export const isForParents = (chargeType: number) => chargeType === openedFor.parents;

/** Whether the user can choose for whom to buy a package. With a joint package, only joint members can. */
export const hasChoiceOfPeople = (chargeType: number, isJoint: boolean, buyer: Buyer) =>
  isForParents(chargeType) && (!isJoint || isJointMember(buyer));

/** For whom a package is bought. */
export function openUserOf(chargeType: number, isJoint: boolean, buyer: Buyer, chosen: Id[]) {
  if (hasChoiceOfPeople(chargeType, isJoint, buyer)) return chosen;
  return [isForParents(chargeType) ? buyer.userId : buyer.studentId];
}

const periods: Record<number, string> = { 3: '季', 6: '半年', 12: '年' };

/** Says what is renewed, and at which price, when a joint package ends. */
export function renewalTip({ name, vipPackage }: ParentVideoPackage) {
  const period = periods[vipPackage?.duration ?? 0] ?? '月';
  const price = convertPriceFromCentToYuan(vipPackage?.renewalPrice);
  return `购买联合会员套餐,可享${name}权益。到期后,在线看视频不会自动续费,栖果会员每${period}按照${price}元自动续费,可随时取消`;
}

import dayjs from 'dayjs';
import type { ParentVideoPackage, ServiceOpenStatus } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';

/** What a package costs, in fen. */
export const priceOf = ({ price, vipPackage }: ParentVideoPackage) => price - (vipPackage?.discountPrice ?? 0);

/** Whether the school's own service is open: its last day counts. */
export const isOpenOn = ({ isOpen, openEndDate }: ServiceOpenStatus, today: string) =>
  Boolean(isOpen) && !(openEndDate && dayjs.unix(openEndDate).isBefore(today, 'day'));

type Buyer = { userId: Id; studentId: Id; jointMode: number };

/** The school opens the service for parents; it opens it for the child otherwise. */
export const isForParents = (chargeType: number) => chargeType === 2;

/** Whether the user says for whom a package is bought. With the membership, only those choose who share one. */
export const isChosen = (chargeType: number, isJoint: boolean, { jointMode }: Buyer) =>
  isForParents(chargeType) && (!isJoint || jointMode > 0);

/** For whom a package is bought. */
export function openUserOf(chargeType: number, isJoint: boolean, buyer: Buyer, chosen: Id[]) {
  if (isChosen(chargeType, isJoint, buyer)) return chosen;
  return [isForParents(chargeType) ? buyer.userId : buyer.studentId];
}

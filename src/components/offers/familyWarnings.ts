import dayjs from 'dayjs';
import { UNKNOWN } from '#/components/payment/consent';
import type { GetWarning } from '#/components/payment/usePayment';
import { getVipMember, getVipStatus } from '#/services/requests/member';
import { getBabyLineParent, type VideoServiceOrder } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { type UserState, userStore } from '#/store/userStore';
import { dayOf } from '#/utils/dates';
import { isNewToUser } from './isNewToUser';
import { isForParents } from './videoSale';
import { type Seen, type Watcher, watcherWarning } from './watcherWarning';

/** For whom a parent buys the live video: parents, or the child where the school opens it for children. */
type Bought = { openUser: readonly Id[] } & Pick<VideoServiceOrder, 'chargeType'>;

/**
 * Tells the buyer until when the people in the order already have the live video; `seen` is what the page has shown of them.
 * Fails if another child has been selected in the host since: the platform only answers for that one.
 */
export const videoWarning =
  ({ openUser, chargeType }: Bought, buyer: UserState, seen?: readonly Seen[]): GetWarning =>
  async () => {
    const people = isForParents(chargeType) ? await getBabyLineParent() : [await childOf(buyer)];
    const chosen = people.filter(({ id }) => openUser.some((one) => String(one) === String(id)));
    // An unpaid order may be for another child of the family, about whom the platform says nothing now.
    return chosen.length < openUser.length ? UNKNOWN : watcherWarning(chosen, seen);
  };

/** The same for an existing order, which can be paid even if another child has been selected since. */
export const orderedVideoWarning =
  (bought: Bought, buyer: UserState): GetWarning =>
  async () =>
    userStore.getState().studentId === buyer.studentId ? videoWarning(bought, buyer)() : UNKNOWN;

async function childOf({ studentId: id, studentName: name }: UserState): Promise<Watcher> {
  const { babyOnlineSvcEndDate: lastDay } = await getVipMember();
  return { id, name, expireTime: lastDay ? dayjs(lastDay).endOf('day').unix() : 0 };
}

/** Tells buyers until when they are already members. `lastDay` is the last day that the page has shown, "" for none. */
export const membershipWarning =
  ({ userId, studentId }: UserState, lastDay?: string): GetWarning =>
  async () => {
    const { openEndDate } = await getVipStatus({ parentId: userId, studentId, serviceType: 2 });
    return isNewToUser(openEndDate, lastDay === undefined ? [] : [lastDay])
      ? `栖果会员已开通至${dayOf(openEndDate)}`
      : undefined;
  };

/** Both, for a joint package. */
export const jointWarning =
  (video: GetWarning, membership: GetWarning): GetWarning =>
  async () =>
    [await video(), await membership()].filter(Boolean).join('\n');

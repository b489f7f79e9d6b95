import dayjs from 'dayjs';
import type { News } from '#/components/payment/usePayment';
import { getVipMember, getVipStatus } from '#/services/requests/member';
import { getBabyLineParent, type VideoServiceOrder } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { type UserState, userStore } from '#/store/userStore';
import { dayOf } from '#/utils/dates';
import { isNews } from './isNews';
import { isForParents } from './videoSale';
import { type Seen, type Watcher, watcherNews } from './watcherNews';

/** For whom a parent buys the live video: parents, or the child where the school opens it for children. */
type Bought = { openUser: readonly Id[] } & Pick<VideoServiceOrder, 'chargeType'>;

/**
 * Until when those have the live video already who are to get it; `read` holds them as the user has seen them. The platform
 * tells it of the child alone that the host follows, and refuses new orders for any other.
 */
export const videoNews =
  ({ openUser, chargeType }: Bought, buyer: UserState, read?: readonly Seen[]): News =>
  async () => {
    if (userStore.getState().studentId !== buyer.studentId) return undefined;
    const known = isForParents(chargeType) ? await getBabyLineParent() : [await childOf(buyer)];
    return watcherNews(
      known.filter(({ id }) => openUser.some((one) => String(one) === String(id))),
      read,
    );
  };

async function childOf({ studentId: id, studentName: name }: UserState): Promise<Watcher> {
  const { babyOnlineSvcEndDate: lastDay } = await getVipMember();
  return { id, name, expireTime: lastDay ? dayjs(lastDay).endOf('day').unix() : 0 };
}

/** Until when the buyer is a member already; `lastDay` is what the page has said of it, "" for never. */
export const membershipNews =
  ({ userId, studentId }: UserState, lastDay?: string): News =>
  async () => {
    const { openEndDate } = await getVipStatus({ parentId: userId, studentId, serviceType: 2 });
    return isNews(openEndDate, lastDay === undefined ? [] : [lastDay])
      ? `栖果会员已开通至${dayOf(openEndDate)}`
      : undefined;
  };

/** Both, where they are bought in one. */
export const jointNews =
  (video: News, membership: News): News =>
  async () =>
    [await video(), await membership()].filter(Boolean).join('\n');

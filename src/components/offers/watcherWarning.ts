import type { BabyOnlineParent } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { dayOf } from '#/utils/dates';
import { isNewToUser } from './isNewToUser';

/** Somebody who may have the live video: a parent or a child. */
export type Watcher = Pick<BabyOnlineParent, 'id' | 'name' | 'expireTime'>;

/** Somebody as a page has shown them. `expireTime` is a time, or only a day. */
export type Seen = { id: Id; expireTime?: number | string };

/** At most this many people are named: staff open the service for whole classes. */
const NAMED = 3;

/** Says until when people already have the live video. Leaves out those for whom that is no news. */
export function watcherWarning(people: readonly Watcher[], seen: readonly Seen[] = []) {
  const seenEnds = ({ id }: Watcher) =>
    seen.filter((one) => String(one.id) === String(id)).map(({ expireTime }) => expireTime);
  const open = people.filter((one) => isNewToUser(one.expireTime, seenEnds(one)));
  // A set: parents with several children in a class are in the list several times.
  const texts = new Set(open.map(({ name, expireTime }) => `${name}至${dayOf(expireTime)}`));
  if (texts.size === 0) return undefined;
  const lines = ['视频服务已开通：', ...[...texts].slice(0, NAMED)];
  return [...lines, ...(texts.size > NAMED ? [`等${texts.size}人`] : [])].join('\n');
}

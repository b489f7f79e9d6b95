import type { BabyOnlineParent } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { dayOf } from '#/utils/dates';
import { isNews } from './isNews';

/** Somebody who may have the live video: a parent or a child. */
export type Watcher = Pick<BabyOnlineParent, 'id' | 'name' | 'expireTime'>;

/** Somebody as a page has shown them, with the time or the day alone. */
export type Seen = { id: Id; expireTime?: number | string };

/** So many are named: staff open it for whole classes. */
const NAMED = 3;

/** Says until when people have the live video already; nothing of those of whom that is no news. */
export function watcherNews(people: readonly Watcher[], seen: readonly Seen[] = []) {
  const seenEnds = ({ id }: Watcher) =>
    seen.filter((one) => String(one.id) === String(id)).map(({ expireTime }) => expireTime);
  const open = people.filter((one) => isNews(one.expireTime, seenEnds(one)));
  // A parent may have several children in a class.
  const texts = new Set(open.map(({ name, expireTime }) => `${name}至${dayOf(expireTime)}`));
  if (texts.size === 0) return undefined;
  const lines = ['视频服务已开通：', ...[...texts].slice(0, NAMED)];
  return [...lines, ...(texts.size > NAMED ? [`等${texts.size}人`] : [])].join('\n');
}

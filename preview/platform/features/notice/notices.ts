import { userIdOf, userKeyOf } from '../../core/account.ts';
import { counter } from '../../core/counter.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, type Call, isReviewer } from '../../core/router.ts';
import { perWorld } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { addresseesOf, reactionTo } from './addressees.ts';
import type { Notice } from './records.ts';
import { makeNotices } from './seeds.ts';

export const notices = perWorld((world) => ({ list: makeNotices(world), nextId: counter(101) }));

export const isPublisher = ({ user }: Asker, { createUserId }: Notice) =>
  user.app === 'teacher' && userIdOf(user) === createUserId;

/** Records that the user has read a notice, or has signed it as well. */
export function saveReaction({ world, user }: Asker, { reactions }: Notice, signUrl?: string) {
  const readTime = world.now().unix();
  const before = reactions.get(userKeyOf(user)) ?? { signUrl: '', signTime: 0 };
  reactions.set(userKeyOf(user), { ...before, ...(signUrl && { signUrl, signTime: readTime }), readTime });
}

/** Reviewers see all notices, staff those for them and for their classes, families those for them. */
export function maySee(asker: Asker, notice: Notice) {
  if (isPublisher(asker, notice) || isReviewer(asker)) return true;
  if (notice.status !== 1) return false;
  const { world, user } = asker;
  const ownClassIds = (user.app === 'teacher' && school(world).staff.get(userIdOf(user))?.classIds) || [];
  return addresseesOf(world, notice).some(
    ({ people, classId }) => people.includes(userKeyOf(user)) || ownClassIds.includes(classId),
  );
}

/** Returns the notice of that id; refuses a user who may not see it. */
export function findNotice(asker: Asker, id: number | string): Notice {
  const found = notices(asker.world).list.find(({ noticeId }) => noticeId === Number(id));
  if (!found) return refuse(404, '该通知不存在或已删除');
  return maySee(asker, found) ? found : refuse(403, '该通知没有对您开放');
}

/** A notice's state for the user, as both lists and the detail page show it. */
export function stateOf({ world, user }: Asker, notice: Notice) {
  const people = addresseesOf(world, notice);
  const reactions = people.map((one) => reactionTo(notice, one));
  const readNum = reactions.filter(({ readTime }) => readTime > 0).length;
  const signNum = reactions.filter(({ signUrl }) => signUrl).length;
  const isScope = people.some((one) => one.people.includes(userKeyOf(user)));
  const { noticeId, type, title, cover, isSign, createTime, updateTime, status } = notice;
  return {
    ...{ noticeId, type, title, cover, isSign, createTime, updateTime, status, readNum, signNum },
    isTop: isPinned({ world }, notice) ? 1 : 0,
    isScope: isScope ? 1 : 0,
    totalNum: people.length,
    sender: notice.publishUserType === 2 ? school(world).name : notice.publisher,
    own: notice.reactions.get(userKeyOf(user)) ?? { readTime: 0, signUrl: '', signTime: 0 },
  };
}

export const isPinned = ({ world }: Pick<Call, 'world'>, { isTop, topEndtime }: Notice) =>
  isTop === 1 && topEndtime > world.now().unix();

import dayjs from 'dayjs';
import { userIdOf } from '../accounts.ts';
import { school } from '../contact/school.ts';
import { counter } from '../random.ts';
import { type Call, refuse } from '../router.ts';
import { perWorld } from '../world.ts';
import { addresseesOf, reactionTo } from './addressees.ts';
import { makeNotices } from './seeds.ts';

export type Notice = {
  noticeId: number;
  type: 1 | 2;
  title: string;
  cover: string;
  content: string;
  isTop: 0 | 1;
  topEndtime: number;
  isSign: 0 | 1;
  templateId: number;
  musicId: number;
  backgroundId: number;
  /** 1 classes, 2 students, 3 staff, 4 the whole school. */
  scopeType: 1 | 2 | 3 | 4;
  scope: number[];
  createUserId: number;
  publisher: string;
  /** The sender shown: 1 the publisher, 2 the school. */
  publishUserType: 1 | 2;
  createTime: number;
  updateTime: number;
  /** 1 published, 2 awaiting review, 3 rejected. */
  status: 1 | 2 | 3;
  /** What parents and staff did with it, by their ids. */
  reactions: Map<number, Reaction>;
};

export type Reaction = { readTime: number; signUrl: string; signTime: number };

/** Writes down that somebody has read a notice, or signed it as well. */
export function react({ reactions }: Notice, userId: number, signature?: Omit<Reaction, 'readTime'>) {
  const before = reactions.get(userId) ?? { signUrl: '', signTime: 0 };
  reactions.set(userId, { ...before, ...signature, readTime: dayjs().unix() });
}

/** Oldest first. */
export const notices = perWorld((world) => {
  const nextId = counter(1);
  return { list: makeNotices(world, nextId), nextId };
});

type Asker = Pick<Call, 'world' | 'user'>;

export const isReviewer = ({ user }: Asker) => user.permissions.includes('notice_examine');
export const isPublisher = ({ user }: Asker, { createUserId }: Notice) =>
  user.app === 'teacher' && userIdOf(user) === createUserId;

/** Families see what is for them, staff also what is for their classes, reviewers everything. */
export function maySee(asker: Asker, notice: Notice) {
  if (isPublisher(asker, notice) || isReviewer(asker)) return true;
  if (notice.status !== 1) return false;
  const userId = userIdOf(asker.user);
  const taught = (asker.user.app === 'teacher' && school(asker.world).staff.get(userId)?.classIds) || [];
  return addresseesOf(asker.world, notice).some(
    ({ people, classId }) => people.includes(userId) || taught.includes(classId),
  );
}

/** The notice of that id, if the one who asks may see it. */
export function findNotice(asker: Asker, id: number | string): Notice {
  const found = notices(asker.world).list.find(({ noticeId }) => noticeId === Number(id));
  if (!found) return refuse(404, '该通知不存在或已删除');
  return maySee(asker, found) ? found : refuse(403, '该通知没有对您开放');
}

/** How a notice stands, as lists and its detail tell the one who asks. */
export function standingOf({ world, user }: Asker, notice: Notice) {
  const people = addresseesOf(world, notice);
  const reactions = people.map((one) => reactionTo(notice, one));
  const readNum = reactions.filter(({ readTime }) => readTime > 0).length;
  const signNum = reactions.filter(({ signUrl }) => signUrl).length;
  const isScope = people.some((one) => one.people.includes(userIdOf(user)));
  const { noticeId, type, title, cover, isSign, createTime, updateTime, status } = notice;
  return {
    ...{ noticeId, type, title, cover, isSign, createTime, updateTime, status, readNum, signNum },
    isTop: isPinned(notice) ? 1 : 0,
    isScope: isScope ? 1 : 0,
    totalNum: people.length,
    sender: notice.publishUserType === 2 ? school(world).name : notice.publisher,
    own: notice.reactions.get(userIdOf(user)) ?? { readTime: 0, signUrl: '', signTime: 0 },
  };
}

export const isPinned = ({ isTop, topEndtime }: Notice) => isTop === 1 && topEndtime > dayjs().unix();

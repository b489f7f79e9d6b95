/*
 * Answers two requests about one notice: counts for the staff and each class, and the names in one
 * such group. Both start from countedPeople, which joins each addressee with their reaction, and
 * both use groupByReaction to split the result by reading and by signing.
 */
import { userKeyOf } from '../../core/account.ts';
import { id, oneOf, read } from '../../core/fields.ts';
import { type Call, checkPermission, route } from '../../core/router.ts';
import { allClasses } from '../../school/school.ts';
import { type Addressee, addresseesOf, reactionTo } from './addressees.ts';
import { findNotice, isPublisher } from './notices.ts';
import type { Reaction } from './records.ts';

/** Who has read and signed a notice, in groups: the staff, and each class. */
export const statisticRoutes = [
  route('get', '/v1/interaction/notices/statistic', (call) => {
    const people = countedPeople(call);
    const isStaff = ({ classId }: Counted) => classId === 0;
    // Only classes with an addressee are listed, yet each reaction group names them all, with 0
    // where nobody fits.
    const classes = allClasses(call.world).filter(({ id }) => people.some(({ classId }) => classId === id));
    const groups = groupByReaction(people, (found) => ({
      num: found.length,
      ...(people.some(isStaff) && { staff: { num: found.filter(isStaff).length } }),
      class: classes.map(({ id, name }) => ({
        classId: id,
        className: name,
        num: found.filter(({ classId }) => classId === id).length,
      })),
    }));
    return { totalNum: people.length, readNum: groups.read.num, signNum: groups.sign.num, ...groups };
  }),

  route('get', '/v1/interaction/notices/statistic/user', (call) => {
    const { type, classId } = read(call.query, { type: oneOf('分组', [1, 2]), classId: id('班级') });
    // Type 1 asks for the staff, who carry class 0, and ignores the classId sent along.
    const group = countedPeople(call).filter((one) => one.classId === (type === 1 ? 0 : classId));
    return groupByReaction(group, (found) => ({
      num: found.length,
      list: found.map(({ name, avatar, readTime, signUrl }) => ({ avatar, userName: name, time: readTime, signUrl })),
    }));
  }),
];

type Counted = Addressee & Reaction;

/** The addressees with their reactions. Families only see their own children. */
function countedPeople(call: Pick<Call, 'world' | 'user' | 'query'>): Counted[] {
  const notice = findNotice(call, read(call.query, { noticeId: id('通知') }).noticeId);
  const isStaff = call.user.app === 'teacher';
  // The publisher may see the figures of their own notice without the permission; other staff need
  // it.
  if (isStaff && !isPublisher(call, notice)) checkPermission(call, 'notice_statistics', '查看统计');
  return addresseesOf(call.world, notice)
    .filter(({ people }) => isStaff || people.includes(userKeyOf(call.user)))
    .map((one) => ({ ...one, ...reactionTo(notice, one) }));
}

/**
 * Everyone is counted twice, once by reading and once by signing: of 20 people with 15 readers and
 * 10 signatures, unread is 5, read 15, unsign 10 and sign 10.
 */
const groupByReaction = <Part>(people: Counted[], describeGroup: (found: Counted[]) => Part) => ({
  unread: describeGroup(people.filter(({ readTime }) => !readTime)),
  read: describeGroup(people.filter(({ readTime }) => readTime)),
  unsign: describeGroup(people.filter(({ signUrl }) => !signUrl)),
  sign: describeGroup(people.filter(({ signUrl }) => signUrl)),
});

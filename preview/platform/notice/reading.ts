import dayjs from 'dayjs';
import { userIdOf } from '../accounts.ts';
import { allClasses } from '../contact/school.ts';
import { id, list, oneOf, optional, read, text } from '../fields.ts';
import { pageOf } from '../paging.ts';
import { type Call, refuse, route, staffRoute } from '../router.ts';
import { type Addressee, addresseesOf, reactionTo } from './addressees.ts';
import { backgroundsOf } from './library.ts';
import { songOf } from './music.ts';
import { findNotice, isPinned, isPublisher, isReviewer, maySee, type Notice, notices, standingOf } from './notices.ts';

type Asker = Pick<Call, 'world' | 'user' | 'query'>;

export const readingRoutes = [
  route('get', '/v1/interaction/notices', (call) => {
    const { keyword } = read(call.query, { keyword: optional(text('关键词'), '') });
    const isFound = ({ title, content }: Notice) => title.includes(keyword) || content.includes(keyword);
    return page(call, (notice) => notice.status === 1 && isFound(notice) && maySee(call, notice));
  }),
  staffRoute('get', '/v1/interaction/notices/mine', (call) => page(call, (notice) => isPublisher(call, notice))),
  staffRoute('get', '/v1/interaction/notices/pending', (call) =>
    isReviewer(call) ? page(call, ({ status }) => status === 2) : refuse(403, '没有审核通知的权限'),
  ),

  route('get', '/v1/interaction/notices/:id', (call) => {
    const notice = findNotice(call, call.params.id);
    const { sender, own, totalNum, readNum, signNum, ...standing } = standingOf(call, notice);
    const { content, scopeType, scope, createUserId, topEndtime, templateId, musicId } = notice;
    const { bgColor = '', headerPic = '', bottomPic = '' } = backgroundsOf(call.world)[notice.backgroundId - 1] ?? {};
    return {
      data: {
        ...standing,
        ...{ content, scopeType, scope, createUserId, topEndtime, templateId, musicId, totalNum, readNum, signNum },
        backgroundId: notice.backgroundId,
        publishUserType: notice.publishUserType,
        unreadNum: totalNum - readNum,
        unsignNum: totalNum - signNum,
        createUser: sender,
        background: { bgColor, head: headerPic, bottom: bottomPic },
        musicUrl: songOf(call.world, musicId)?.musicUrl ?? '',
        signUrl: own.signUrl,
        signTime: own.signTime,
        signUser: call.user.userInfo.parentName || call.user.userInfo.teacherName,
      },
    };
  }),

  route('patch', '/v1/interaction/notices/:id/read', (call) => {
    const notice = findNotice(call, call.params.id);
    react(call, notice, {});
  }),

  route('patch', '/v1/interaction/notices/:id/sign', (call) => {
    const notice = findNotice(call, call.params.id);
    const { signUrl } = read(call.body, { signUrl: text('签名') });
    if (notice.status !== 1 || !notice.isSign) refuse(400, '该通知不需要签字');
    if (!standingOf(call, notice).isScope) refuse(403, '只有通知对象可以签字');
    react(call, notice, { signUrl, signTime: dayjs().unix() });
  }),

  route('get', '/v1/interaction/notices/statistic', (call) => {
    const people = countedPeople(call);
    const isStaff = ({ classId }: Counted) => classId === 0;
    const classes = allClasses(call.world).filter(({ id }) => people.some(({ classId }) => classId === id));
    const sorted = sort(people, (found) => ({
      num: found.length,
      ...(people.some(isStaff) && { staff: { num: found.filter(isStaff).length } }),
      class: classes.map(({ id, name }) => ({
        classId: id,
        className: name,
        num: found.filter(({ classId }) => classId === id).length,
      })),
    }));
    return { totalNum: people.length, readNum: sorted.read.num, signNum: sorted.sign.num, ...sorted };
  }),

  route('get', '/v1/interaction/notices/statistic/user', (call) => {
    const { type, classId } = read(call.query, { type: oneOf('分组', [1, 2]), classId: id('班级') });
    const group = countedPeople(call).filter((one) => one.classId === (type === 1 ? 0 : classId));
    return sort(group, (found) => ({
      num: found.length,
      list: found.map(({ name, avatar, readTime, signUrl }) => ({ avatar, userName: name, time: readTime, signUrl })),
    }));
  }),
];

/** Ten rows of the notices that are wanted, of the classes that the query names: pinned ones first, then the newest. */
function page(call: Asker, isWanted: (notice: Notice) => boolean) {
  const { classIds } = read(call.query, { classIds: optional(list('班级', id('班级'))) });
  const concerns = (notice: Notice) =>
    !classIds || addresseesOf(call.world, notice).some(({ classId }) => classIds.includes(classId));
  const found = notices(call.world)
    .list.filter((notice) => isWanted(notice) && concerns(notice))
    .sort((a, b) => Number(isPinned(b)) - Number(isPinned(a)) || b.createTime - a.createTime);
  const rows = pageOf(found, call.query, 10).list.map((notice) => {
    const { sender, own, totalNum, ...standing } = standingOf(call, notice);
    return { ...standing, publishNum: totalNum, createName: sender, readTime: own.readTime, signUrl: own.signUrl };
  });
  return { data: rows };
}

/** Whoever signs has read it, too. */
function react({ user }: Asker, { reactions }: Notice, signature: { signUrl?: string; signTime?: number }) {
  const before = reactions.get(userIdOf(user)) ?? { signUrl: '', signTime: 0 };
  reactions.set(userIdOf(user), { ...before, readTime: dayjs().unix(), ...signature });
}

type Counted = Addressee & ReturnType<typeof reactionTo>;

/** The addressees with what they did. Families see their own children alone. */
function countedPeople(call: Asker): Counted[] {
  const notice = findNotice(call, read(call.query, { noticeId: id('通知') }).noticeId);
  const isStaff = call.user.app === 'teacher';
  if (isStaff && !isPublisher(call, notice) && !call.user.permissions.includes('notice_statistics')) {
    refuse(403, '没有查看统计的权限');
  }
  return addresseesOf(call.world, notice)
    .filter(({ people }) => isStaff || people.includes(userIdOf(call.user)))
    .map((one) => ({ ...one, ...reactionTo(notice, one) }));
}

const sort = <Part>(people: Counted[], show: (found: Counted[]) => Part) => ({
  unread: show(people.filter(({ readTime }) => !readTime)),
  read: show(people.filter(({ readTime }) => readTime)),
  unsign: show(people.filter(({ signUrl }) => !signUrl)),
  sign: show(people.filter(({ signUrl }) => signUrl)),
});

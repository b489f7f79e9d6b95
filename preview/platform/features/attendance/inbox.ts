import { userIdOf, userKeyOf } from '../../core/account.ts';
import { id, list, month, oneOf, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { type Call, parentRoute, route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { findApplication, isCopiedTo, isLeave, statusOf } from './applications.ts';
import { attendance } from './attendance.ts';
import { childAsPerson, colleagueAsPerson, role, userAsPerson } from './people.ts';
import type { FillCard, Leave, Person } from './records.ts';
import { dueTimeOf } from './shifts.ts';

/** The leaves and fill-cards that concern someone. */
export const inboxRoutes = [
  staffRoute('post', '/v1/affairs/attendance/correction/approvalList', (call) => {
    const found = inboxOf(call);
    return { data: pageOf(found, call.body, 10).list.map((entry) => row(call, entry)) };
  }),

  staffRoute('post', '/v1/affairs/attendance/correction/backlogNum', (call) => ({
    data: { backLogNum: inboxOf(call).length },
  })),

  route('get', '/v1/affairs/attendance/correction/countBackLogNum', ({ world, user }) => {
    const waiting = entriesOf(world).filter(({ application }) => isWaitingFor(application, userIdOf(user)));
    return { data: { backLogNum: user.app === 'teacher' ? waiting.length : 0 } };
  }),

  /** The family's applications for the child. */
  parentRoute('get', '/v1/affairs/attendance/correction/myApply', (call) => {
    const child = userAsPerson(call);
    const found = entriesOf(call.world, read(call.query, filter)).filter(
      ({ person }) => person.role === 2 && person.id === child.id,
    );
    return { data: pageOf(found, call.query, 10).list.map((entry) => row(call, entry)) };
  }),

  staffRoute('get', '/v1/affairs/attendance/correction/copyMeRead', (call) => {
    const { leaves, fillCards } = attendance(call.world);
    const { copyId } = read(call.query, { copyId: id('抄送') });
    findApplication<Leave | FillCard>(call, [...leaves, ...fillCards], copyId).readBy.add(userIdOf(call.user));
  }),
];

const filter = {
  applyDate: optional(month('月份'), ''),
  /** 1 leaves, 2 fill-cards, 0 both. */
  approvalType: optional(oneOf('申请类型', [0, 1, 2]), 0),
};

type Entry = { application: Leave | FillCard; person: Person };

const kindOf = (application: Leave | FillCard) => (isLeave(application) ? 1 : 2);

/** All applications of people who are still at the school, newest first. */
function entriesOf(world: World, { applyDate = '', approvalType = 0 } = {}): Entry[] {
  const { leaves, fillCards } = attendance(world);
  return [...leaves, ...fillCards]
    .filter((one) => one.createTime.startsWith(applyDate) && (!approvalType || kindOf(one) === approvalType))
    .sort((a, b) => b.createTime.localeCompare(a.createTime) || b.id - a.id)
    .flatMap((application) => {
      const person = personOfApplication(world, application);
      return person ? { application, person } : [];
    });
}

function personOfApplication(world: World, { role, userId }: Leave | FillCard) {
  const { students, staff } = school(world);
  const student = role === 2 && students.get(userId);
  if (student) return childAsPerson(world, student);
  const member = role === 1 && staff.get(userId);
  return member ? colleagueAsPerson(world, member) : undefined;
}

const isWaitingFor = ({ auditId, state }: Leave | FillCard, userId: number) =>
  auditId === userId && state === 'pending';

function inboxOf({ world, user, body }: Call): Entry[] {
  const filters = read(body, {
    ...filter,
    navType: oneOf('申请列表', [1, 2, 3, 4]),
    roleType: role,
    keyword: optional(text('姓名'), ''),
    applyClass: optional(list('班级', id('班级'))),
    userIds: optional(list('老师', id('老师'))),
  });
  const userId = userIdOf(user);
  const isInList = {
    1: (one: Leave | FillCard) => isWaitingFor(one, userId),
    2: ({ auditId, auditTime }: Leave | FillCard) => auditId === userId && auditTime !== '',
    3: ({ applicant }: Leave | FillCard) => applicant === userKeyOf(user),
    4: (one: Leave | FillCard) => isCopiedTo(world, one, userId),
  }[filters.navType];
  return entriesOf(world, filters).filter(
    ({ application, person }) =>
      person.role === filters.roleType &&
      isInList(application) &&
      person.name.includes(filters.keyword) &&
      isAmong(filters.applyClass, person.classId) &&
      isAmong(filters.userIds, person.id),
  );
}

/** An empty choice means all. */
const isAmong = (chosen: number[] = [], id: number) => chosen.length === 0 || chosen.includes(id);

function row({ world, user }: Call, { application, person }: Entry) {
  const userId = userIdOf(user);
  const isCopy = user.app === 'teacher' && isCopiedTo(world, application, userId);
  return {
    id: application.id,
    copyId: isCopy ? application.id : 0,
    isRead: isCopy && !application.readBy.has(userId) ? 0 : 1,
    listType: kindOf(application),
    status: statusOf(application),
    studentAvatar: person.avatar,
    applyName: person.name,
    applyGradeName: person.gradeName,
    applyClassName: person.className,
    createTime: application.createTime,
    reason: application.reason,
    ...(isLeave(application)
      ? { leaveType: application.type, startTime: application.startTime, endTime: application.endTime }
      : { applyDate: application.signDate, applyTime: dueTimeOf(application) }),
  };
}

import { date, id, list, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { route, staffRoute } from '../../core/router.ts';
import { type Result, readAttendance } from './attendance.ts';
import { peopleOf, personOf, role } from './people.ts';
import type { Person } from './records.ts';

const personAndDay = { date: date('日期'), userId: id('人员'), userRole: role };

/** The punches of a day, and one person's day. */
export const recordRoutes = [
  staffRoute('post', '/v1/affairs/attendance/record/flow', (call) => {
    const {
      roleType,
      date: day,
      ...search
    } = read(call.body, {
      roleType: role,
      date: date('日期'),
      keyword: optional(text('姓名')),
      classIds: optional(list('班级', id('班级'))),
      userIds: optional(list('人员', id('人员'))),
    });
    const { dayOf } = readAttendance(call.world);
    const rows = peopleOf(call, roleType, search).flatMap((person) =>
      dayOf(person, day).results.flatMap((result) => (result.punch ? recordRow(person, result) : [])),
    );
    rows.sort((a, b) => (a.signTime < b.signTime ? 1 : a.signTime > b.signTime ? -1 : 0));
    return { data: pageOf(rows, call.body).list };
  }),

  route('get', '/v1/affairs/attendance/record/myCheckin', (call) => {
    const { date, userId, userRole } = read(call.query, personAndDay);
    const person = personOf(call, userRole, userId);
    const { results, leaves } = readAttendance(call.world).dayOf(person, date);
    return {
      data: {
        classes: results.map((result) => recordRow(person, result)),
        leave: leaves.map(({ type, startTime, endTime }) => ({ leaveType: type, startTime, endTime })),
      },
    };
  }),

  route('get', '/v1/affairs/attendance/record/workTime', (call) => {
    const { date, userId, userRole } = read(call.query, personAndDay);
    const { results } = readAttendance(call.world).dayOf(personOf(call, userRole, userId), date);
    return { data: results.map(({ slot }) => slot.time) };
  }),
];

const recordRow = (person: Person, { recordId, slot, punch, leave, status, isRequested }: Result) => ({
  recordId,
  userId: person.id,
  name: person.name,
  avatar: person.avatar,
  gradeName: person.gradeName,
  className: person.className,
  accessSign: slot.isEnd ? 0 : 1,
  workTime: slot.time,
  timeSlotNum: slot.timeSlotNum,
  status,
  isLeave: leave ? 1 : 0,
  applyStatus: isRequested ? 1 : 0,
  signTime: punch?.time ?? '',
  attendanceType: punch?.source ?? -1,
  machineType: punch?.machine ?? '',
  temperature: punch?.temperature ?? '',
  isDisinfect: punch?.temperature !== undefined,
  signCapture: punch?.photo ? [punch.photo] : [],
});

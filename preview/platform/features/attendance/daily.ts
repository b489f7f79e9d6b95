import { date, id, list, number, optional, read, text } from '../../core/fields.ts';
import { type Call, staffRoute } from '../../core/router.ts';
import { type Result, readAttendance } from './attendance.ts';
import { peopleOf } from './people.ts';
import type { Person, Role, Slot } from './records.ts';
import { slotsOf } from './shifts.ts';

/** The slots of a day with everyone who is expected. */
export const dailyRoutes = [
  staffRoute('post', '/v1/affairs/attendance/checkin/studentList', (call) => slotsOfDay(call, 2)),
  staffRoute('post', '/v1/affairs/attendance/checkin/teacherList', (call) => slotsOfDay(call, 1)),
];

function slotsOfDay(call: Call, role: Role) {
  const { date, status, ...search } = read(call.body, searchOfDay);
  const { dayOf } = readAttendance(call.world);
  const people = peopleOf(call, role, search).map((person) => ({ person, results: dayOf(person, date).results }));
  const expected = people.filter(({ results }) => results.length > 0);
  if (expected.length === 0) return { data: [] };
  const { isEnd, isListed } = states[status] ?? {};
  return {
    data: slotsOf(role).flatMap((slot, index) => {
      if (isEnd !== undefined && isEnd !== slot.isEnd) return [];
      const all = expected.map(({ person, results }) => ({ person, result: results[index] as Result }));
      return slotRow(slot, all, isListed);
    }),
  };
}

const searchOfDay = {
  date: date('日期'),
  keyword: optional(text('姓名')),
  classIds: optional(list('班级', id('班级'))),
  status: optional(number('考勤状态'), 0),
};

const hasPunched = ({ punch }: Result) => punch !== undefined;
const hasNotPunched = ({ punch }: Result) => punch === undefined;
const isException = ({ status }: Result) => status === 2 || status === 3;

/** Values of the filter `status`: 1 signed in, 2 not signed in, 3 late; 4 signed out, 5 not signed out, 6 left early. */
const states: Record<number, { isEnd: boolean; isListed: (result: Result) => boolean }> = {
  1: { isEnd: false, isListed: hasPunched },
  2: { isEnd: false, isListed: hasNotPunched },
  3: { isEnd: false, isListed: isException },
  4: { isEnd: true, isListed: hasPunched },
  5: { isEnd: true, isListed: hasNotPunched },
  6: { isEnd: true, isListed: isException },
};

type PersonResult = { person: Person; result: Result };

const slotRow = (slot: Slot, all: PersonResult[], isListed: (result: Result) => boolean = () => true) => ({
  signTime: slot.time,
  isInOut: slot.isEnd ? 1 : 0,
  timeSlotNum: slot.timeSlotNum,
  startTime: `${slot.opens}:00`,
  endTime: `${slot.closes}:00`,
  checkedNum: all.filter(({ result }) => hasPunched(result)).length,
  needCheckNum: all.length,
  exceptionNum: all.filter(({ result }) => isException(result)).length,
  userList: all.filter(({ result }) => isListed(result)).map(personRow),
});

const personRow = ({ person, result: { recordId, punch, leave, status } }: PersonResult) => ({
  userId: person.id,
  name: person.name,
  avatar: person.avatar,
  className: person.className,
  status,
  sourceType: punch?.source ?? -1,
  machineType: punch?.machine ?? '',
  attendTime: punch?.time ?? '',
  recordId,
  isLeave: leave ? 1 : 0,
  leaveId: leave?.id ?? 0,
});

/*
 * Answers requests for attendance statistics, by group or by person. Group counts come from
 * `counterFor`, which binds the requested day or month once and returns a function that counts a
 * list of people; `classRows` applies it to each class on the page, or to all staff at once. Lists
 * of persons go through `personRows`, which counts the days of one month for each. In both cases
 * `peopleOf` first settles who is included.
 */
import { date, id, month, oneOf, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { type Call, staffRoute } from '../../core/router.ts';
import { readAttendance } from './attendance.ts';
import { asClassCounts, countDays, countPeople } from './counts.ts';
import { peopleOf, role, visibleClasses } from './people.ts';
import type { Person } from './records.ts';

export const statisticRoutes = [
  staffRoute('get', '/v1/affairs/attendance/statistic/allStudentStat', (call) => {
    const { isDay } = read(call.query, { isDay: oneOf('统计方式', [0, 1]) });
    return { data: counterFor(call, isDay === 1)(peopleOf(call, 2)) };
  }),

  staffRoute('get', '/v1/affairs/attendance/statistic/peopleDay', (call) => classRows(call, true)),
  staffRoute('get', '/v1/affairs/attendance/statistic/peopleMonth', (call) => classRows(call, false)),

  staffRoute('get', '/v1/affairs/attendance/statistic/classStudentMonth', (call) => {
    // Renamed because a local `month` would hide the imported function that this same statement
    // calls, and the call would then throw.
    const {
      month: requested,
      classId,
      keyword,
    } = read(call.query, {
      month: month('月份'),
      classId: optional(id('班级')),
      keyword: optional(text('姓名')),
    });
    return personRows(call, peopleOf(call, 2, { keyword, classIds: classId ? [classId] : [] }), requested);
  }),

  staffRoute('get', '/v1/affairs/attendance/statistic/staffStat', (call) => {
    const { date, keyword } = read(call.query, { date: month('月份'), keyword: optional(text('姓名')) });
    return personRows(call, peopleOf(call, 1, { keyword }), date);
  }),
];

/** Returns a function that counts people for the day or month in the query. */
function counterFor({ world, query }: Call, isDay: boolean) {
  const { dayOf, monthOf } = readAttendance(world);
  const { date: requested } = read(query, { date: isDay ? date('日期') : month('月份') });
  const daysOf = isDay ? (person: Person) => [dayOf(person, requested)] : monthOf(requested);
  // The iterator's `flatMap` is lazy: a person's days are made only when `countPeople` reaches
  // them, and the sequence can be read only once.
  return (people: Person[]) => countPeople(people.values().flatMap(daysOf));
}

/** One row for each class of children, or one row for all staff. */
function classRows(call: Call, isDay: boolean) {
  const { statisRole } = read(call.query, { statisRole: role });
  const count = counterFor(call, isDay);
  const people = peopleOf(call, statisRole);
  if (statisRole === 1) return { data: [asClassCounts(count(people))] };
  // Paging the classes before counting limits the work to those on this page. A class without
  // children still gets its row.
  const rows = pageOf(visibleClasses(call), call.query, 10).list.map(({ id, name, grade }) => ({
    classId: id,
    title: name,
    gradeId: grade.id,
    gradeName: grade.name,
    ...asClassCounts(count(people.filter(({ classId }) => classId === id))),
  }));
  return { data: rows };
}

function personRows({ world }: Call, people: Person[], month: string) {
  const daysOf = readAttendance(world).monthOf(month);
  return {
    data: people.map((person) => ({
      id: person.id,
      name: person.name,
      avatar: person.avatar,
      count: countDays(daysOf(person)),
    })),
  };
}

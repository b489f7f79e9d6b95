/*
 * Answers the rankings of children, classes and teachers by the red flowers of a week or a month.
 * A route turns its query into a period and passes a list with a counting function to `ranked`,
 * which scores, sorts and numbers it. A child's score is what its parents earned, a class adds up
 * its children, and `earned` decides whether stored earnings or a seeded number count.
 */
import type { PersonKey } from '../../core/account.ts';
import { moment, mondayOf } from '../../core/calendar.ts';
import { id, month, oneOf, read } from '../../core/fields.ts';
import { randomFrom } from '../../core/random.ts';
import { route } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { parentKeys } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { allClasses, enrolled, school, studentsOf, userOf } from '../../school/school.ts';
import { earnedBy, sum } from './earnings.ts';

export const rankRoutes = [
  route('get', '/app/v1/point/ranks-week', ({ world, user, query }) => {
    const { week } = read(query, { week: oneOf('周', [0, -1]) });
    const monday = mondayOf(world.now().add(week, 'week'));
    const period = { from: monday.unix(), to: monday.add(1, 'week').unix() };
    const rows = ranked(enrolled(world), (student) => flowersOf(world, student, period));
    // The score of the tenth place, or 0 with fewer than ten rows. If it is 40, a child with 33
    // gets a diffScore of 7, and the first ten get 0.
    const last = rows[9]?.totalScore ?? 0;
    return rows
      .map(({ id, ...row }) => ({
        ...row,
        diffScore: Math.max(0, last - row.totalScore),
        isSelf: String(id) === user.userInfo.studentId ? 1 : 0,
      }))
      .filter(({ rank, isSelf }) => rank <= 10 || isSelf);
  }),

  route('get', '/app/v1/point/ranks-student', ({ world, query }) => {
    const filters = read(query, { month: month('月份'), classId: id('班级') });
    return ranked(studentsOf(world, filters.classId), (student) => flowersOf(world, student, monthOf(filters.month)));
  }),

  route('get', '/app/v1/point/ranks-class', ({ world, query }) => {
    const period = monthOf(read(query, { month: month('月份') }).month);
    const total = ({ id }: { id: number }) =>
      studentsOf(world, id).reduce((all, student) => all + flowersOf(world, student, period), 0);
    return ranked(allClasses(world), total).map(({ name, ...row }) => ({ ...row, className: name }));
  }),

  route('get', '/app/v1/point/ranks-teacher', ({ world, query }) => {
    const period = monthOf(read(query, { month: month('月份') }).month);
    return ranked([...school(world).staff.values()], ({ id }) => earned(world, [`staff ${id}`], period));
  }),
];

/**
 * Unix seconds; `from` belongs to the period and `to` does not, so neighbouring periods never
 * count an earning twice.
 */
type Period = { from: number; to: number };

function monthOf(text: string): Period {
  const first = moment(`${text}-01`);
  return { from: first.unix(), to: first.add(1, 'month').unix() };
}

const flowersOf = (world: World, { family }: Student, period: Period) => earned(world, parentKeys(family), period);

/** The flowers that people earned in a period. Those without an account have a random number that grows daily. */
function earned(world: World, people: PersonKey[], { from, to }: Period) {
  // One person with an account is enough to count the stored earnings of the whole group.
  if (world.scene === 'empty' || people.some((one) => userOf(world, one)?.account)) {
    return sum(earnedBy(world, people).filter(({ time }) => time >= from && time < to));
  }
  // The part of the period that has passed, in days; a period in the future gives 0 and so no
  // flowers.
  const days = Math.max(0, Math.min(to, world.now().unix()) - from) / 86_400;
  // The start of the period is part of the seed, so a person's numbers differ between periods.
  const random = randomFrom('point', people[0] ?? '', from);
  // After 3 days, draws of 4 and 25 give 4 + round(7.5) = 12.
  return days > 0 ? random.below(12) + Math.round((days * random.below(60)) / 10) : 0;
}

/**
 * Equal scores still get different ranks, in the order of the list, because the sort is stable.
 */
function ranked<T extends { id: number; name: string; avatar?: string }>(list: T[], flowers: (one: T) => number) {
  return list
    .map((one) => ({ id: one.id, name: one.name, avatar: one.avatar ?? '', totalScore: flowers(one) }))
    .sort((a, b) => b.totalScore - a.totalScore)
    .map((row, index) => ({ rank: index + 1, ...row }));
}

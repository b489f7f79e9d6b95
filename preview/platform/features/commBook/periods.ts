import { date, id, number, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { parentRoute, route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { chosenChild } from '../../school/family.ts';
import { ownClasses } from '../../school/ownClasses.ts';
import { childrenOf, contactBook, findPeriod, findTerm, periodsOf, reviewsOf, terms } from './commBook.ts';
import type { Period } from './records.ts';

export const periodRoutes = [
  route('get', '/app/v1/commBook/terms', ({ world }) =>
    terms(world).map(({ year, type, name, isRunning, startDate, endDate }) => ({
      ...{ year, type, term_name: name, is_current: Number(isRunning), start_date: startDate, end_date: endDate },
    })),
  ),

  staffRoute('get', '/app/v1/commBook/class-statistics', (call) => {
    const { id: semesterId } = findTerm(call.world, read(call.query, termFields));
    return ownClasses(call).map(({ id: class_id, name: class_name }) => {
      const { total, finished } = progress(call.world, periodsOf(call.world, class_id, semesterId));
      return {
        ...{ class_id, class_name, total_numb: total, finish_numb: finished },
        finish_percent: total && finished / total,
      };
    });
  }),

  staffRoute('get', '/app/v1/commBook/periods-statistics', (call) => {
    const { world, query } = call;
    const { classId, ...term } = read(query, { ...termFields, classId: id('班级') });
    checkClass(call, classId);
    const periods = periodsOf(world, classId, findTerm(world, term).id);
    const { total, finished } = progress(world, periods);
    return {
      ...{ total_numb: total, finish_numb: finished },
      list: periods.map((period) => {
        const { children, sent, answered } = counts(world, period);
        return {
          ...{ period_id: period.id, name: period.name },
          ...{ sch_finish_numb: sent, sch_total_numb: children },
          ...{ home_finish_numb: answered, home_total_numb: children },
        };
      }),
    };
  }),

  staffRoute('get', '/app/v1/commBook/periods-last', (call) => {
    const { classId } = read(call.query, { classId: id('班级') });
    checkClass(call, classId);
    const [period] = periodsOf(call.world, classId);
    if (!period) return undefined;
    const { id: period_id, name, startDate: start_date, endDate: end_date } = period;
    return { period_id, name, start_date, end_date, un_review_numb: counts(call.world, period).unwritten };
  }),

  staffRoute('post', '/app/v1/commBook/periods', (call) => {
    const form = read(call.body, {
      ...{ ...termFields, ...nameField, classId: id('班级') },
      ...{ startDate: date('开始时间'), endDate: date('结束时间') },
    });
    checkClass(call, form.classId);
    const term = findTerm(call.world, form);
    const { name, classId, startDate, endDate } = form;
    if (endDate < startDate) refuse(400, '结束时间不能早于开始时间');
    if (startDate < term.startDate || endDate > term.endDate) refuse(400, '开始时间和结束时间须在所选学期内');
    const { periods, nextPeriod } = contactBook(call.world);
    periods.push({ id: nextPeriod(), classId, semesterId: term.id, name, startDate, endDate, reviews: new Map() });
  }),

  staffRoute('put', '/app/v1/commBook/periods', (call) => {
    const { periodId, name } = read(call.body, { ...periodField, ...nameField });
    findPeriod(call, periodId).name = name;
  }),

  staffRoute('delete', '/app/v1/commBook/periods', (call) => {
    const period = findPeriod(call, read(call.body, periodField).periodId);
    const { periods } = contactBook(call.world);
    periods.splice(periods.indexOf(period), 1);
  }),

  parentRoute('get', '/app/v1/commBook/students-statistics', ({ world, user, query }) => {
    const { id: semesterId } = findTerm(world, read(query, termFields));
    const child = chosenChild(world, user);
    if (!child) return [];
    const classIds = new Set(contactBook(world).periods.map(({ classId }) => classId));
    const own = [...classIds]
      .flatMap((classId) => periodsOf(world, classId))
      .filter((period) => childrenOf(world, period).includes(child))
      .sort((a, b) => b.startDate.localeCompare(a.startDate));
    return own
      .filter((period) => period.semesterId === semesterId)
      .map((period) => ({
        ...{ period_id: period.id, name: period.name },
        is_finish: period.reviews.get(child.id)?.[3] ? 1 : 0,
        is_last: period === own[0] ? 1 : 0,
      }));
  }),
];

const termFields = { year: number('学年'), type: number('学期') };
const periodField = { periodId: id('联系册') };
const nameField = { name: text('名称', 50) };

const checkClass = (call: Parameters<typeof ownClasses>[0], classId: number) =>
  ownClasses(call).some(({ id }) => id === classId) || refuse(403, '只能查看自己班级的家园联系册');

function counts(world: World, period: Period) {
  const reviews = reviewsOf(world, period);
  return {
    children: reviews.length,
    unwritten: reviews.filter((one) => !one[1]).length,
    sent: reviews.filter(({ isSent }) => isSent).length,
    answered: reviews.filter((one) => one[3]).length,
  };
}

/** A period is finished when every child's review has been sent. */
function progress(world: World, periods: Period[]) {
  const isFinished = (period: Period) => {
    const { children, sent } = counts(world, period);
    return children > 0 && sent === children;
  };
  return { total: periods.length, finished: periods.filter(isFinished).length };
}

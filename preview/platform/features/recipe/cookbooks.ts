/*
 * Serves and changes the menus of the days, which the kitchen of a world keeps by date. A week is
 * no record of its own: it counts as planned once one of its seven days has dishes or pictures.
 * Creating needs a week that is not planned, changing needs one that is, and copying works on
 * either. `mondayAt` and `placeOf` translate between the week numbers of the API and dates.
 */
import { type Moment, moment, mondayOf } from '../../core/calendar.ts';
import { date, id, list, month, number, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, checkPermission, hasPermission, route, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { standard, sumOf } from './catalogue.ts';
import { dishLines, nutrients } from './fields.ts';
import type { Day } from './records.ts';
import { makeKitchen } from './seeds.ts';

export const kitchen = perWorld(makeKitchen);

const PATH = '/v1/safe/food';

/** The school's only cookbook. The API names a week by the month of its Monday, and by that Monday's number in the month. */
export const cookbookRoutes = [
  route('get', `${PATH}/cookbooks/info`, ({ world, query }) => ({
    list: daysOf(readWeek(query)).map((day) => ({ cookDate: day, ...dayOf(world, day) })),
  })),

  staffRoute('post', `${PATH}/cookbooks/day`, (call) => {
    checkPermission(call, 'cook_book_publish', '发布食谱');
    const { weekStartDate, weekNo, dayCookbook } = read(call.body, {
      weekStartDate: date('周开始日期'),
      weekNo: number('周数', 1),
      dayCookbook: day,
    });
    const monday = mondayOf(moment(dayCookbook.cookDate));
    // The week is sent twice, as a date and a number, and both must fit the day: for 2024-09-16
    // they are that date and ceil(16 / 7) = 3.
    if (monday.format('YYYY-MM-DD') !== weekStartDate || placeOf(monday) !== weekNo) refuse(400, '日期与周数不符');
    if (isPlanned(call.world, monday)) refuse(409, '本周食谱已存在，请勿重复创建');
    save(call.world, dayCookbook);
  }),

  staffRoute('patch', `${PATH}/cookbooks/day`, (call) => {
    const { dayCookbook } = read(call.body, { dayCookbook: day });
    // Sending a day without dishes and pictures deletes its menu, which takes a different
    // permission from publishing.
    const isEmpty = !isFilled(dayCookbook);
    if (isEmpty) checkPermission(call, 'cook_book_del', '删除食谱');
    else checkPermission(call, 'cook_book_publish', '发布食谱');
    if (!isPlanned(call.world, mondayOf(moment(dayCookbook.cookDate)))) refuse(404, '本周还没有食谱');
    save(call.world, dayCookbook);
  }),

  staffRoute('post', `${PATH}/cookbooks/copy/last_day`, (call) => {
    checkCopying(call);
    const { weekDay } = read(call.body, { weekDay: number('星期', 1) });
    // Monday is 1; a number above 7 finds no day and is refused.
    const filled = daysOf(readWeek(call.body))[weekDay - 1] ?? refuse(400, '星期不正确');
    // For a Monday this is the Sunday of the week before, so copying can cross weeks.
    const before = moment(filled).subtract(1, 'day').format('YYYY-MM-DD');
    copy(call.world, before, filled);
    return { cookDate: filled, ...dayOf(call.world, filled) };
  }),

  staffRoute('post', `${PATH}/cookbooks/copy/last_week`, (call) => {
    checkCopying(call);
    const { lastWeekDate, lastWeekNo } = read(call.body, {
      lastWeekDate: month('上周月份'),
      lastWeekNo: number('周数', 1),
    });
    const last = daysOf(mondayAt(lastWeekDate, lastWeekNo));
    // Days are paired by their place in the week. An empty source day also empties its target.
    for (const [index, filled] of daysOf(readWeek(call.body)).entries()) copy(call.world, last[index] ?? '', filled);
  }),

  route('get', `${PATH}/cookbooks/setting`, ({ world }) => ({ isUse: kitchen(world).isUse })),
  staffRoute('patch', `${PATH}/cookbooks/setting`, (call) => {
    checkPermission(call, 'cook_book_set', '设置食谱');
    const { isUse } = call.body as { isUse?: unknown };
    // The setting is stored as it came, so a text such as "true" or the number 1 is refused.
    if (typeof isUse !== 'boolean') return refuse(400, '设置不正确');
    kitchen(call.world).isUse = isUse;
  }),

  route('get', `${PATH}/nutrition/standard`, () => ({ list: standard })),
];

/**
 * The routes above can use this constant because their handlers run only after the module has
 * loaded.
 */
const day = record({
  cookDate: date('日期'),
  cookNutrition: nutrients,
  cookPictureList: list('图片', text('图片')),
  dishList: list(
    '菜肴',
    record({
      id: optional(id('菜肴')),
      dishName: text('菜肴名称', 50),
      dishTypeId: optional(number('菜肴类型'), -1),
      mealName: optional(text('餐段', 12), ''),
      mealSort: number('餐段顺序'),
      dishNutrition: nutrients,
      ingredientList: optional(dishLines, []),
    }),
  ),
});

/**
 * Shared by the days without an entry, so it must not be changed in place.
 */
const none: Day = { cookNutrition: {}, cookPictureList: [], dishList: [] };
const dayOf = (world: World, date: string) => kitchen(world).days.get(date) ?? none;
const isFilled = ({ dishList, cookPictureList }: Day) => dishList.length + cookPictureList.length > 0;
const isPlanned = (world: World, monday: Moment) => daysOf(monday).some((date) => isFilled(dayOf(world, date)));

/**
 * Replaces the whole day; the date becomes the key and is not kept in the content.
 */
const save = (world: World, { cookDate, ...content }: Day & { cookDate: string }) =>
  kitchen(world).days.set(cookDate, content);

/** Copies a day's meals to another day, and adds up the nutrients again. */
function copy(world: World, from: string, to: string) {
  // Without the clone both dates would share the same dishes, and a change to one would show in
  // the other.
  const content = structuredClone(dayOf(world, from));
  const cookNutrition = sumOf(content.dishList.map(({ dishNutrition }) => dishNutrition));
  save(world, { ...content, cookNutrition, cookDate: to });
}

/**
 * Whoever may publish may also copy; others need the permission for copying.
 */
function checkCopying(call: Pick<Call, 'user'>) {
  if (!hasPermission(call, 'cook_book_publish')) checkPermission(call, 'cook_book_copy', '复制食谱');
}

function readWeek(source: unknown) {
  const week = read(source, { date: month('月份'), weekNo: number('周数', 1) });
  return mondayAt(week.date, week.weekNo);
}

function mondayAt(month: string, weekNo: number) {
  // The first seven days of a month hold exactly one Monday, and the week of the 7th begins with
  // it. For 2024-09 that is the 2nd, so week 3 starts on the 16th, while week 6 would start on 7
  // October and is refused.
  const first = mondayOf(moment(`${month}-07`));
  const monday = first.add(weekNo - 1, 'week');
  return monday.format('YYYY-MM') === month ? monday : refuse(400, '周数不正确');
}

const placeOf = (monday: Moment) => Math.ceil(monday.date() / 7);

/**
 * The days may run into the next month, although the week belongs to the month of its Monday.
 */
const daysOf = (monday: Moment) =>
  Array.from({ length: 7 }, (_, index) => monday.add(index, 'day').format('YYYY-MM-DD'));

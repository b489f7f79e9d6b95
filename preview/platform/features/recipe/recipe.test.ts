/*
 * Plays a week's menu through the app's own request functions against a test school, with a cook
 * who edits and a father who reads. The calls build on each other, so their order matters.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { dayIn, isFilled } from '#/screens/recipe/cookbook.ts';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/recipe/requests/cookbooks.ts')),
  ...(await import('#/screens/recipe/requests/dishes.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  // The fixed date is a Wednesday, and the test plans the week after it.
  school = await openSchool(undefined, '2024-09-11 09:00');
});
afterAll(() => school.close());

test("a week's menu can be created only once, then changed and copied to the next week", async () => {
  const cook = await school.phone('cook', load);
  const father = await school.phone('father', load);
  const week = { date: '2024-09', weekNo: 3 };
  const monday = '2024-09-16';
  const day = (cookDate: string, dishList: object[]) =>
    ({ cookDate, cookNutrition: {}, cookPictureList: [], dishList }) as Parameters<
      typeof cook.updateCookbooksDay
    >[0]['dayCookbook'];
  const [rice] = await cook.getDishesSearch({ name: '米饭' });
  const lunch = { ...rice, mealName: '午餐', mealSort: 3 };

  const form = { weekStartDate: monday, weekNo: 3, dayCookbook: day(monday, [lunch]) };
  // Changing comes first, as it must fail while the week is still empty.
  await expect(cook.updateCookbooksDay(form)).rejects.toThrow('本周还没有食谱');
  await expect(father.createCookbooksDay(form)).rejects.toThrow('只有教职工可以进行此操作');
  await cook.createCookbooksDay(form);
  await expect(cook.createCookbooksDay(form)).rejects.toThrow('本周食谱已存在');
  await cook.copyLastDay({ ...week, weekDay: 2 });
  // Emptying Monday after the copy shows that Tuesday has a menu of its own.
  await cook.updateCookbooksDay({ dayCookbook: day(monday, []) });

  const book = await father.getCookbooksInfo(week);
  expect(book.map(isFilled)).toEqual([false, true, false, false, false, false, false]);
  expect(dayIn(book, '2024-09-17').dishList).toMatchObject([{ dishName: '米饭', mealName: '午餐' }]);

  await cook.copyLastWeek({ date: '2024-09', weekNo: 4, lastWeekDate: '2024-09', lastWeekNo: 3 });
  expect((await father.getCookbooksInfo({ ...week, weekNo: 4 })).map(isFilled)).toEqual(book.map(isFilled));
  // The fourth Monday of August is the 26th, so that week ends in September.
  expect((await father.getCookbooksInfo({ date: '2024-08', weekNo: 4 }))[6]?.cookDate).toBe('2024-09-01');
});

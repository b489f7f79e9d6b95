import { afterAll, beforeAll, expect, test } from 'vitest';
import { editPlan, formOf, readPlan } from '#/screens/weeklyPlan/plan.ts';
import { positionInWeek } from '#/screens/weeklyPlan/week.ts';

import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/weeklyPlan/requests.ts')),
  ...(await import('#/services/requests/school.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool();
});
afterAll(() => school.close());

const { startDate } = positionInWeek(new Date());

test('families see the weekly plan that staff write for their class', async () => {
  const principal = await school.phone('principal', load);
  const mother = await school.phone('parent', load);
  const [grade] = (await principal.getGradeClassList()).children;
  const classId = grade?.children[0]?.id ?? 0;

  const before = await mother.getWeeklyPlan({ startDate, classId: '' });
  expect(readPlan(before)).toMatchObject({ type: 1, days: { length: 7 } });
  await expect(mother.deleteWeeklyPlan(before.id ?? 0)).rejects.toThrow('只有教职工可以进行此操作');
  await principal.deleteWeeklyPlan(before.id ?? 0);
  const none = await mother.getWeeklyPlan({ startDate, classId: '' });
  expect(readPlan(none).type).toBe(0);

  const plan = editPlan(none);
  plan.days[4] = [{ name: '上午', content: '包饺子' }];
  await principal.updateWeeklyPlan(formOf(plan, { classId, startDate }));
  const pictures = ['/a.png', '/b.png'];
  await principal.updateWeeklyPlan(formOf({ ...plan, type: 2, pictures }, { classId, startDate }));
  expect(readPlan(await mother.getWeeklyPlan({ startDate, classId: '' })).pictures).toEqual(pictures);
  await expect(principal.updateWeeklyPlan(formOf(plan, { classId, startDate: '2024-01-02' }))).rejects.toThrow(
    '日期须为周一',
  );
});

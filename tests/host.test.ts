import { note } from './entrustNotes';
import { expect, test } from './preview';
import { host, press } from './userActions';

test("a parent of two switches to the other child on the home page or through the host, and sees that child's notes", async ({
  page,
  world,
}) => {
  await world.open({ as: 'siblings' });
  await expect(page.getByText('陈一诺的家长')).toBeVisible();
  await press(page, '切换孩子');
  await expect(page.getByText('陈一鸣的家长')).toBeVisible();
  await press(page, '嘱托');
  await expect(page.getByText('陈一鸣的妈妈').first()).toBeVisible();

  await host(page, 'switchChild', '陈一诺');
  await host(page, 'open', 'rn://EntrustStack');
  await expect(page.getByText('陈一诺的妈妈').first()).toBeVisible();
});

test('the phone and the platform both change to the next day at midnight while a page is open', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 23:40');
  const parent = world.as('parent');
  const notes = `/v1/interaction/entrust/${await world.id('李沐辰')}`;
  await parent.post(notes, { content: '明天请假' });
  await world.open({ as: 'teacher', open: 'EntrustStack' });
  await expect(note(page, '明天请假')).toContainText('11-30 23:40');

  await world.time('2026-12-01 00:01');
  await parent.post(notes, { content: '今天请假' });
  await host(page, 'open', 'rn://WeeklyPlanStack');
  await expect(page.getByRole('button', { name: '12月1日' })).toBeVisible();
  await press(page, '返回');
  await expect(note(page, '今天请假')).toContainText('12-01 00:01');
});

import type { Page } from '@playwright/test';
import { note, noteField } from './entrustNotes';
import { expect, test } from './preview';
import { button, doubleTap, holdRequests, host, press, pressBackKey, sees } from './userActions';

const FORM = 'EntrustStack?initialRoute=IndexScreen';
const NOTES = '*/interaction/entrust/*';

/** Taps where the back button is, even if something covers it. */
const tapBack = (page: Page) =>
  page.getByRole('button', { name: '返回', includeHidden: true }).last().click({ force: true });

test('a user who presses back while a form is being sent has to wait, without a question', async ({ page, world }) => {
  const waitingMessage = page.getByText('正在处理，请稍候');
  await world.open({ as: 'parent', open: 'EntrustStack' });
  await press(page, '添加');
  await noteField(page).fill('下午三点来接');
  await world.faults({ method: 'POST', path: NOTES, status: 500, times: 1 });
  const refuse = await holdRequests(page, '**/entrust/*');
  await press(page, '提交');
  await tapBack(page);
  await pressBackKey(page);
  await expect(waitingMessage).toBeVisible();
  refuse();
  await sees(page, '系统错误，请稍后再试');
  await press(page, '返回');
  await press(page, '继续填写');
  await expect(noteField(page)).toHaveValue('下午三点来接');

  const accept = await holdRequests(page, '**/entrust/*');
  await press(page, '提交');
  await pressBackKey(page);
  await expect(waitingMessage).toBeVisible();
  accept();
  await sees(page, '添加成功');
  await expect(note(page, '下午三点来接')).toHaveCount(1);
  await expect(page.getByText('确定离开吗')).toHaveCount(0);
  expect(await world.hostCalls('onBackPressed')).toEqual([]);

  // If a page of the host comes next, the result can still be read: no waiting message covers it.
  await world.open({ as: 'parent', open: FORM });
  await noteField(page).fill('下午四点来接');
  const acceptLate = await holdRequests(page, '**/entrust/*');
  await press(page, '提交');
  await expect(waitingMessage).toBeVisible();
  acceptLate();
  await sees(page, '添加成功');
  expect(await waitingMessage.count()).toBe(0);
});

test('a late response to one form doesn’t close the form above it, which still asks before the user leaves', async ({
  page,
  world,
}) => {
  const countClosings = async () => (await world.hostCalls('onBackPressed')).length;
  await world.open({ as: 'parent', open: FORM });
  await noteField(page).fill('下午三点来接');
  const accept = await holdRequests(page, '**/entrust/*');
  await press(page, '提交');
  await host(page, 'open', 'rn://ExampleStack?initialRoute=FormPage');
  await page.getByLabel('姓名').fill('王芳');
  accept();
  await sees(page, '添加成功');
  await press(page, '返回');
  await press(page, '继续填写');
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(page.getByLabel('姓名')).toHaveValue('王芳');
  expect(await countClosings()).toBe(0);

  // The note's page below has done its work: going back closes it, too.
  await press(page, '返回');
  await press(page, '离开');
  await expect(page.locator('[data-root-tag]')).toHaveCount(0);
  expect(await countClosings()).toBe(2);
});

test('a double tap on the save button saves only once, however fast the platform answers', async ({ page, world }) => {
  await world.time('2026-12-07 15:30'); // a Monday: the plan of a Sunday has no morning
  await world.open({ as: 'teacher', open: 'WeeklyPlanStack?initialRoute=EditScreen' });
  await page.getByRole('textbox', { name: '上午' }).fill('包饺子');
  await doubleTap(page, 200, button(page, '保存'));
  await sees(page, '保存成功');
  await expect(page.getByRole('button', { name: '保存', exact: true })).not.toHaveAttribute('aria-busy', 'true');
  await press(page, '保存');
  const saved = async () => (await world.requests('/weekPlans', 'POST')).length;
  await expect.poll(saved).toBe(2);
});

test('tapping save several times sends one request, and the success message appears only after the response', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'CommonStack?initialRoute=CreateEditAddress&id=1' });
  const name = page.getByPlaceholder('收货人姓名（必填）');
  await expect(name).toHaveValue('林慧敏');
  await name.fill('林园长');
  const answer = await holdRequests(page, '**/crm/query');
  const save = page.getByRole('button', { name: '保存', includeHidden: true });
  await save.dblclick();
  await save.click({ force: true });
  await expect(page.getByText('修改成功')).toHaveCount(0);
  answer();
  await sees(page, '修改成功');
  await save.evaluateAll((buttons: HTMLElement[]) => buttons.at(-1)?.click()); // if the screen is still closing
  await expect(page.getByRole('heading', { name: '编辑收货地址' })).toBeHidden();
  const sent = (await world.requests('/v1/crm/query')).map(({ body }) => (body as { method: string }).method);
  expect(sent.filter((method) => method === 'patch')).toHaveLength(1);
  await expect(page.locator('[data-root-tag]')).toHaveCount(0);
  expect(await world.hostCalls('onBackPressed')).toHaveLength(1);
});

import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { chooseOption, press, sees } from './userActions';

const CALLING_PAGE = { as: 'teacher', open: 'ExampleStack?initialRoute=SelectionsPage' };

const box = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const letter = (page: Page, name: string) => page.getByLabel('字母索引').getByText(name, { exact: true });
/** `force`, as the index takes the taps, not the letters in it. */
const tapLetter = (page: Page, name: string) => letter(page, name).click({ force: true });

/** Opens a picker from the calling page. Its row there shows what was chosen. */
const choose = (page: Page, row: string) => press(page, new RegExp(`^${row} `));
const showsResult = (page: Page, text: string) => expect(page.getByText(text, { exact: true })).toBeVisible();

test('the picker returns the chosen children with their class, last chosen first, and still has them when it opens again', async ({
  page,
  world,
}) => {
  await world.open(CALLING_PAGE);
  await choose(page, '学生');
  await box(page, '董安然').click();
  await box(page, '丁晨曦').click();
  await box(page, '曹诗涵').click();
  await press(page, '移除丁晨曦');
  await expect(box(page, '丁晨曦')).not.toBeChecked();
  await press(page, '确定(2)');
  await showsResult(page, '小一班：曹诗涵、董安然');

  await choose(page, '学生');
  await press(page, '确定(2)');
  await showsResult(page, '小一班：董安然、曹诗涵');

  await choose(page, '学生');
  await expect(box(page, '董安然')).toBeChecked();
  await press(page, '小班小一班');
  await chooseOption(page, '小二班');
  await expect(page.getByText('确定(0)')).toBeVisible();
  await page.getByRole('checkbox').first().click();
  await press(page, '返回');
  await showsResult(page, '小一班：董安然、曹诗涵');
});

test('a late response for the previous class does not change the children shown for the new one', async ({
  page,
  world,
}) => {
  await world.faults({ path: '/v1/contact/students/enrollment', delay: 1500, times: 1 });
  await world.open(CALLING_PAGE);
  const lateAnswer = page.waitForResponse((answer) => answer.url().includes('/students/enrollment'));
  await choose(page, '学生');
  await press(page, '小班小一班');
  await chooseOption(page, '小二班');
  const first = page.getByRole('checkbox').first();
  await first.click();
  const name = await first.getAttribute('aria-label');
  await (await lateAnswer).finished();
  await press(page, '确定(1)');
  await showsResult(page, `小二班：${name}`);
});

test('in a picker for a single child, a new choice replaces the old one', async ({ page, world }) => {
  await world.open(CALLING_PAGE);
  await choose(page, '一名学生');
  for (const name of ['董安然', '曹诗涵', '曹诗涵']) await box(page, name).click();
  await expect(box(page, '董安然')).not.toBeChecked();
  await press(page, '确定(1)');
  await showsResult(page, '曹诗涵');
});

test('a user selects all 500 staff members at once, and then removes one', async ({ page, world }) => {
  await world.open({ ...CALLING_PAGE, scene: 'large' });
  await choose(page, '老师');
  await box(page, '全部老师').click();
  await expect(page.getByText('确定(500)')).toBeVisible();
  await page.getByRole('button', { name: /^移除/ }).first().click();
  await expect(box(page, '全部老师')).not.toBeChecked();
  await press(page, '确定(499)');
  await expect(page.getByText(/^499人：/)).toBeVisible();
});

test('a tap on a letter of the index scrolls to the first child of that letter, even in a long list', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', scene: 'large', open: 'CommonStack' });
  // A heading sticks to the top while its children scroll below it: its first child tells the scroll position.
  const place = (name: string) =>
    page.getByRole('heading', { name, exact: true }).evaluate((text) => {
      let heading: Element | null = text;
      while (heading && getComputedStyle(heading).position !== 'sticky') heading = heading.parentElement;
      const { top = Number.NaN, bottom = Number.NaN } = heading?.getBoundingClientRect() ?? {};
      const below = heading?.nextElementSibling?.getBoundingClientRect().top ?? Number.NaN;
      return { top: Math.round(top), gap: Math.round(below - bottom) };
    });
  const start = await place('C');
  const isAtTop = (name: string) => expect.poll(() => place(name)).toEqual(start);

  // The list jumps there, and doesn't scroll past all the rows.
  const steps = page.evaluate(
    () =>
      new Promise<number>((done) => {
        let count = 0;
        addEventListener('scroll', () => count++, { capture: true });
        addEventListener('scrollend', () => done(count), { capture: true });
      }),
  );
  await tapLetter(page, 'Z');
  expect(await steps).toBeLessThan(5);

  for (const name of ['Z', 'L', 'X']) {
    await tapLetter(page, name);
    await isAtTop(name);
  }
  await tapLetter(page, 'I'); // nobody's name begins with it
  await isAtTop('X');

  const from = await letter(page, 'X').boundingBox();
  const to = await letter(page, 'H').boundingBox();
  if (!from || !to) throw new Error('There is no index');
  await page.mouse.move(from.x + 5, from.y + 9);
  await page.mouse.down();
  await page.mouse.move(to.x + 5, to.y + 9, { steps: 12 });
  await page.mouse.up();
  await isAtTop('H');
});

test('a department is no longer selected when one below it is deselected, and the choice is kept when the picker opens again', async ({
  page,
  world,
}) => {
  await world.open(CALLING_PAGE);
  await choose(page, '部门');
  await press(page, '教学部'); // closes its list
  await expect(box(page, '教研室')).toBeHidden();
  await box(page, '教学部').click();
  await box(page, '小班组').click();
  await expect(box(page, '教学部')).not.toBeChecked();
  await press(page, '确定');
  await showsResult(page, '教研室、中班组、大班组');

  await choose(page, '部门');
  await expect(box(page, '中班组')).toBeChecked();
  await press(page, '确定');
  await showsResult(page, '教研室、中班组、大班组');
});

test('an administrator role cannot be chosen', async ({ page, world }) => {
  await world.open(CALLING_PAGE);
  await choose(page, '角色');
  const role = (name: string) => page.getByRole('radio', { name, exact: true });
  await role('财务').click();
  await expect(role('园长')).toBeDisabled();
  await role('厨师').click();
  await expect(role('财务')).not.toBeChecked();
  await press(page, '确定');
  await showsResult(page, '厨师');
});

test('a chosen teacher who is missing in one response is selected again once a later response includes her', async ({
  page,
  world,
}) => {
  await page.clock.install(); // lets the test skip time: a fresh answer isn't asked for again
  await world.open(CALLING_PAGE);
  await choose(page, '老师');
  await box(page, '林慧敏').click();
  await press(page, '确定(1)');

  await world.faults({ path: '/v1/contact/staffs', body: { list: [{ id: 1, name: '何静' }] } });
  await page.clock.fastForward(2000);
  await choose(page, '老师');
  await expect(page.getByText('确定(0)')).toBeVisible();
  await press(page, '返回');

  await world.faults();
  await page.clock.fastForward(2000);
  await choose(page, '老师');
  await expect(page.getByText('确定(1)')).toBeVisible();
});

test('a picker whose list fails to load cannot overwrite the earlier choice', async ({ page, world }) => {
  await page.clock.install();
  await world.open(CALLING_PAGE);
  for (const [row, name] of [
    ['老师', '林慧敏'],
    ['班级', '小一班'],
  ] as const) {
    await choose(page, row);
    await box(page, name).click();
    await press(page, '确定(1)');
    await expect(page.getByRole('button', { name: new RegExp(`^${row} .*${name}`) })).toBeVisible();

    await page.clock.fastForward(120_000); // the answer is not kept that long
    await world.faults({ path: '/v1/contact/*', status: 500, body: {} });
    await choose(page, row);
    await expect(page.getByRole('button', { name: '确定(0)' })).toBeDisabled();
    await press(page, '返回');
    await world.faults();
  }
});

test('a picker whose list fails to load has a button to load it again', async ({ page, world }) => {
  for (const [screen, path, expected] of [
    ['SelectStudentScreen', '/v1/contact/school/departments', '董安然'],
    ['SelectStudentScreen', '/v1/contact/students/enrollment', '董安然'],
    ['SelectTeacherScreen', '/v1/contact/staffs', '全部老师'],
    ['SelectDepartmentScreen', '/v1/contact/departments', '教学部'],
    ['SelectRoleScreen', '/v1/contact/roles', '财务'],
  ] as const) {
    await world.faults({ path, status: 403, body: {} }); // a 403 isn't retried, unlike a 500
    await world.open({ as: 'teacher', open: `CommonStack?initialRoute=${screen}` });
    await expect(page.getByText('点击重试')).toBeVisible();
    await world.faults();
    await press(page, '点击重试');
    await expect(page.getByText(expected)).toBeVisible();
  }
});

test('the class filter has a button to load the classes again if they failed to load', async ({ page, world }) => {
  await world.faults({ path: '/v1/contact/school/departments', status: 403, body: { message: '暂时无法使用' } });
  await world.open({ as: 'teacher', open: 'NoticeStack' });
  await page.getByRole('tab', { name: '园所通知' }).click();
  await press(page, '筛选班级');
  await sees(page, '暂时无法使用');
  await world.faults();
  await press(page, '点击重试');
  await chooseOption(page, '小二班');
});

import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { press, sees, tap, waitForNoToast } from './userActions';

const HOME = { as: 'principal', open: 'ContactStack' };
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).click();

async function search(page: Page, name: string) {
  await press(page, '搜索联系人');
  await page.getByPlaceholder('请输入要搜索人员').fill(name);
  await page.keyboard.press('Enter');
}

test('of two colleagues who resign, one disappears from all lists, and the other has to stay as an administrator', async ({
  page,
  world,
}) => {
  await world.open(HOME);
  await expect(page.getByText('教学部（22人）')).toBeVisible();
  await world.faults({ path: '/v1/contact/staffs', status: 403, times: 1 });
  await press(page, '批量操作');
  await sees(page, '获取老师失败！'); // a refusal without a message shows the page's own text
  await press(page, '点击重试');
  await waitForNoToast(page);
  await press(page, '离职');
  await sees(page, '你还没选择老师 ！');
  await tick(page, '姚敏');
  await tick(page, '林慧敏');
  await press(page, '离职(2)');
  await page.getByRole('radio', { name: '其他原因' }).click();
  await press(page, '确定'); // without a reason the dialog stays open
  await page.getByPlaceholder('请输入离职原因').fill('搬到外地');
  await press(page, '确定');
  await sees(page, '离职操作完成，1个老师离职失败，林慧敏:管理员不能离职');
  await expect(page.getByRole('checkbox', { name: '姚敏' })).toBeHidden();
  await expect(page.getByRole('button', { name: '离职', exact: true })).toBeVisible();
  expect((await world.requests('/staff/leave')).map(({ body }) => body)).toMatchObject([{ reason: '搬到外地' }]);

  await press(page, '返回');
  await press(page, /^教学部 ?（21人）/);
  await press(page, /^小班组 ?（6人）/);
  await expect(page.getByText('张雨婷')).toBeVisible();
  await expect(page.getByText('姚敏')).toBeHidden();

  // Meanwhile somebody else records that a colleague has resigned.
  await tap(page, '张雨婷');
  await expect(page.getByText('入职日期')).toBeVisible();
  const principal = world.as('principal');
  const found = await principal.get<{ list: { id: number }[] }>('/v1/contact/staff/search?keyword=邓岚');
  await principal.patch('/v1/contact/staff/leave', { ids: [found.list[0]?.id], leaveTime: 1, reason: '搬家' });
  await press(page, '返回');
  await expect(page.getByText('邓岚')).toBeHidden();
  await press(page, '返回');
  await press(page, '返回');
  await search(page, '姚敏');
  await expect(page.getByText('没有找到相关联系人')).toBeVisible();
});

test("the number of people who use the app is shown as unknown when it can't be loaded, and appears after a retry", async ({
  page,
  world,
}) => {
  for (const screen of ['TeacherContactScreen', 'StudentContactScreen']) {
    await world.faults({ path: '/v1/contact/*', status: 403 });
    await world.open({ ...HOME, open: `ContactStack?initialRoute=${screen}` });
    await expect(page.getByText('已激活：-')).toBeVisible();
    await world.faults();
    await press(page, '点击重试');
    await expect(page.getByText(/^已激活：[1-9]/)).toBeVisible();
  }
});

test('the principal assigns other classes to a teacher, whose page lists them by grade', async ({ page, world }) => {
  await world.open({ ...HOME, open: 'ContactStack?initialRoute=BatchOperationTeacherScreen' });
  await tick(page, '张雨婷');
  const assignClasses = async () => {
    await press(page, '新任教班级(1)');
    await tick(page, '小二班');
    await tick(page, '大一班');
    await press(page, '确定(2)');
    await press(page, '确定');
  };
  await world.faults({ path: '/v1/contact/staff/class/batch', status: 400, body: { message: '班级已满' } });
  await assignClasses();
  await sees(page, '班级已满');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await world.faults();
  await assignClasses();
  await sees(page, '调班操作完成');

  await tap(page, '张雨婷');
  await press(page, '任教班级 小二班,大一班');
  await expect(page.getByText('张雨婷任教班级')).toBeVisible();
  const grade = (name: string) => page.getByRole('button', { name, exact: true });
  await grade('大班').click();
  await expect(grade('大班')).toHaveAttribute('aria-expanded', 'false');
  await expect(grade('小班')).toHaveAttribute('aria-expanded', 'true');
});

test('the principal finds and edits a colleague, a teacher can call colleagues, and a parent sees no card numbers', async ({
  page,
  world,
}) => {
  await world.open(HOME);
  await search(page, '张');
  await press(page, /^张雨婷 ?主班老师/);
  await press(page, '编辑');
  await page.getByPlaceholder('请输入称谓').fill('雨婷老师');
  await press(page, '保存');
  await expect(page.getByText('雨婷老师')).toBeVisible();
  await press(page, '返回');
  await press(page, '清除');
  await expect(page.getByRole('button', { name: /^张雨婷/ }).filter({ visible: true })).toHaveCount(0);
  await page.getByPlaceholder('请输入要搜索人员').fill('林慧敏');
  await page.keyboard.press('Enter');
  await press(page, /^林慧敏 ?园长/);
  await expect(page.getByText('入职日期')).toBeVisible();
  await expect(page.getByRole('button', { name: '编辑' })).toBeHidden();

  await world.open({ as: 'teacher', open: 'ContactStack' });
  await expect(page.getByText('教学部（22人）')).toBeVisible();
  await expect(page.getByRole('button', { name: '批量操作' })).toBeHidden();
  await press(page, '未激活查看');
  await expect(page.getByRole('button', { name: /^给.+打电话$/ }).first()).toBeVisible();

  const id = await world.id('张雨婷');
  await world.open({ as: 'parent', open: `ContactStack?initialRoute=TeacherDetailScreen&id=${id}` });
  await expect(page.getByText('手机号')).toBeVisible();
  await expect(page.getByText('考勤卡号')).toBeHidden();
});

test('in a list of 500 colleagues, a tap on a letter scrolls to it, and the index follows the scrolling', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', scene: 'large', open: 'ContactStack?initialRoute=BatchOperationTeacherScreen' });
  const index = page.getByRole('slider', { name: '字母索引' });
  await expect(index).toBeVisible(); // a forced click doesn't wait until the page has arrived
  await index.getByText('Z', { exact: true }).click({ force: true });
  await expect(page.getByRole('heading', { name: 'Z', exact: true })).toBeInViewport();
  await expect(index).toHaveAttribute('aria-valuetext', 'Z');
  const boxes = page.getByRole('checkbox');
  await boxes.last().scrollIntoViewIfNeeded();

  await page.waitForTimeout(600); // the letter stays marked while the list comes to it
  await page.mouse.move(150, 300);
  await page.mouse.wheel(0, -100_000);
  await expect(index).not.toHaveAttribute('aria-valuetext', 'Z');
  for (let number = 0; number < 20; number++) await boxes.nth(number).click();
  await boxes.nth(20).click();
  await sees(page, '批量操作最多可选择20人');
  await boxes.first().click();
  await boxes.nth(20).click();
  await expect(page.getByRole('button', { name: '离职(20)' })).toBeVisible();
});

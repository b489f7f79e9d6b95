import type { Page } from '@playwright/test';
import type { WeeklyPlanForm } from '#/screens/weeklyPlan/requests';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { chooseOption, holdUploads, press, sees } from './userActions';

/** Wednesday of a week that begins in the year before; no class has a plan for it. */
const link = 'WeeklyPlanStack?date=2025-01-01';
const monday = '2024-12-30';
/** A Monday: at the weekend there are no activities. */
const schoolDay = '2026-11-30 18:00';

const activity = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const sentPlans = async (world: World) => (await world.requests('/weekPlans', 'POST')).map(({ body }) => body);

async function chooseClass(page: Page, from: string, to: string) {
  await press(page, from);
  await chooseOption(page, to);
}

test('a principal plans Monday and copies it to Tuesday, and a parent reads it', async ({ page, world, context }) => {
  await world.open({ as: 'principal', open: link });
  await press(page, '新建活动');
  await expect(activity(page, '上午')).toBeVisible();
  await press(page, '保存');
  await sees(page, '你还没有填写任何活动内容');

  await press(page, '12月30日');
  await activity(page, '上午').fill('包饺子');
  await press(page, '删除下午');
  await press(page, '添加一项');
  await page.getByPlaceholder('请输入新名称').fill('午后');
  await press(page, '确定');
  await press(page, '保存并跳转下一天');
  await expect(activity(page, '下午')).toBeVisible();
  await press(page, '复制前一天');
  await expect(activity(page, '上午')).toHaveValue('包饺子');
  await activity(page, '午后').fill('踢毽子');
  await press(page, '复制前一天');
  await expect(page.getByText('当天已填写的内容将被替换，确定复制吗？')).toBeVisible();
  await press(page, '取消');
  await press(page, '保存');
  await expect.poll(() => sentPlans(world)).toHaveLength(2);

  const day = [{ name: '上午', content: '包饺子' }];
  expect((await sentPlans(world))[1]).toMatchObject({
    startDate: monday,
    type: 1,
    content: [
      [...day, { name: '午后', content: '' }],
      [...day, { name: '午后', content: '踢毽子' }],
      [{}, {}],
      {},
      {},
      {},
      {},
    ],
  });
  await press(page, '返回');
  await expect(page.getByText('今日没有活动')).toBeVisible();

  const family = await world.open({ as: 'parent', open: link }, await context.newPage());
  await press(family, '12月31日');
  await expect(family.getByText('踢毽子')).toBeVisible();
  await expect(family.getByText('编辑')).toHaveCount(0);
  await press(family, '12月30日');
  await expect(family.getByText('没有活动', { exact: true })).toBeVisible();
});

test('a plan is never saved for the wrong class, and keeps its text during a class change', async ({ page, world }) => {
  await world.open({ as: 'principal', open: link });
  await press(page, '新建活动');
  await activity(page, '上午').fill('包饺子');

  await world.faults({ method: 'GET', path: '*/weekPlans', status: 500 });
  await chooseClass(page, '小一班', '小二班');
  await expect(page.getByText('数据获取失败！').last()).toBeVisible();
  await expect(page.getByRole('button', { name: '保存', exact: true })).toHaveCount(0);
  await expect(page.getByText('系统错误，请稍后再试')).toBeHidden(); // one message at a time

  await world.faults({ method: 'GET', path: '*/weekPlans', delay: 60_000 });
  await press(page, '点击重试');
  await press(page, '保存');
  await world.faults({ method: 'POST', path: '*/weekPlans', drop: true, times: 1 });
  await chooseClass(page, '小二班', '小一班');
  await expect(activity(page, '上午')).toHaveValue('包饺子');

  await press(page, '下一周');
  await expect(activity(page, '上午')).toHaveValue('');
  await press(page, '上一周');
  await expect(activity(page, '上午')).toHaveValue('包饺子');

  await press(page, '保存');
  await sees(page, '网络中断，可能已提交成功');
  await press(page, '返回');
  await press(page, '继续填写');
  await press(page, '保存');
  await sees(page, '保存成功');
  const bodies = (await sentPlans(world)) as { classId: number }[];
  expect(new Set(bodies.map(({ classId }) => classId)).size).toBe(1);
  await press(page, '返回');
  await expect(page.getByText('包饺子')).toBeVisible();
});

test('a saved plan is loaded again before it can be edited', async ({ page, world }) => {
  await world.time(schoolDay);
  await world.open({ as: 'principal', open: 'WeeklyPlanStack' });
  await expect(page.getByText('上午').first()).toBeVisible();
  await world.faults({ method: 'GET', path: '*/weekPlans', status: 500 });
  await press(page, '编辑');
  await expect(page.getByText('加载中...')).toBeVisible();
  await expect(page.getByText('数据获取失败！')).toBeVisible();
  await expect(page.getByText('本周没有活动')).toHaveCount(0);
  await world.faults();
  await press(page, '点击重试');
  await expect(activity(page, '上午')).not.toHaveValue('');
});

test('pictures copied from last week can be removed, and the plan can be deleted', async ({ page, world }) => {
  const photo = `${process.env.PREVIEW}production/photos/kite.jpg`;
  await world.as('principal').post<WeeklyPlanForm>('/app/v1/weekPlans', {
    classId: await world.id('小一班'),
    startDate: monday,
    type: 2,
    content: [],
    img: [photo, photo, photo, photo].join(),
  });
  await world.open({ as: 'principal', open: link });
  const pictures = page.getByRole('img', { name: /^活动图片/ });
  await expect(pictures).toHaveCount(4);

  await press(page, '下一周');
  await press(page, '新建活动');
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '复制上一周' }).click();
  await press(page, '删除图片2');
  await press(page, '保存');
  await expect(pictures).toHaveCount(3);

  await press(page, '删除');
  await press(page, '确定');
  await sees(page, '删除成功');
  await expect(page.getByText('本周没有活动')).toBeVisible();
  await expect(page.getByRole('button', { name: '编辑', exact: true })).toHaveCount(0);
});

test('saving the pictures of one week keeps the unsaved text of another week', async ({ page, world }) => {
  await world.open({ as: 'principal', open: 'WeeklyPlanStack' });
  await press(page, '小一班');
  await page.getByRole('radio', { name: '大班' }).click();
  await chooseOption(page, '大二班');
  await press(page, '下一周');
  await press(page, '新建活动');
  await press(page, '下一周');
  await activity(page, '上午').fill('包饺子');
  await press(page, '上一周');
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '复制上一周' }).click();
  await press(page, '删除图片2');
  await press(page, '保存');
  await sees(page, '保存成功');
  await press(page, '下一周');
  await expect(activity(page, '上午')).toHaveValue('包饺子');
});

test('if the first grade of the school has no classes, the user chooses one of another grade', async ({
  page,
  world,
}) => {
  const path = '/v1/contact/school/departments';
  const school = await world.as('principal').get<{ children: object[] }>(path);
  const [first, ...others] = school.children;
  await world.faults({ path, status: 200, body: { ...school, children: [{ ...first, children: [] }, ...others] } });
  await world.open({ as: 'principal', open: 'WeeklyPlanStack' });
  await sees(page, '本周没有活动');
  await press(page, '选择班级');
  await page.getByRole('radio', { name: '大班' }).click();
  await chooseOption(page, '大二班');
  await expect(page.getByRole('button', { name: '编辑', exact: true })).toBeVisible();
});

test('a user who may not edit plans sees no buttons for it', async ({ page, world }) => {
  await world.time(schoolDay);
  await world.open({ as: 'nurse', open: 'WeeklyPlanStack' });
  await expect(page.getByText('上午').first()).toBeVisible();
  await expect(page.getByText(/^(编辑|删除)$/)).toHaveCount(0);
  await world.open({ as: 'nurse', open: link });
  await expect(page.getByText('本周没有活动')).toBeVisible();
  await expect(page.getByText('新建活动')).toHaveCount(0);
});

test('the class sheet opens at the class that the page shows, even if the editor has changed it', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: link });
  await chooseClass(page, '小一班', '小二班');
  await press(page, '新建活动');
  await chooseClass(page, '小二班', '小一班');
  await press(page, '返回');
  await press(page, '小一班');
  await expect(page.getByRole('radio', { name: '小一班' })).toBeChecked();
});

test('a week can’t be saved while its picture uploads, and gets the picture even if the user opens another week', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'WeeklyPlanStack?initialRoute=EditScreen&currentDate=2025-01-01' });
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '切换为图片版本' }).click();
  const finishUpload = await holdUploads(page);
  await pick(page, () => press(page, '上传图片'), photo(40, 30));
  await expect(page.getByText('上传中')).toBeVisible();
  await press(page, '保存');
  await sees(page, '图片还在上传，请稍候');
  await press(page, '返回');
  await press(page, '继续填写');
  await press(page, '下一周');
  await expect(activity(page, '上午')).toBeVisible();
  finishUpload();
  await press(page, '上一周');
  await expect(page.getByRole('button', { name: '查看图片1' })).toBeVisible();
  await press(page, '保存');
  await expect.poll(() => sentPlans(world)).toMatchObject([{ type: 2, startDate: monday }]);
});

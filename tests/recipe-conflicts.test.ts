import type { Page } from '@playwright/test';
import type { DayCookbook } from '#/screens/recipe/requests/cookbooks';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { chooseOption, front, holdUploads, host, press, pressBackKey, sees, tap, waitForNoToast } from './userActions';

/** A Saturday: nothing is planned for the next week. */
const saturday = '2024-09-14 10:00';
const on = (day: string) => `RecipeStack?date=2024-09-${day}`;

const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).last().click();
const sentDays = async (world: World) =>
  (await world.requests('/cookbooks/day')).map(({ method, body }) => {
    const { cookDate, dishList, cookPictureList } = (body as { dayCookbook: DayCookbook }).dayCookbook;
    return [method, cookDate.slice(8), ...dishList.map(({ dishName }) => dishName), cookPictureList.length];
  });

/** The cook starts to plan Monday the 16th: the apples are ticked, but not yet confirmed for the meal. */
async function chooseApples(page: Page, world: World) {
  await world.time(saturday);
  await world.open({ as: 'cook', open: on('16') });
  await press(page, '发布');
  await page.getByText('增加菜肴').first().click();
  await tap(page, '水果');
  await tick(page, '苹果片');
  await press(page, '确认');
}

/** A colleague publishes a day meanwhile. */
const publishAsColleague = (world: World, day: string, dishName: string, method: 'post' | 'patch' = 'patch') =>
  world.as('principal')[method]('/v1/safe/food/cookbooks/day', {
    ...{ weekStartDate: '2024-09-16', weekNo: 3 },
    dayCookbook: {
      ...{ cookDate: `2024-09-${day}`, cookNutrition: {}, cookPictureList: [] },
      dishList: [{ id: 1, dishName, dishTypeId: 1, mealName: '午餐', mealSort: 3, dishNutrition: {} }],
    },
  });

test('when the host opens a second day above an unfinished one, neither day gets the dishes of the other', async ({
  page,
  world,
}) => {
  await chooseApples(page, world);

  await host(page, 'open', `rn://${on('17')}`);
  await press(page, '发布');
  await front(page).getByText('增加菜肴').first().click();
  await expect(front(page).getByText('主食')).toBeVisible();
  await expect(front(page).getByRole('button', { name: '移除苹果片' })).toHaveCount(0);
  await tap(page, '水果');
  await tick(page, '香蕉段');
  await press(page, '确认');
  await press(page, '确认');
  await press(page, '发布');
  await sees(page, '保存成功');
  await pressBackKey(page);

  await press(page, '确认');
  await press(page, '发布');
  await expect
    .poll(() => sentDays(world))
    .toEqual([
      ['POST', '17', '香蕉段', 0],
      ['PATCH', '16', '苹果片', 0],
    ]);
});

test('a picture whose upload ends late is added only to the day that it was picked for', async ({ page, world }) => {
  await world.time(saturday);
  await world.open({ as: 'cook', open: on('16') });
  await press(page, '发布');
  const finishUpload = await holdUploads(page);
  await pick(page, () => press(page, '添加图片'), photo(40, 30));
  await press(page, '返回');
  await press(page, '保存');
  await expect(page.locator('.root')).toHaveCount(0);
  await host(page, 'open', `rn://${on('16')}`);
  await press(page, '发布');
  await sees(page, '食谱图片');
  await press(page, '发布');
  await sees(page, '图片还在上传，请稍候');
  await press(page, '9月17日');
  await press(page, '保存');
  await press(page, '发布');
  finishUpload();
  await expect(page.getByText('上传中...')).toBeHidden();
  await expect(page.getByRole('button', { name: '删除图片1' })).toHaveCount(0);

  await press(page, '9月16日');
  await press(page, '发布');
  await expect(page.getByRole('button', { name: '删除图片1' })).toBeVisible();
  await press(page, '发布');
  await expect.poll(() => sentDays(world)).toEqual([['POST', '16', 1]]);
});

test('the cook is warned before overwriting or deleting a day that a colleague has changed meanwhile', async ({
  page,
  world,
}) => {
  await chooseApples(page, world);
  await press(page, '确认');

  await publishAsColleague(world, '18', '花生汤', 'post');
  await publishAsColleague(world, '16', '米饭');
  await press(page, '发布');
  await sees(page, '内容已被他人修改，仍要保存您填写的内容吗？');
  await press(page, '取消');
  expect(await sentDays(world)).toEqual([]);
  await press(page, '发布');
  await press(page, '确定');
  await expect.poll(() => sentDays(world)).toEqual([['PATCH', '16', '苹果片', 0]]);

  // The answer is lost, but the day is published: publishing the same again is no conflict.
  await press(page, '编辑');
  await press(page, '删除苹果片');
  await press(page, '增加餐段');
  await page.getByText('增加菜肴').last().click();
  await tap(page, '饮品');
  await tick(page, '牛奶');
  await press(page, '确认');
  await press(page, '确认');
  await world.faults({ method: 'PATCH', lose: true, times: 1 });
  await press(page, '发布');
  await sees(page, '网络中断，可能已提交成功');
  await press(page, '发布');
  await sees(page, '保存成功');

  // A day that was changed after it was loaded is neither deleted nor overwritten unseen.
  await world.open({ as: 'cook', open: on('16') });
  await sees(page, '牛奶');
  await publishAsColleague(world, '16', '花生粥');
  await press(page, '刪除');
  await press(page, '确认');
  await sees(page, '内容已被修改，请核对后再操作');
  await sees(page, '花生粥');
  for (const [copied, dishName] of [
    [/^复制前一天食谱/, '小米粥'],
    [/^复制前一周食谱/, '南瓜粥'],
  ] as const) {
    await waitForNoToast(page);
    await publishAsColleague(world, '16', dishName);
    await press(page, '复制');
    await chooseOption(page, copied);
    await sees(page, '内容已被修改，请核对后再操作');
    await sees(page, dishName);
  }
  expect(await world.requests('/copy/last_day')).toEqual([]);
  expect(await world.requests('/copy/last_week')).toEqual([]);
});

test('a week that fails to load shows no recipes of another week and can’t be edited', async ({ page, world }) => {
  await world.time(saturday);
  await world.open({ as: 'cook', open: on('12') });
  await sees(page, '早餐');
  await world.faults({ method: 'GET', path: '*/cookbooks/info', status: 500 });
  await press(page, '下一周');
  await sees(page, '数据获取失败！');
  await expect(page.getByLabel('有食谱')).toHaveCount(0);
  await expect(page.getByText(/^(早餐|发布|编辑|复制)$/)).toHaveCount(0);
  await world.faults();
  await press(page, '点击重试');
  await sees(page, '暂时还没有食谱哦~');
  await world.faults({ method: 'GET', path: '*/cookbooks/info', status: 500 });
  await press(page, '发布');
  await sees(page, '系统错误，请稍后再试');
  await expect(page.getByText('食谱图片')).toHaveCount(0);
});

test('at midnight the copy options close, and a day that is being edited keeps its date', async ({ page, world }) => {
  await world.time('2024-09-16 23:58');
  await world.open({ as: 'cook', open: 'RecipeStack' });
  await press(page, '复制');
  await sees(page, /^复制前一天食谱/);
  await world.time('2024-09-17 00:01');
  await expect(page.getByText(/^复制前一天食谱/)).toBeHidden();

  await world.time('2024-09-17 23:58');
  await press(page, '编辑');
  await sees(page, '食谱图片');
  await world.time('2024-09-18 00:01');
  await press(page, '增加餐段');
  await press(page, '发布');
  await sees(page, '保存成功');
  await expect.poll(async () => (await sentDays(world)).map(([, day]) => day)).toEqual(['17']);
  await press(page, '分享');
  const [shared] = await world.hostCalls('share');
  expect(JSON.stringify(shared)).toContain('date=2024-09-17');
});

test('a page that a parent leaves open overnight shows the latest recipes of the new day', async ({ page, world }) => {
  await world.time('2024-09-16 18:00');
  await world.open({ as: 'father', open: 'RecipeStack' });
  await sees(page, '早餐');
  await publishAsColleague(world, '17', '花生汤');
  await world.time('2024-09-17 07:30');
  await sees(page, '花生汤');
});

import type { Page } from '@playwright/test';
import type { DayCookbook } from '#/screens/recipe/requests/cookbooks';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { button, chooseOption, press, pressBackKey, sees, tap } from './userActions';

/** A Saturday: nothing is planned for the next week. */
const saturday = '2024-09-14 10:00';
const monday = 'RecipeStack?date=2024-09-16';

const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).last().click();
const grams = (page: Page, name: string) => page.getByLabel(`${name}用量`, { exact: true }).last();
const sentDays = async (world: World, method?: string) =>
  (await world.requests('/cookbooks/day', method)).map(({ body }) => body as { dayCookbook: DayCookbook });

test('a cook plans a Monday with amounts in grams, keeps it as a draft and publishes it, and a father reads it', async ({
  page,
  world,
  context,
}) => {
  await world.time(saturday);

  await test.step('the nurse turns on amounts in grams', async () => {
    await world.open({ as: 'nurse', open: 'RecipeStack' });
    await press(page, '食谱设置');
    await page.getByRole('switch', { name: '使用带量食谱' }).click();
    await sees(page, '修改成功');
  });

  await test.step('the cook adds pictures and existing dishes', async () => {
    await world.open({ as: 'cook', open: monday });
    await press(page, '发布');
    for (const meal of ['早餐', '早点', '午餐', '午点', '晚餐']) await sees(page, meal);
    await press(page, '发布');
    await sees(page, '食谱图片和菜肴至少添加一个');
    await pick(page, () => press(page, '添加图片'), photo(40, 30), photo(30, 40));
    await expect(page.getByRole('button', { name: '删除图片2' })).toBeVisible();

    await page.getByText('增加菜肴').nth(2).click();
    await tap(page, '荤菜');
    await tick(page, '番茄炒蛋');
    await grams(page, '鸡蛋').fill('0');
    await press(page, '确定');
    await sees(page, '鸡蛋用量格式有误');
    await grams(page, '鸡蛋').fill('40');
    await press(page, '确定');
    await press(page, '确认');
    await tap(page, '素菜');
    await tick(page, '蒜蓉菠菜');
    await press(page, '确定');
    await press(page, '确认');
  });

  await test.step('the cook creates a new dish with its ingredients', async () => {
    await press(page, '搜索');
    const search = page.getByPlaceholder('请输入您要搜索的菜肴');
    await search.fill('番茄');
    await search.press('Enter');
    await sees(page, '没有找到你可以手动添加'); // no dish has exactly this name
    await search.fill('');
    await sees(page, '暂时没有相关数据');
    await search.fill('番茄');
    await sees(page, '番茄蛋花汤');
    await search.fill('彩虹饭');
    await press(page, '添加');
    await sees(page, '是否添加彩虹饭为菜肴？');
    await press(page, '确认');
    await tap(page, '谷薯类');
    await tick(page, '大米');
    await press(page, '确认');
    await sees(page, '大米用量格式有误');
    await grams(page, '大米').fill('50');
    await grams(page, '小米').fill('5');
    await press(page, '确认');
    await sees(page, '小米已填写用量但未选择，确定不添加吗？');
    await press(page, '确定');
    await press(page, '搜索');
    await page.getByPlaceholder('请输入您要搜索的食材').fill('玉');
    await tick(page, '玉米');
    await grams(page, '玉米').fill('12.5');
    await press(page, '确认');
    await press(page, '确认');
    await press(page, '移除蒜蓉菠菜');
    await press(page, '确认');
  });

  await test.step('the day is kept as a draft while the cook looks at another day', async () => {
    await press(page, '修改餐段午餐');
    await page.getByLabel('餐段名称').fill('营养午餐');
    await press(page, '9月17日');
    await sees(page, '是否保存草稿?');
    await press(page, '保存');
    await sees(page, '暂时还没有食谱哦~');
    await press(page, '9月16日');
    await press(page, '发布');
    await sees(page, '彩虹饭');
  });

  await test.step('the cook publishes the day', async () => {
    await press(page, '修改餐段营养午餐');
    await page.getByLabel('餐段名称').fill('彩虹午餐');
    await press(page, '发布');
    await sees(page, '保存成功');
    const [sent] = await sentDays(world, 'POST');
    expect(sent).toMatchObject({
      weekStartDate: '2024-09-16',
      weekNo: 3,
      dayCookbook: {
        cookDate: '2024-09-16',
        cookPictureList: { length: 2 },
        dishList: [
          { dishName: '番茄炒蛋', mealName: '彩虹午餐', mealSort: 3, ingredientList: [{}, { amount: 40 }, {}] },
          { dishName: '彩虹饭', dishTypeId: -1, dishNutrition: { energy: 187 } },
        ],
      },
    });
    await press(page, '编辑');
    await expect(button(page, '修改餐段彩虹午餐')).toBeVisible(); // as published, not as in the draft
    await sees(page, '晚餐'); // a meal that is still empty
  });

  await test.step('a father reads the recipes and shares them', async () => {
    const family = await world.open({ as: 'father', open: monday }, await context.newPage());
    await sees(family, '大米50g、玉米12.5g');
    await expect(family.getByLabel('有食谱')).toHaveCount(1);
    await expect(family.getByText(/^(编辑|刪除|复制)$/)).toHaveCount(0);
    await family.getByRole('tab', { name: '营养分析' }).click();
    await expect(family.getByText(/^\d+\.\d\dkcal$/)).toBeVisible();
    await family.getByRole('tab', { name: '今日食谱' }).click();
    await press(family, '查看图片2');
    await sees(family, '2 / 2');
    await pressBackKey(family);
    await press(family, '分享');
    const [shared] = await world.hostCalls('share', family);
    const link = new URL((shared?.args as [{ url: string }] | undefined)?.[0].url ?? '');
    expect(Object.fromEntries(link.searchParams)).toMatchObject({ date: '2024-09-16', type: 'true' });
  });
});

test('a cook copies Monday to Tuesday and changes it, copies the week to the next one, and deletes a day there', async ({
  page,
  world,
}) => {
  await world.time(saturday);
  const cook = world.as('cook');
  await cook.patch('/v1/safe/food/cookbooks/setting', { isUse: true });
  await cook.post('/v1/safe/food/cookbooks/copy/last_week', {
    ...{ date: '2024-09', weekNo: 3 },
    ...{ lastWeekDate: '2024-09', lastWeekNo: 2 },
  });
  const week = await cook.get<{ list: DayCookbook[] }>('/v1/safe/food/cookbooks/info?date=2024-09&weekNo=3');
  const [first, second] = week.list[0]?.dishList ?? [];
  const [line] = first?.ingredientList ?? [];

  await world.open({ as: 'cook', open: 'RecipeStack?date=2024-09-17' });
  await press(page, '复制');
  await press(page, '确定');
  await sees(page, '复制成功');
  await page.getByRole('tab', { name: '营养分析' }).click();
  await press(page, '编辑');
  await press(page, `${first?.dishName}的食材`);
  await grams(page, line?.ingredientName ?? '').fill('77');
  await press(page, '返回');
  await press(page, '继续填写');
  await press(page, '确认');
  await press(page, `${second?.dishName}的食材`);
  await press(page, '删除');
  await sees(page, '确认是否删除这个菜肴?');
  await press(page, '确认');
  await press(page, '发布');
  await sees(page, '保存成功');
  const [sent] = await sentDays(world, 'PATCH');
  expect(sent?.dayCookbook.dishList).toHaveLength((week.list[0]?.dishList.length ?? 0) - 1);
  expect(sent?.dayCookbook.dishList[0]?.ingredientList?.[0]?.amount).toBe(77);

  await press(page, '下一周');
  await press(page, '复制食谱');
  await chooseOption(page, /^复制前一周食谱/);
  await sees(page, '复制成功');
  await expect(page.getByLabel('有食谱')).toHaveCount(5);

  await press(page, '9月23日');
  await press(page, '复制');
  await chooseOption(page, '复制前一天食谱（将会覆盖当天内容）');
  await sees(page, '没有可复制的食谱，继续将清空当前内容，确定吗？');
  await press(page, '取消');
  await expect(page.getByLabel('有食谱')).toHaveCount(5);
  await press(page, '刪除');
  await sees(page, '确认删除该天食谱?');
  await press(page, '确认');
  await sees(page, '删除成功');
  await sees(page, '暂时还没有食谱哦~');
  await expect(page.getByLabel('有食谱')).toHaveCount(4);
});

test('without amounts in grams, a new dish joins those that were ticked before', async ({ page, world }) => {
  await world.time(saturday);
  await world.open({ as: 'cook', open: monday });
  await press(page, '发布');
  await page.getByText('增加菜肴').first().click();
  await press(page, '搜索');
  const search = page.getByPlaceholder('请输入您要搜索的菜肴');
  await search.fill('番茄');
  await tick(page, '番茄炒蛋');
  await search.fill('彩虹饭');
  await press(page, '添加');
  await press(page, '确认');
  for (const dish of ['番茄炒蛋', '彩虹饭']) await expect(button(page, `移除${dish}`)).toBeVisible();
});

import type { Page } from '@playwright/test';
import { expect, test, type World } from './preview';
import { button, chooseOption, host, press, sees, tap, waitForNoToast } from './userActions';

const PATH = '/v1/hardware';
const row = (page: Page, name: string) => button(page, new RegExp(`^${name}`)).filter({ visible: true });

type Cup = { studentId: number; studentName: string; cupNo?: string };
const cups = async (world: World, status: 1 | 2) => {
  const path = `${PATH}/classes/${await world.id('小一班')}/student-cups?status=${status}`;
  return (await world.as('teacher').get<{ studentCups: Cup[] }>(path)).studentCups;
};

test('a teacher assigns water cups by their codes, and she and the mother see how much the child drank', async ({
  page,
  world,
  context,
}) => {
  await world.time('2026-12-06 10:00'); // a Sunday: the preview adds no random records

  await test.step('the teacher removes a wrong cup from a child', async () => {
    await world.open({ as: 'teacher', open: 'DrinkWaterStack' });
    await sees(page, '宝贝总数：22');
    await page.getByRole('tab', { name: '水杯绑定' }).click();
    await row(page, '李沐辰').getByRole('button', { name: '解绑' }).click();
    await press(page, '确定');
    await sees(page, '解绑成功');
    await expect(row(page, '李沐辰')).toHaveCount(0);
  });

  await test.step("a cup that belongs to another child can't be assigned again", async () => {
    await page.getByRole('tab', { name: '未绑定' }).click();
    await row(page, '李沐辰').getByRole('button', { name: '绑定' }).click();
    await sees(page, '水杯编号：--');
    await waitForNoToast(page);
    await press(page, '绑定');
    await sees(page, '请扫描需要绑定的水杯码');
    const [other] = await cups(world, 1);
    await host(page, 'hold', other?.cupNo ?? '');
    await sees(page, `水杯编号：${other?.cupNo}`);
    await press(page, '绑定');
    await press(page, '确定');
    await sees(page, `该水杯已绑定${other?.studentName}`);
  });

  await test.step('the cup named in the confirmation is assigned, even if the camera scans another one meanwhile', async () => {
    await host(page, 'hold', 'A/1?x');
    await sees(page, '水杯编号：A/1?x');
    await press(page, '绑定');
    await sees(page, '确定为李沐辰绑定A/1?x的水杯');
    await host(page, 'hold', 'B-2');
    await sees(page, '水杯编号：B-2');
    await press(page, '确定');
    await sees(page, '绑定成功');
    await sees(page, '水杯编号：B-2');
    expect((await cups(world, 1)).find(({ studentName }) => studentName === '李沐辰')?.cupNo).toBe('A/1?x');
  });

  await test.step('the teacher searches for the next child without a cup', async () => {
    await waitForNoToast(page);
    await press(page, '绑定');
    await sees(page, '请选择需要绑定的学生');
    await press(page, '请选择学生');
    const [childWithoutCup] = await cups(world, 2);
    const name = page.getByPlaceholder('请输入宝贝姓名');
    await name.fill('没有这个名字');
    await name.press('Enter');
    await sees(page, '暂无数据');
    await press(page, '清除');
    const child = page.getByRole('radio', { name: childWithoutCup?.studentName });
    await child.click();
    await expect(child).toBeChecked();
    await press(page, '取消');
    await press(page, '返回');
    await expect(row(page, '李沐辰')).toHaveCount(0);
  });

  await test.step('the teacher sees how much the child drank', async () => {
    await world.as('teacher').post(`${PATH}/cups/${encodeURIComponent('A/1?x')}/drinks`, { drinkingAmount: 180 });
    await page.getByRole('tab', { name: '饮水统计' }).click();
    await expect(row(page, '李沐辰')).toContainText('180ml1次');
    await sees(page, '今日饮水总数：180');
    await press(page, '日期 2026-12-06');
    await chooseOption(page, '5日');
    await sees(page, '今日饮水总数：0');
  });

  await test.step('the mother sees how much her child drank, by day and month', async () => {
    const mother = await world.open(
      { as: 'parent', open: 'DrinkWaterStack?initialRoute=DrinkingDetail' },
      await context.newPage(),
    );
    await sees(mother, '当日饮水量：180ml');
    await sees(mother, '饮水量：180ml');
    await press(mother, '12月5日');
    await sees(mother, '当日饮水次数：0次');
    await sees(mother, '暂无饮水记录～');
    await press(mother, '上个月');
    await press(mother, '11月30日');
    await expect(mother.getByText(/^当日饮水量：[1-9]/)).toBeVisible();

    // While a month is loading, she can already go on to the next one.
    await world.faults({ path: '*/drinking-info', delay: 20_000 });
    await press(mother, '上个月');
    await button(mother, '上个月').click({ timeout: 10_000 });
    await sees(mother, '2026-09');
  });
});

test('a school without a water dispenser sees a page that says so, and a failed check for one can be retried', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', scene: 'empty', open: 'DrinkWaterStack' });
  await expect(page.getByLabel('学校尚未开通智慧饮水机')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);

  await world.faults({ path: '*/binding-check', status: 403, body: { message: '暂时无法查询' }, times: 1 });
  await world.open({ as: 'teacher', open: 'DrinkWaterStack' });
  await tap(page, '点击重试');
  await expect(page.getByLabel('学校尚未开通智慧饮水机')).toBeVisible();
});

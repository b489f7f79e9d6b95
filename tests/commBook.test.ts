import type { Page } from '@playwright/test';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { button, chooseOption, press, sees, swipeLeft, tap, waitForNoToast } from './userActions';

test.beforeEach(({ world }) => world.time('2026-12-21 10:00'));

const commentField = (page: Page) => page.getByPlaceholder(/^请在这里输入点评内容/).last();
const period = '2026.12.01至2026.12.31';

const openPeriods = async (world: World, as: string, page?: Page) => {
  const classId = await world.id('小一班');
  const open = `CommBookStack?initialRoute=CommBookListScreen&classId=${classId}&className=小一班`;
  return world.open({ as, open }, page);
};

test("the principal sets what a grade is reviewed on, and the teacher's review form shows it", async ({
  page,
  context,
  world,
}) => {
  await world.open({ as: 'principal', open: 'CommBookStack' });
  await press(page, '设置');
  await tap(page, '小班');
  await world.faults({ path: '*/commBook/items', body: {}, times: 1 });
  await press(page, '在园表现 10项');
  await press(page, '点击重试'); // saving the empty answer would delete all items of the grade
  await press(page, '移除愿意参加户外活动');
  await waitForNoToast(page);
  await press(page, '移除自己用勺子吃饭');
  await sees(page, '每个领域至少需要一个指标项');
  await page.getByText('添加点评项').first().click();
  await tap(page, '新增点评模版');
  await page.getByPlaceholder('请输入点评选项内容').fill('会自己系鞋带');
  await press(page, '确定');
  await page.getByRole('checkbox', { name: '会自己系鞋带' }).click();
  await press(page, '确定');
  await press(page, '移除自己用勺子吃饭');
  await press(page, '完成');
  await sees(page, '更新成功');
  await press(page, '在园表现 9项');
  await press(page, '返回');

  await press(page, /^在家表现/);
  await page.getByText('添加点评项').first().click();
  await tap(page, '新增点评模版');
  await page.getByPlaceholder('请输入点评选项内容').fill('会帮忙摆碗筷');
  await press(page, '确定');
  await expect(page.getByRole('checkbox', { name: '会帮忙摆碗筷' })).toBeVisible(); // among the items for home
  await press(page, '返回');
  await press(page, '返回');

  await press(page, '点评频率设置 每月一次');
  await page.getByRole('radio', { name: '每周一次' }).click();
  await world.faults({ path: '*/items-frequency', status: 500, times: 1 });
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '确定'); // the picker has stayed open
  await expect(page.getByRole('button', { name: '点评频率设置 每周一次' })).toBeVisible();

  const teacher = await openPeriods(world, 'teacher', await context.newPage());
  await press(teacher, '立即点评');
  await tap(teacher, '去点评');
  await expect(teacher.getByRole('radiogroup', { name: '会自己系鞋带' })).toBeVisible();
  await expect(teacher.getByRole('radiogroup', { name: '愿意参加户外活动' })).toHaveCount(0);
});

test("a teacher can begin a period even if the class's latest one can't be loaded", async ({ page, world }) => {
  await openPeriods(world, 'teacher', page);
  await press(page, '新建一期');
  await expect(page.getByText(/^你所选的学期的时间为/)).toBeVisible();
  await world.faults({ path: '*/periods-last', status: 500 });
  await press(page, '确定');
  await sees(page, '创建成功');
});

test('if the platform marks two terms as current, pages show the last, and a new period gets the first', async ({
  page,
  world,
}) => {
  const term = { year: '2026-2027', is_current: 1, start_date: '2026-08-01', end_date: '2027-01-31' };
  const body = [
    { ...term, type: 1, term_name: '第一学期' },
    { ...term, type: 2, term_name: '第二学期' },
  ];
  await world.faults({ path: '*/commBook/terms', body });
  await openPeriods(world, 'teacher', page);
  await expect(page.getByRole('button', { name: '第二学期' })).toBeVisible();
  const [periods] = await world.requests('/periods-statistics');
  expect(periods?.query).toMatchObject({ year: '2026-2027', type: '2' });
  await press(page, '新建一期');
  await expect(page.getByRole('button', { name: '选择学期 第一学期' })).toBeVisible();
});

test('a review goes from the teacher to both parents, and their answer comes back', async ({
  page: teacher,
  context,
  world,
}) => {
  await test.step('the teacher begins a period', async () => {
    await openPeriods(world, 'teacher', teacher);
    await press(teacher, '新建一期');
    await expect(teacher.getByText('你所选的学期的时间为：2026-09-01 ~ 2027-01-31')).toBeVisible();
    const question = `所选时间内已有“${period}”，仍要新建一期吗？`;
    await press(teacher, '确定');
    await sees(teacher, question);
    await press(teacher, '取消');
    await expect(teacher.getByText(question)).toHaveCount(0);
    expect(await world.requests('/commBook/periods', 'POST')).toHaveLength(0);
    await press(teacher, '确定');
    await sees(teacher, question);
    await press(teacher, '确定');
    await sees(teacher, '创建成功');
    await sees(teacher, '本期还有22位学生的在园表现未点评');
  });

  await test.step('she writes a review, and sends it', async () => {
    await press(teacher, '立即点评');
    await press(teacher, '李沐辰');
    await waitForNoToast(teacher);
    await press(teacher, '发送');
    await sees(teacher, '请填写评语');
    await teacher.getByRole('radio', { name: '喜欢听故事4星' }).click();
    await tap(teacher, '评语模版');
    await waitForNoToast(teacher);
    await press(teacher, '确定');
    await sees(teacher, '请选择评语模板');
    await teacher.getByPlaceholder('请输入关键词').fill('绘本');
    await teacher.keyboard.press('Enter');
    await chooseOption(teacher, /^宝贝喜欢听故事/);
    await tap(teacher, '评语模版');
    await chooseOption(teacher, /^宝贝做事专注/); // replaces the text without a question, as she hasn't typed anything herself
    await expect(commentField(teacher)).toHaveValue(/^宝贝做事专注/);
    await commentField(teacher).fill('沐辰喜欢听故事，还会讲给大家听。');
    await pick(teacher, () => press(teacher, '上传图片'), photo(400, 300));
    await expect(teacher.getByRole('button', { name: '查看图片1' })).toBeVisible();
    await press(teacher, '发送');
    await sees(teacher, '发送成功');
    await sees(teacher, '已发送(1)');
  });

  await test.step("a review that can't be sent shows an error and stays in the list of unsent ones", async () => {
    await waitForNoToast(teacher);
    await world.faults({ path: '*/records-send', status: 500, times: 1 });
    await press(teacher, '董安然');
    await commentField(teacher).fill('安然会照顾植物。');
    await press(teacher, '发送');
    await sees(teacher, '系统错误，请稍后再试');
    await teacher.getByRole('tab', { name: '未发送(1)' }).click();
    await press(teacher, '董安然');
    await press(teacher, '发送');
    await sees(teacher, '发送成功');
    await press(teacher, '返回');
  });

  const mother = await world.open(
    { as: 'parent', open: 'CommBookStack?initialRoute=ParentIndexScreen' },
    await context.newPage(),
  );

  await test.step('the mother reads it, and begins an answer', async () => {
    await press(mother, '立即填写');
    await sees(mother, `${period}点评`);
    await mother.getByRole('tab', { name: '在园表现' }).click();
    await sees(mother, '沐辰喜欢听故事，还会讲给大家听。');
    await expect(mother.getByLabel('喜欢听故事4星')).toBeVisible();
    await mother.getByRole('tab', { name: '在家表现' }).click();
    await mother.getByRole('radio', { name: '自己洗手、擦嘴3星' }).click();
    await commentField(mother).fill('回家会讲故事');
  });

  await test.step("the father, with the same page open, can't overwrite her answer but can add to it", async () => {
    const father = await world.open(
      { as: 'father', open: 'CommBookStack?initialRoute=ParentIndexScreen' },
      await context.newPage(),
    );
    await press(father, '立即填写');
    await commentField(father).fill('爸爸写的');
    await mother.bringToFront();
    await press(mother, '保存');
    await sees(mother, '保存成功');
    await expect(mother.getByText('本期的在家表现还没有填写哦')).toHaveCount(0);
    await father.bringToFront();
    await press(father, '保存');
    await sees(father, '家人已填写本期的在家表现，请返回查看');
    await press(father, '返回');
    await press(father, '离开');
    await expect(father.getByText('本期的在家表现还没有填写哦')).toHaveCount(0);
    await father.getByRole('button', { name: period }).first().click();
    await press(father, '修改');
    await expect(commentField(father)).toHaveValue('回家会讲故事');
    await commentField(father).fill('回家会讲故事，也会自己收玩具');
    await press(father, '保存');
    await sees(father, '修改成功');
  });

  await test.step('the teacher reads the answer, and reminds the others', async () => {
    await teacher.bringToFront();
    await teacher.getByRole('tab', { name: '在家表现' }).click();
    await teacher.getByRole('tab', { name: '已填写(1)' }).click();
    await press(teacher, '李沐辰');
    await sees(teacher, '回家会讲故事，也会自己收玩具');
    await expect(teacher.getByLabel('自己洗手、擦嘴3星')).toBeVisible();
    await press(teacher, '返回');
    await teacher.getByRole('tab', { name: '未读(21)' }).click();
    await press(teacher, '一键提醒');
    await sees(teacher, '发送成功');
    const [{ body } = { body: {} }] = await world.requests('/records-remind');
    expect(body).toMatchObject({ type: 1, studentIds: { length: 21 } });
  });
});

test('a teacher reviews several children at once, removes one whom a colleague has reviewed, and keeps her text', async ({
  page,
  world,
}) => {
  await openPeriods(world, 'teacher');
  await press(page, '立即点评');
  await press(page, '批量点评');
  await sees(page, '请先选择要点评的学生');
  const boxes = page.getByRole('checkbox');
  for (const place of [0, 1, 2, 3, 4, 5]) await boxes.nth(place).click();
  await sees(page, '已选6条');
  const reviewedChild = (await boxes.nth(1).getAttribute('aria-label')) ?? '';
  await press(page, '批量点评');
  await commentField(page).fill('这个月大家都很棒');

  const periodId = 10101;
  const studentIds = [await world.id(reviewedChild)];
  await world.as('principal').post('/app/v1/commBook/records', { periodId, studentIds, content: '园长点评' });
  await press(page, '保存');
  await sees(page, `${reviewedChild}已有点评，请移除后再提交`);
  await sees(page, '已点评');
  await button(page, `移除${reviewedChild}`).locator('xpath=..').tap(); // a tap on the face removes nobody
  await press(page, `移除${reviewedChild}`);
  await expect(commentField(page)).toHaveValue('这个月大家都很棒');

  // The reviews are saved, but the answer is lost: she can go on writing.
  await waitForNoToast(page);
  await world.faults({ path: '*/records', method: 'POST', lose: true, times: 1 });
  await press(page, '保存');
  await sees(page, '网络中断，可能已提交成功');
  await commentField(page).fill('这个月大家都很棒，下个月继续加油');
  await press(page, '保存');
  await press(page, '确定');
  await sees(page, '保存成功');

  await page.getByRole('tab', { name: /^未发送/ }).click();
  await page.getByRole('checkbox', { name: '全选' }).last().click();
  await press(page, '批量发送');
  await sees(page, '发送成功');
  await expect(page.getByRole('tab', { name: '未发送(0)' })).toBeVisible();
});

test('the chosen term also applies on the next page, and a teacher renames a period and deletes it with its reviews', async ({
  page,
  world,
}) => {
  const chooseTerm = async (from: string, to: string) => {
    await press(page, `${from}季学期`);
    await chooseOption(page, `${to}季学期`);
  };
  await world.faults({ path: '*/commBook/terms', status: 403, times: 1 });
  await world.open({ as: 'teacher', open: 'CommBookStack' });
  await sees(page, '数据获取失败！');
  await press(page, '选择学期'); // reloads the terms
  await chooseTerm('2026年秋', '2026年春');
  await sees(page, '完成进度 100%');
  await press(page, '小一班');
  await expect(page.getByRole('button', { name: '2026.08.01至2026.08.31' })).toBeVisible();
  await chooseTerm('2026年春', '2026年秋');

  await swipeLeft(page, page.getByRole('button', { name: period }));
  await page.getByRole('button', { name: '修改名称' }).first().click();
  const field = page.getByPlaceholder('请输入名称');
  await expect(field).toHaveValue(period);
  await field.fill('');
  await waitForNoToast(page); // the message about the terms may still be shown
  await press(page, '确定');
  await sees(page, '请输入名称');
  await field.fill('十二月');
  await press(page, '确定');
  await sees(page, '修改成功');
  await expect(page.getByRole('button', { name: '十二月' })).toBeVisible();

  await swipeLeft(page, page.getByRole('button', { name: '十二月' }));
  await page.getByRole('button', { name: '删除' }).first().click();
  await sees(page, '删除后在园表现和在家表现都会删除，确认删除吗？');
  await press(page, '确定');
  await sees(page, '删除成功');
  await expect(page.getByRole('button', { name: '十二月' })).toHaveCount(0);
  await sees(page, '在园表现设置 2期/2期');

  // An old link to a deleted period says that the period is gone. A parent's page shows the own child, whatever the link says.
  const open = 'CommBookStack?initialRoute=CommentDetailScreen&periodId=10101&studentId=512&studentName=王一一';
  await world.open({ as: 'parent', open });
  await sees(page, '该期家园联系册不存在或已删除');
  await sees(page, '李沐辰点评');
  const studentId = String(await world.id('李沐辰'));
  for (const { query } of await world.requests('/records-detail')) expect(query).toMatchObject({ studentId });
});

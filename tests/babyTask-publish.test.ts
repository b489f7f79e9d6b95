import type { Page } from '@playwright/test';
import type { BabyTask, PublishedTask } from '#/screens/babyTask/requests/tasks';
import { checkIn, publishTask } from './babyTasks';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { button, card, chooseOption, holdUploads, press, sees, tap, webPage } from './userActions';

const home = 'BabyTaskStack?initialRoute=TeacherIndexScreen';
const row = (page: Page, title: string) => page.getByRole('button', { name: title }).filter({ visible: true });

const publishedTasks = async (world: World) => {
  const path = '/v1/interaction/familyTask/teacher/list';
  const { data } = await world.as('teacher').post<object, { data: PublishedTask[] }>(path, { keyword: '' });
  return data;
};

const loadTask = async (world: World, title: string) => {
  const taskId = (await publishedTasks(world)).find((task) => task.title === title)?.taskId;
  const { data } = await world
    .as('teacher')
    .get<{ data: BabyTask }>(`/v1/interaction/familyTask/info?taskId=${taskId}`);
  return data;
};

async function chooseClasses(page: Page, ...names: string[]) {
  await press(page, /^发布范围/);
  for (const name of names) await page.getByRole('checkbox', { name, exact: true }).click();
  await press(page, `确定(${names.length})`);
}

test('a teacher publishes a task from a template that many use, and withdraws it before it begins', async ({
  page,
  world,
}) => {
  await world.time('2026-12-01 09:00');
  await world.open({ as: 'teacher', open: home });
  await press(page, '查看全部');
  await row(page, '我会自己刷牙').click();
  await expect(page.getByText('7天内完成7次打卡')).toBeVisible();
  await press(page, '立即发布');
  await sees(page, '请选择发送范围');
  await chooseClasses(page, '小一班');
  await press(page, /^任务开始时间/);
  await chooseOption(page, '9日');
  await sees(page, '结束时间不能早于开始时间');
  await press(page, /^任务开始时间/);
  await chooseOption(page, '3日');
  await expect(row(page, '打卡天数')).toContainText('5天');
  await press(page, /^打卡天数/);
  await chooseOption(page, '6天');
  await expect(row(page, '任务结束时间')).toContainText('2026年12月09日 09时00分');
  await press(page, '立即发布');
  await sees(page, '发布成功');
  await press(page, '知道了'); // closes the message about the earned flowers
  expect(await loadTask(world, '我会自己刷牙')).toMatchObject({ templateId: 2, templateCateName: '生活习惯' });

  await press(page, '返回');
  await page.getByRole('tab', { name: '已发布' }).click();
  const upcomingTask = page.getByRole('button', { name: /我会自己刷牙 2 天后开始/ });
  await expect(upcomingTask).toBeVisible();
  await world.faults({ path: '*/cancel', status: 500, times: 1 });
  await button(card(page, '我会自己刷牙'), '撤销').click();
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '确定');
  await sees(page, '撤销成功');
  await expect(upcomingTask).toBeHidden();
});

test('a teacher restores the draft of a task, and publishes it to two classes', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: home });
  await press(page, '新建任务');
  await press(page, '返回'); // nothing would be lost, so nothing is asked
  await press(page, '新建任务');
  await page.getByPlaceholder('请输入标题').fill('一起数星星');
  await page.getByPlaceholder('请输入任务详情').fill('晚上看看天空。');
  const finishUpload = await holdUploads(page);
  await pick(page, () => press(page, '添加图片'), photo(40, 30), photo(30, 40));
  await press(page, '返回');
  await press(page, '保存');
  await sees(page, '文件正在上传，请稍候');
  finishUpload();
  await expect(page.getByRole('button', { name: /^查看图片/ })).toHaveCount(2);
  await press(page, '返回');
  await press(page, '保存');

  await world.open({ as: 'teacher', open: home });
  await press(page, '新建任务');
  await page.getByPlaceholder('请输入标题').fill('一起看月亮');
  await press(page, '点击恢复');
  await press(page, '取消');
  await expect(page.getByPlaceholder('请输入标题')).toHaveValue('一起看月亮');
  await press(page, '点击恢复');
  await press(page, '确定');
  await expect(page.getByPlaceholder('请输入标题')).toHaveValue('一起数星星');
  await press(page, '删除图片2');
  await chooseClasses(page, '小一班', '大三班');
  await world.faults({ path: '*/publish', status: 500, times: 1 });
  await press(page, '立即发布');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '立即发布');
  await sees(page, '发布成功');
  await press(page, '知道了');
  const task = await loadTask(world, '一起数星星');
  expect(task.deptIds.split(',')).toHaveLength(2);
  expect(task.resource).toHaveLength(1);

  await test.step('a saved draft is no longer offered after she has published another task', async () => {
    const draft = page.getByText('发现上次未发布任务');
    await press(page, '新建任务');
    await expect(page.getByPlaceholder('请输入标题')).toHaveValue('');
    await expect(draft).toBeHidden();
    await page.getByPlaceholder('请输入标题').fill('一起看月亮');
    await press(page, '返回');
    await press(page, '保存');
    await press(page, '新建任务');
    await expect(draft).toBeVisible();
    await page.getByPlaceholder('请输入标题').fill('一起看云');
    await page.getByPlaceholder('请输入任务详情').fill('云像什么？');
    await chooseClasses(page, '小一班');
    await press(page, '立即发布');
    await sees(page, '发布成功');
    await press(page, '知道了');
    await press(page, '新建任务');
    await expect(page.getByPlaceholder('请输入标题')).toHaveValue('');
    await expect(draft).toBeHidden();
  });
});

test('a teacher edits the text of a template with pictures before publishing it', async ({ page, world }) => {
  // The editor's web page may report its own empty text before it gets the text of the template.
  await page.addInitScript(() => {
    if (location.pathname.endsWith('/notice/editor')) parent.postMessage('{"data":"<p>空白</p>"}', '*');
  });
  await world.open({ as: 'teacher', open: 'BabyTaskStack?initialRoute=TemplateDetailScreen&id=1' });
  await press(page, '编辑');
  await page.getByPlaceholder('请输入标题').fill('一周睡前阅读');
  await webPage(page).getByText('每天睡前和孩子一起读一本绘本').click();
  await page.keyboard.type('（爸爸也来）');
  await chooseClasses(page, '小一班');
  await press(page, '立即发布');
  await sees(page, '发布成功');
  await press(page, '知道了');
  const { content, templateId } = await loadTask(world, '一周睡前阅读');
  expect(content).toMatch(/<h2>.*<img /);
  expect(content).toContain('爸爸也来');
  expect(templateId).toBe(1);

  await tap(page, '查看详情');
  await expect(webPage(page).getByRole('heading', { name: '21天睡前阅读打卡' })).toBeVisible();
});

test('the end of a published task can be changed, but not its start, number of days or classes', async ({
  page,
  world,
}) => {
  await world.time('2026-12-01 09:00');
  const form = 'BabyTaskStack?initialRoute=CreateTaskScreen';
  await world.faults({ path: '*/familyTask/info', status: 500 });
  await world.open({ as: 'teacher', open: `${form}&taskId=10101` });
  await expect(page.getByText('数据获取失败！')).toBeVisible();
  await world.faults();
  const before = await loadTask(world, '21天睡前阅读打卡');
  await press(page, '点击重试');
  await expect(row(page, '任务结束时间')).toBeVisible();
  for (const name of ['发布范围', '打卡天数', '任务开始时间']) await expect(row(page, name)).toBeHidden();
  await press(page, /^任务结束时间/);
  await chooseOption(page, '30日');
  await press(page, '立即发布');
  await sees(page, '修改成功');
  expect(await loadTask(world, before.title)).toEqual({ ...before, endDate: before.endDate.replace(/-\d\d /, '-30 ') });
});

test('a teacher publishes an ended task again, with a new time and newly chosen classes', async ({ page, world }) => {
  await world.time('2026-12-01 09:00');
  await world.open({ as: 'teacher', open: home });
  await page.getByRole('tab', { name: '已发布' }).click();
  await press(page, '搜索');
  await page.getByPlaceholder('请输入关键词').fill('风筝');
  await row(page, '一起放风筝 已截止').first().click();
  await press(page, '重新发布');
  await chooseClasses(page, '小二班');
  await press(page, '立即发布');
  await sees(page, '发布成功');
  await press(page, '知道了');
  await expect(row(page, '一起放风筝 1 天后截止')).toContainText('小二班');
});

test('the statistics tell by day who has checked in', async ({ page, world }) => {
  const id = await publishTask(world);
  await checkIn(world, 'parent', id);
  await world.time('2026-12-02 09:00');

  const link = `BabyTaskStack?initialRoute=TaskStatisticScreen&taskId=${id}&startDays=1.04&needClockinNum=2`;
  await world.open({ as: 'teacher', open: link });
  await expect(page.getByText('第2天 2026-12-02')).toBeVisible();
  await page.getByRole('tab', { name: '未打卡' }).click();
  await expect(page.getByText('李沐辰')).toBeVisible();
  await press(page, /^打卡日期/);
  await chooseOption(page, '3日');
  await sees(page, '所选日期不能大于当前时间');
  await press(page, /^打卡日期/);
  await chooseOption(page, '1日');
  await page.getByRole('tab', { name: '已打卡' }).click();
  await expect(page.getByText('第1/2次')).toBeVisible();
});

import { fillDaysUntil } from './attendanceRecord';
import { expect, test } from './preview';
import { chooseOption, front, host, press, sees, tap, waitForNoToast, webPage } from './userActions';

const FRIDAY = '2026-10-30 16:30';
const MONDAY = '2026-11-02 07:30';
/** The clock of such a phone is eight hours behind: on Monday at 07:30 it still shows Sunday. */
const slow = { ahead: -480 };

/** Links to pages that show the current day, with what they show on that Friday and on the Monday after it. */
const pages = [
  ['AttendanceTab?initialRoute=CheckInScreen', '2026-10-30', '2026-11-02'],
  ['AttendanceTab?initialRoute=StatisticsScreen', '2026-10-30', '2026-11-02'],
  ['AttendanceStack?initialRoute=DailyStatisticsScreen&type=2&date=2026-10-30', '2026-10-30', '2026-11-02'],
  ['AttendanceStack?initialRoute=MonthStatisticsScreen', '2026-10', '2026-11'],
  ['AttendanceStack?initialRoute=MonthlySummaryScreen&date=2026-10', '2026-10', '2026-11'],
  ['AttendanceStack?initialRoute=EnterLeaveScreen', '2026-10-30', '2026-11-02'],
  ['AttendanceStack?initialRoute=LeaveCreateScreen', /^2026-10-30 /, /^2026-11-02 /],
  ['BabyTaskStack?initialRoute=TaskStatisticScreen', '2026-10-30', '2026-11-02'],
  ['BabyTaskStack?initialRoute=CreateTaskScreen', '2026年10月30日 16时30分', /^2026年11月02日 /],
  ['ContactStack?initialRoute=AddEditStudentScreen', '2026-10-30', '2026-11-02'],
  ['GrowthArchivesStack?initialRoute=ContentEditorScreen', /^2026\s年\s10\s月\s30\s日/, /^2026\s年\s11\s月\s02\s日/],
  ['WeeklyPlanStack', '2026年10月 第4周', '2026年11月 第1周'],
] as const;

test('pages left open since Friday show the date of Monday, even if the clock of the phone still shows Sunday', async ({
  page,
  world,
}) => {
  await world.time(FRIDAY);
  await world.open({ as: 'principal', ...slow });
  const expectInFront = (text: string | RegExp) =>
    expect(front(page).getByText(text, { exact: true }).filter({ visible: true }).first()).toBeVisible();
  for (const [link, friday] of pages) {
    await host(page, 'open', `rn://${link}`);
    await expectInFront(friday);
  }
  await world.time(MONDAY);
  for (const [, , monday] of pages.toReversed()) {
    await expectInFront(monday);
    await host(page, 'close');
  }
});

test('children selected on Friday are no longer selected on Monday, and a date that the teacher has chosen stays', async ({
  page,
  world,
}) => {
  await fillDaysUntil(world, '2026-10-29');
  await world.time(FRIDAY);
  const link = 'AttendanceStack?initialRoute=BatchCheckInScreen&dateVal=2026-10-30';
  await world.open({ as: 'teacher', open: link, ...slow });
  await sees(page, /^未签到:\d+人$/); // "全选" ticks only those who have loaded
  await page.getByRole('checkbox', { name: '全选', exact: true }).click();
  await expect(page.getByText('已选0人')).toBeHidden();
  await world.time(MONDAY);
  await sees(page, '2026-11-02');
  await sees(page, '未签到:22人');
  await sees(page, '已选0人');

  await press(page, '2026-11-02');
  await page.getByRole('radio', { name: '10月', exact: true }).click();
  await chooseOption(page, '30日');
  await host(page, 'open', 'rn://AttendanceTab?initialRoute=StatisticsScreen');
  await sees(page, '2026-11-02');
  await world.time('2026-11-03 07:30');
  await sees(page, '2026-11-03');
  await host(page, 'close');
  await sees(page, '2026-10-30');
});

test('a notice from an old draft is published as pinned, even if the clock of the phone is ten days slow', async ({
  page,
  world,
}) => {
  await world.time(FRIDAY);
  await world.open({ as: 'teacher', open: 'NoticeStack', ahead: -14_400 });
  await press(page, '发通知');
  await press(page, '新建空白通知');
  await page.getByPlaceholder('请输入标题').fill('秋季体检');
  await webPage(page).getByRole('textbox', { name: '正文' }).click();
  await page.keyboard.type('请带好体检本');
  await page.getByRole('switch', { name: '置顶展示' }).click();
  await sees(page, '2026-11-06 16:30');
  await press(page, '保存草稿');
  await sees(page, '保存成功');
  await press(page, '返回');
  await press(page, '返回');

  await world.time('2026-11-10 09:00:30'); // the phone may lag by a second
  await page.getByRole('tab', { name: '草稿' }).click();
  await tap(page, '秋季体检');
  await sees(page, '2026-11-17 09:00');
  await press(page, '发布范围 请选择发布范围');
  await page.getByRole('radio', { name: '全园可见' }).click();
  await press(page, '完成');
  await press(page, '预览');
  await waitForNoToast(page);
  await press(page, '完成');
  await sees(page, '发布成功');
  const { data } = await world.as('teacher').get<{ data: object[] }>('/v1/interaction/notices/mine?page=1');
  expect(data).toContainEqual(expect.objectContaining({ title: '秋季体检', isTop: 1 }));
});

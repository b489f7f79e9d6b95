import { fillDaysUntil, passGate } from './attendanceRecord';
import { expect, test } from './preview';
import { press, pressBackKey, sees, tap } from './userActions';

const HOME = 'AttendanceTab';

test('a parent and a teacher see the same counts for a child, and only the parent can apply for a missing punch', async ({
  page,
  world,
  context,
}) => {
  await fillDaysUntil(world, '2026-11-20');
  await world.time('2026-11-25 19:00');
  await passGate(world, '李沐辰', '2026-11-25 08:47:00');
  await world.faults({ path: '*/adver-rules', delay: 1000 });
  await world.open({ as: 'parent', open: HOME });
  const counts = page.getByRole('button', { name: /出勤.*缺卡/ });
  await expect(counts).toHaveText(/^\d+天出勤/);
  await expect(page.getByText('当前班次：')).toBeVisible();
  expect(await page.getByText('周末亲子乐园').count()).toBe(1); // shown with the rest, so that the ad moves nothing
  // The screen doesn't repeat the request that was sent ahead for its link.
  const countDayRequests = async () => (await world.requests('/record/myCheckin')).length;
  expect(await countDayRequests()).toBe(1);
  await press(page, '11月24日');
  await expect.poll(countDayRequests).toBe(2);
  await press(page, '11月25日');
  await expect(page.getByText('当前班次：')).toBeVisible();
  expect(await world.requests('/statistic/calendar')).toHaveLength(1); // it is still the same month

  const teacher = await world.open({ as: 'teacher', open: HOME }, await context.newPage());
  await press(teacher, /^李沐辰/);
  await expect(teacher.getByRole('heading', { name: '李沐辰' })).toBeVisible();
  await expect(teacher.getByRole('button', { name: /出勤.*缺卡/ })).toHaveText((await counts.textContent()) ?? '');
  await expect(teacher.getByText('申请补卡 >>')).toHaveCount(0);
  await expect(teacher.getByRole('button', { name: '修改结果' })).toHaveCount(2);

  await page.bringToFront();
  await press(page, /申请补卡/);
  await expect(page.getByRole('heading', { name: '申请补卡' })).toBeVisible();
  await press(page, '返回');
  await press(page, '考勤周报');
  const [report] = await world.hostCalls('launch');
  expect(report?.args).toEqual([expect.stringMatching(/^http:\/\/[\w:/]+\/attendance\/weeklyReport\?/)]);
  await pressBackKey(page);
  await counts.click();
  await expect(page.getByRole('heading', { name: '月汇总' })).toBeVisible();
});

test("a day or month that can't be loaded doesn't show the numbers of another one", async ({ page, world }) => {
  await world.time('2026-11-25 18:00');
  await world.open({ as: 'parent', open: HOME });
  await expect(page.getByText('上课时间:08:30')).toBeVisible();
  await press(page, '11月26日');
  await sees(page, '所选日期不能大于当前日期！');

  await world.faults({ path: '*/myCheckin', status: 403 }, { path: '*/calendar', status: 403 });
  await press(page, '展开整月');
  await press(page, '11月23日');
  await expect(page.getByText('数据获取失败！')).toBeVisible();
  await expect(page.getByText('上课时间:08:30')).toHaveCount(0);
  await press(page, '上个月');
  await expect(page.getByText(/本月统计获取失败/)).toBeVisible();
  await expect(page.getByText('数据获取失败！')).toBeVisible();
  await expect(page.getByText('0天')).toHaveCount(0);
  await world.faults();
  await press(page, /本月统计获取失败/); // reloads the day, too
  await expect(page.getByRole('button', { name: /出勤.*缺卡/ })).toHaveText(/^\d+天出勤/);
  await expect(page.getByText('当前班次：')).toBeVisible();
});

test('the principal looks through the punches by day and by name, and a teacher sees no tab for colleagues', async ({
  page,
  world,
}) => {
  await fillDaysUntil(world, '2026-11-20');
  await world.time('2026-11-25 12:00');
  await passGate(world, '李沐辰', '2026-11-25 08:20:00');
  await passGate(world, '陈一诺', '2026-11-25 08:21:00');
  await passGate(world, '李沐辰', '2026-11-24 08:22:00');
  await world.open({ as: 'principal', open: HOME });
  await expect(page.getByText('08:21')).toBeVisible();
  await expect(page.getByRole('button', { name: '后一天' })).toBeDisabled();
  await world.time('2026-11-26 07:00'); // the page has stayed open over night
  await page.getByRole('tab', { name: '申请' }).click();
  await page.getByRole('tab', { name: '签到' }).click();
  await expect(page.getByText('2026-11-26')).toBeVisible();
  await expect(page.getByText('暂时没有相关数据')).toBeVisible();
  await press(page, '前一天');
  await press(page, '前一天');
  await expect(page.getByText('08:22')).toBeVisible();
  await expect(page.getByText('08:20')).toHaveCount(0);
  await press(page, '后一天');

  await page.getByPlaceholder('按姓名搜索').fill('一诺');
  await expect(page.getByText('李沐辰')).toHaveCount(0);
  await expect(page.getByText('陈一诺')).toBeVisible();

  await page.getByRole('tab', { name: '老师' }).click();
  await expect(page.getByText('老师点名')).toBeVisible();
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('当前班次：')).toBeVisible();

  await world.open({ as: 'teacher', open: `${HOME}?checkInTabIndex=0` });
  await expect(page.getByRole('tab', { name: '我的', selected: true })).toBeVisible();
  await expect(page.getByRole('tab', { name: '老师' })).toHaveCount(0);
});

test("the principal searches who passed the gate in a time range, and opens a child's calendar from there", async ({
  page,
  world,
}) => {
  await fillDaysUntil(world, '2026-11-20');
  await world.time('2026-11-25 18:00');
  await passGate(world, '李沐辰', '2026-11-25 08:20:00');
  await world.open({ as: 'principal', open: 'AttendanceStack?initialRoute=EnterLeaveScreen' });
  await world.faults({ path: '*/inOut', status: 403, times: 1 });
  await press(page, '查询');
  await press(page, '点击重试');
  await press(page, /^小一班.*1 人/);
  await tap(page, '李沐辰');
  await expect(page.getByText('2026年11月')).toBeVisible();
  await press(page, '返回');

  await press(page, '前一天');
  await expect(page.getByText('小一班')).toHaveCount(0);
  await press(page, '查询');
  await expect(page.getByRole('button', { name: /^小一班.*0 人/, expanded: true })).toBeVisible(); // still open
});

test('the settings offer to register faces only if the school has a terminal for it', async ({ page, world }) => {
  const entries = page
    .locator('.root')
    .getByRole('button', { name: /卡|人脸/ })
    .filter({ visible: true });
  const open = (as: string) => world.open({ as, open: `${HOME}?initialRoute=AttendanceSetting` });
  await world.faults({ path: '*/faces/status', body: {}, times: 1 });
  await open('teacher');
  await expect(entries).toHaveText(['绑定考勤卡', '学生考勤卡管理']);
  await page.getByRole('tab', { name: '签到' }).click();
  await page.getByRole('tab', { name: '设置' }).click();
  await expect(entries).toHaveText(['绑定考勤卡', '我的人脸录入', '学生人脸管理', '学生考勤卡管理']);
  await open('parent');
  await expect(entries).toHaveText(['绑定考勤卡', '我的人脸录入']);
});

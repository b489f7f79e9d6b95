import { fillDaysUntil, passGate } from './attendanceRecord';
import { expect, test, type World } from './preview';
import { press, sees, tap } from './userActions';

/** Calls the roll on the first school day of a month, so that the month has the same counts: one child late, one on leave. */
async function callRoll(world: World) {
  const date = '2026-12-01';
  await fillDaysUntil(world, '2026-11-30');
  await world.as('teacher').post('/v1/affairs/attendance/leave/batch/apply', {
    ...{ type: 1, startTime: `${date} 08:00:00`, endTime: `${date} 17:00:00`, leaveRole: 2 },
    leaveUser: [await world.id('董安然')],
  });
  await world.time(`${date} 10:30`);
  await passGate(world, '李沐辰', `${date} 08:42`);
}

test('the statistics by day, month, class and child show the same counts', async ({ page, world }) => {
  await callRoll(world);
  await world.open({ as: 'principal', open: 'AttendanceTab?initialRoute=StatisticsScreen' });
  const expectedCounts = '22人应出勤1人已出勤20人缺勤0人缺卡1人请假1人迟到0人早退';
  const ofClass = page.getByRole('button', { name: /^小一班/ }).last();
  await expect(ofClass).toContainText(expectedCounts);
  await expect(page.getByText('应出勤198人')).toBeVisible();

  await page.getByRole('radio', { name: '月' }).click();
  await expect(page.getByText('2026-12', { exact: true })).toBeVisible();
  await expect(ofClass).toContainText(expectedCounts);
  await press(page, '全园统计详情');
  await expect(page.getByText('请选择班级')).toBeVisible();
  expect((await world.requests('/classStudentMonth')).map(({ query }) => query)).toEqual([{ month: '2026-12' }]);
  await press(page, '返回');
  await ofClass.click();

  await expect(page.getByText('小班小一班')).toBeVisible();
  await page.getByPlaceholder('按姓名搜索').last().fill('李沐辰');
  await expect(page.getByText('董安然')).toBeHidden();
  const ofChild = page.getByRole('button', { name: /李沐辰/ }).last();
  await expect(ofChild).toContainText('1天出勤0天缺勤0天请假1次迟到0次早退0次缺卡');
  await ofChild.click();

  const month = page.getByRole('button', { name: /出勤.*缺卡/ }).last();
  await expect(month).toContainText('1天出勤0天缺勤0次请假1次迟到0次早退0次缺卡');
  await month.click();
  await tap(page, '迟到 1 次');
  await expect(page.getByText('2026-12-01 (周二) 迟到12分钟')).toBeVisible();
});

test("a day that can't be loaded shows no counts of another day, and can be loaded again", async ({ page, world }) => {
  await callRoll(world);
  await world.open({ as: 'teacher', open: 'AttendanceTab?initialRoute=StatisticsScreen' });
  await expect(page.getByText('宝贝统计')).toBeVisible();
  const ofClass = page.getByRole('button', { name: /^小一班/ });
  await expect(ofClass).toBeVisible();

  await world.faults({ path: '*/peopleDay', status: 403, body: { message: '暂时无法使用' } });
  await press(page, '前一天');
  await sees(page, '暂时无法使用');
  await expect(page.getByText('2026-11-30')).toBeVisible();
  await expect(ofClass).toBeHidden();
  await world.faults();
  await press(page, '点击重试');
  await expect(ofClass).toContainText('22人应出勤');
  await expect(ofClass).not.toContainText('22人应出勤1人已出勤');
});

import type { Page } from '@playwright/test';
import { startSchoolDay } from './attendanceRecord';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { chooseOption, host, press, sees } from './userActions';

const link = 'AttendanceStack?initialRoute=DailyStatisticsScreen&type=2';

const child = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const lastBody = async (world: World, path: string) => (await world.requests(path)).at(-1)?.body;

test('a teacher checks in one child with a photo and others as a batch, then cancels the first check-in', async ({
  page,
  world,
}) => {
  await startSchoolDay(world, '06:50');
  await world.open({ as: 'teacher', open: link });
  await press(page, /签到：0\/22/);
  await page.getByRole('button', { name: '点名', exact: true }).first().click();
  await expect(page.getByText('李沐辰').last()).toBeVisible();
  await press(page, /^签到时间/);
  await chooseOption(page, '06时');
  await sees(page, '签到时间需在07:00:00-10:00:00');
  await press(page, /^签到时间/); // the picker opens at the time that is shown
  await chooseOption(page, '32分');
  await pick(page, () => press(page, '添加图片'), photo(40, 30));
  await expect(page.getByRole('button', { name: '查看图片1' })).toBeVisible();
  await press(page, '确认点名/补签');
  await sees(page, '操作成功！');
  expect(await lastBody(world, '/checkin/single')).toEqual({
    ...{ checkUserId: await world.id('李沐辰'), checkUserRole: 2, timeSlotNum: 1, isPush: false },
    ...{ checkTime: '2026-12-02 08:32:00', checkPhoto: expect.stringMatching(/^http/), photoSource: 2 },
  });

  await expect(page.getByRole('button', { name: /签到：1\/22/ })).toBeVisible();
  await expect(page.getByRole('button', { name: '取消点名' })).toBeAttached(); // the list is still open for the next child
  await press(page, '批量点名/补签');
  await sees(page, '未签到:21人');
  await expect(page.getByText('操作成功！')).toBeHidden();
  await press(page, '下一步');
  await sees(page, '选择人数不能为空！');
  await child(page, '全选').click();
  await child(page, '董安然').click();
  await sees(page, '已选20人');
  await page.getByPlaceholder('按姓名搜索').last().fill('董安然'); // hides the others, who stay ticked
  await sees(page, '未签到:1人');
  await press(page, '下一步');
  await page.getByRole('switch', { name: '是否推送考勤信息' }).click();
  await press(page, '确认点名/补签');
  await sees(page, '未签到:1人');
  await sees(page, '已选0人');
  expect(await lastBody(world, '/checkin/batch')).toMatchObject({ isPush: true, checkTime: '2026-12-02 08:30:00' });
  expect(((await lastBody(world, '/checkin/batch')) as { checkUserIds: string[] }).checkUserIds).toHaveLength(20);
  await press(page, '返回');

  await page.getByPlaceholder('按姓名搜索').fill('李沐辰');
  await press(page, /签到：1\/1/);
  await world.faults({ path: '*/checkin/cancel', status: 500, times: 1 });
  await press(page, '取消点名');
  await press(page, '确认');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '确认');
  await sees(page, '取消成功');
  await expect(page.getByRole('button', { name: /签到：0\/1/ })).toBeVisible();
  await expect(page.getByRole('button', { name: '点名', exact: true })).toBeVisible();
});

test("choosing another day or time slot unticks the children, even if the new day can't be loaded", async ({
  page,
  world,
}) => {
  await startSchoolDay(world);
  await world.open({ as: 'teacher', open: 'AttendanceStack?initialRoute=BatchCheckInScreen&roleType=2' });
  await child(page, '李沐辰').click();
  await page.getByPlaceholder('按姓名搜索').fill('董');
  await expect(child(page, '李沐辰')).toHaveCount(0);
  await child(page, '董安然').click();
  await sees(page, '已选2人');

  const firstSlot = { signTime: '08:30', isInOut: 0, timeSlotNum: 1, userList: [] };
  const wang = { userId: 7, name: '王小虎', status: 0 };
  const laterSlot = { signTime: '09:00', isInOut: 0, timeSlotNum: 5, userList: [wang] }; // of a class that begins later
  await world.faults({ path: '*/studentList', body: { data: [laterSlot] } });
  await page.getByPlaceholder('按姓名搜索').fill('王');
  await expect(page.getByText('09:00')).toBeVisible();
  await sees(page, '已选0人');
  await child(page, '王小虎').click();
  await world.faults({ path: '*/studentList', body: { data: [firstSlot, laterSlot] } });
  await page.getByPlaceholder('按姓名搜索').fill('');
  await expect(page.getByText('08:30')).toBeVisible();
  await expect(child(page, '王小虎')).toBeChecked();
  await world.faults();
  await page.getByPlaceholder('按姓名搜索').fill('董');
  await child(page, '董安然').click();

  await world.faults({ path: '*/studentList', status: 403, body: {} });
  await press(page, '2026-12-02');
  await chooseOption(page, '1日');
  await expect(page.getByText('发生错误')).toBeVisible();
  await sees(page, '未签到:-'); // unknown, not 0
  await expect(child(page, '董安然')).toHaveCount(0);
  await sees(page, '已选0人');
  await world.faults();
  await press(page, '点击重试');
  await expect(page.getByText('暂时没有相关数据')).toBeVisible(); // on that day no child was missing

  await press(page, '2026-12-01');
  await chooseOption(page, '2日');
  await child(page, '董安然').click();
  await page.getByRole('radio', { name: '签退' }).click();
  await expect(child(page, '董安然')).not.toBeChecked();
  await sees(page, '已选0人');
});

test('a teacher enters one leave for several children at once, and ends it for one of them', async ({
  page,
  world,
}) => {
  await startSchoolDay(world);
  await world.open({ as: 'teacher', open: link });
  await press(page, '批量请假');
  await expect(child(page, '李沐辰')).toBeVisible(); // "全选" ticks only those who have loaded
  await child(page, '全选').click();
  await sees(page, /已选2[02]人/); // as many as have loaded: the first page, or the whole class
  await page.getByPlaceholder('按姓名搜索').last().fill('丁');
  await sees(page, '已选0人');
  await expect(child(page, '李沐辰')).toHaveCount(0);
  await expect(child(page, '丁晨曦')).toBeVisible();
  await child(page, '全选').click();
  await child(page, '丁一凡').click();
  await sees(page, '已选2人');
  await press(page, '下一步');
  await expect(page.getByText('2026-12-02 08:00')).toBeVisible();
  await press(page, '提交');
  await expect(page.getByText('申请记录')).toBeVisible();
  expect(await lastBody(world, '/leave/batch/apply')).toMatchObject({
    leaveUser: [String(await world.id('丁梓涵')), String(await world.id('丁晨曦'))],
  });
  await press(page, '返回');
  await press(page, '返回');
  await press(page, '批量点名/补签');
  await sees(page, '未签到:20人');
  await press(page, '返回');

  await page.getByPlaceholder('按姓名搜索').fill('丁晨曦');
  await press(page, /签到：0\/1/);
  await expect(page.getByText('已请假')).toBeVisible();
  await press(page, '销假');
  await press(page, '确认');
  await sees(page, '销假成功');
  await expect(page.getByRole('button', { name: '请假', exact: true })).toBeVisible();
});

test('a leave that is approved on another page shows in the open roll call', async ({ page, world }) => {
  await startSchoolDay(world);
  await world.as('father').post('/v1/affairs/attendance/leave/apply', {
    ...{ type: 1, startTime: '2026-12-02 08:00:00', endTime: '2026-12-02 17:00:00' },
    auditId: await world.id('张雨婷'),
  });
  await world.open({ as: 'teacher', open: link });
  await press(page, /签到：0\/22/);
  await expect(page.getByText('已请假')).toHaveCount(0);
  await host(page, 'open', 'rn://AttendanceStack?initialRoute=ApplyRecordScreen'); // from a notification
  await press(page, /^请假.*李沐辰/);
  await press(page, '同意');
  await press(page, '确认');
  await expect(page.getByText('审批通过')).toBeVisible();
  await host(page, 'close');
  await expect(page.getByText('已请假')).toBeVisible();
});

test("a teacher corrects a child from late to on time, in the child's calendar and in the list of the day", async ({
  page,
  world,
}) => {
  await startSchoolDay(world);
  const punch = { checkUserId: await world.id('李沐辰'), checkUserRole: 2, timeSlotNum: 1 };
  await world
    .as('teacher')
    .post('/v1/affairs/attendance/checkin/single', { ...punch, checkTime: '2026-12-02 08:50:00', isPush: false });
  await world.open({ as: 'teacher', open: link });
  await page.getByPlaceholder('按姓名搜索').fill('李沐辰');
  await press(page, /签到：1\/1 迟到：1/);
  await press(page, /李沐辰/);
  await press(page, '修改结果');
  await expect(page.getByText('李沐辰2026-12-02考勤时间:08:30考勤结果迟到')).toBeVisible();
  await press(page, '提交');
  await sees(page, '修改成功');
  await expect(page.getByRole('button', { name: '修改结果' })).toHaveCount(0);
  await press(page, '返回');
  await expect(page.getByRole('button', { name: /签到：1\/1 迟到：0/ })).toBeVisible();
});

test('a teacher ticks and checks in a class of 2,000 children at once', async ({ page, world }) => {
  await world.time('2026-12-02 06:30');
  await world.open({ as: 'teacher', scene: 'large', open: link });
  await press(page, /签到：0\/2000/);
  await expect(page.getByRole('button', { name: '点名', exact: true }).first()).toBeVisible();
  expect(await page.getByRole('button', { name: '点名', exact: true }).count()).toBeLessThan(60);
  await press(page, '批量点名/补签');
  const missing = (await page.getByText(/^未签到:\d{4}人$/).innerText()).slice('未签到:'.length); // the others are on leave
  await child(page, '全选').click();
  await sees(page, `已选${missing}`);
  expect(await page.getByRole('checkbox').count()).toBeLessThan(80);
  await press(page, '下一步');
  await press(page, '确认点名/补签');
  await sees(page, '未签到:0人');
});

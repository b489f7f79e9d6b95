import { fillDaysUntil, passGate } from './attendanceRecord';
import { expect, test } from './preview';
import { button, chooseOption, press, sees } from './userActions';

// Colleagues and families change things while a page is open: it offers nothing that is over, and undoes no choice unasked.

test('a relative who has left the family can neither be removed nor corrected', async ({ page, world }) => {
  const id = await world.id('李志远');
  const studentId = await world.id('李沐辰');
  await world.open({ as: 'principal', open: `ContactStack?initialRoute=StudentParentListScreen&id=${studentId}` });
  await press(page, /^李志远/);
  await page.getByLabel('手机号').fill('13912345678');
  await world.as('parent').delete(`/v1/contact/parent?id=${id}&sid=${studentId}`);
  await press(page, '删除');
  await press(page, '确定');
  await sees(page, '点击重试');
  await sees(page, '该家长不在孩子的亲友团中');
  await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
  await press(page, '返回'); // there is nothing left to save
  await expect(page.getByRole('button', { name: /^赵秀兰/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^李志远/ })).toHaveCount(0);

  await world.faults({ path: '*/students/leave', status: 403, body: { message: '您没有权限' } });
  await press(page, '离园');
  await press(page, '确定');
  await sees(page, '您没有权限');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test("the principal is asked before her choice of staff for a chat group overwrites somebody else's", async ({
  page,
  world,
}) => {
  const path = `/v1/base/institutions/1/im/config`;
  const principal = world.as('principal');
  type Setting = { joinClassTeamStaffIds: number[]; allowSendLeaderMsg: number };
  const loadSettings = () => principal.get<Setting>(path);
  const before = await loadSettings();

  await world.open({ as: 'principal', open: 'ManagementStack?initialRoute=ImSettingScreen' });
  await press(page, /^自动加入班级群的老师/);
  await page.getByRole('checkbox', { name: '张雨婷' }).click();
  await principal.put(path, { ...before, joinClassTeamStaffIds: [], allowSendLeaderMsg: 1 });
  await press(page, /^确定/);
  await sees(page, '内容已被他人修改，仍要保存您填写的内容吗？');
  await press(page, '取消');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(await loadSettings()).toMatchObject({ joinClassTeamStaffIds: [], allowSendLeaderMsg: 1 });
});

test("a roll call is sent again after a lost response, and a result that a colleague has corrected isn't changed again", async ({
  page,
  world,
}) => {
  await fillDaysUntil(world, '2026-12-01');
  await world.time('2026-12-02 09:00');
  await world.open({ as: 'teacher', open: 'AttendanceStack?initialRoute=BatchCheckInScreen' });
  await page.getByRole('checkbox', { name: '李沐辰' }).click();
  await press(page, '下一步');
  await world.faults({ path: '*/checkin/batch', lose: true, times: 1 });
  await press(page, '确认点名/补签');
  await sees(page, '网络中断，可能已提交成功');
  await press(page, '确认点名/补签');
  await sees(page, '所选人员已签到或当天无需签到');

  await passGate(world, '董安然', '2026-12-02 08:50:00');
  const child = { modifyUser: await world.id('董安然'), modifyRole: 2, timeSlotNum: 1 };
  const calendar = `PersonalDetailsScreen&userId=${child.modifyUser}&userType=2`;
  await world.open({ as: 'teacher', open: `AttendanceStack?initialRoute=${calendar}` });
  await press(page, '修改结果');
  await sees(page, '提交');
  const correction = { ...child, modifyDate: '2026-12-02 08:30' };
  await world.as('principal').put('/v1/affairs/attendance/correction/modify', correction);
  await press(page, '提交');
  await sees(page, '该考勤结果无需修改');
  await sees(page, '手动修正');
  await expect(page.getByRole('button', { name: /修改结果|提交/ })).toHaveCount(0);
});

test("when the missed punch has already been applied for, the form doesn't choose the next one by itself", async ({
  page,
  world,
}) => {
  await fillDaysUntil(world, '2026-11-30');
  await world.time('2026-12-01 18:30'); // nobody has punched since
  await world.open({ as: 'teacher', open: 'AttendanceStack?initialRoute=FillCardCreateScreen' });
  await page.getByRole('textbox', { name: '补卡理由' }).fill('忘记打卡');
  await press(page, /审批人 请选择/);
  await chooseOption(page, '林慧敏');
  const apply = '/v1/affairs/attendance/correction/apply';
  await world.faults({ path: apply, lose: true, times: 1 });
  await press(page, '提交');
  await sees(page, '网络中断，可能已提交成功');
  await press(page, '提交');
  await sees(page, '该班次的补卡正在审批中');
  await expect(button(page, /补卡时间.*请选择/)).toBeVisible(); // the missed punches were loaded again
  await press(page, '提交');
  await sees(page, '请选择补卡班次！');
  expect(await world.requests(apply)).toHaveLength(2);
});

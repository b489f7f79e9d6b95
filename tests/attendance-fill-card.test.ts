import { fillDaysUntil } from './attendanceRecord';
import { expect, test } from './preview';
import { chooseOption, press, sees, tap } from './userActions';

test('a teacher applies for a missed punch, the principal rejects it, and the teacher withdraws the next application', async ({
  page: teacher,
  context,
  world,
}) => {
  await fillDaysUntil(world, '2026-11-30');
  await world.time('2026-12-01 18:30'); // nobody has punched since

  const apply = async (reason: string, approver: string) => {
    await press(teacher, '补卡');
    await expect(teacher.getByText('2026-12-01 13:30')).toBeVisible();
    await press(teacher, /补卡时间/);
    await chooseOption(teacher, /^2026-12-01 周二\s+08:00$/);
    await teacher.getByRole('textbox', { name: '补卡理由' }).fill(reason);
    await press(teacher, /审批人 请选择/);
    await chooseOption(teacher, approver);
    await press(teacher, '提交');
  };

  await test.step('the teacher applies for the missed punch', async () => {
    await world.open({ as: 'teacher', open: 'AttendanceTab?initialRoute=ApplyScreen' }, teacher);
    await apply('在门口接孩子', '张雨婷');
    await sees(teacher, '审批人不能选择自己');
    await press(teacher, /审批人/);
    await chooseOption(teacher, '林慧敏');
    await press(teacher, '提交');
    await sees(teacher, '申请成功');
    await expect(teacher.getByRole('tab', { name: '已发起' })).toHaveAttribute('aria-selected', 'true');
    await expect(teacher.getByText('在门口接孩子')).toBeVisible();
  });

  const principal = await world.open(
    { as: 'principal', open: 'AttendanceStack?initialRoute=ApplyRecordScreen&firstIndex=1' },
    await context.newPage(),
  );

  await test.step('the principal rejects the application', async () => {
    await tap(principal, '在门口接孩子');
    await press(principal, '拒绝');
    await principal.getByPlaceholder('请填写驳回理由').fill('请让同事证明');
    await world.faults({ path: '*/correction/approval', status: 500, times: 1 });
    await press(principal, '确认');
    await sees(principal, '系统错误，请稍后再试');
    await press(principal, '确认'); // the reason is still there
    await sees(principal, '审核拒绝');
  });

  await test.step('the teacher reads the reason', async () => {
    await teacher.bringToFront();
    await tap(teacher, '在门口接孩子');
    await expect(teacher.getByText('请让同事证明')).toBeVisible();
    await press(teacher, '返回');
    await expect(teacher.getByText('不通过')).toBeVisible();
    await press(teacher, '返回');
  });

  await test.step('the teacher withdraws the next application while the principal has it open', async () => {
    await apply('考勤机没有反应', '林慧敏');
    await principal.bringToFront();
    await press(principal, '返回');
    await tap(principal, '考勤机没有反应');
    await teacher.bringToFront();
    await tap(teacher, '考勤机没有反应');
    await press(teacher, '撤销补卡申请');
    await press(teacher, '确定');
    await expect(teacher.getByRole('button', { name: '撤销补卡申请' })).toHaveCount(0);
    await press(teacher, '返回');
    await expect(teacher.getByText('已撤销').first()).toBeVisible();
    await principal.bringToFront(); // on this page the request still waits
    await press(principal, '同意');
    await press(principal, '确认');
    await sees(principal, '该申请已处理');
    await expect(principal.getByRole('button', { name: '同意' })).toHaveCount(0);
    await teacher.bringToFront();
  });

  await test.step('a link from the calendar fills in the time of the missed punch', async () => {
    const noon = 'fillCardDate=2026-12-01&fillCardTime=12:00'; // the parameters that a calendar gives
    await world.open({ as: 'teacher', open: `AttendanceStack?initialRoute=FillCardCreateScreen&${noon}` }, teacher);
    await expect(teacher.getByText('2026-12-01 12:00')).toBeVisible();
  });
});

test("a child's teacher approves the fill-card that the mother has applied for", async ({ page, world }) => {
  await fillDaysUntil(world, '2026-11-30');
  await world.time('2026-12-01 18:30'); // nobody has punched since
  await world.as('parent').post('/v1/affairs/attendance/correction/apply', {
    ...{ signDate: '2026-12-01', timeSlotNum: 1, reason: '忘记带卡', auditUser: await world.id('张雨婷') },
  });
  await world.open({ as: 'teacher', open: 'AttendanceStack?initialRoute=ApplyRecordScreen' });
  await tap(page, '忘记带卡');
  await press(page, '同意');
  await press(page, '确认');
  await sees(page, '审核通过');
});

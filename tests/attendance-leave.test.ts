import type { Page } from '@playwright/test';
import { photo, pick } from './files';
import { expect, test } from './preview';
import { chooseOption, press, sees, tap, visitOtherPage } from './userActions';

const chooseInField = async (page: Page, field: RegExp, ...rows: string[]) => {
  await press(page, field);
  await chooseOption(page, ...rows);
};

test("a father asks for a sick child's leave, the teacher approves it, and ends it when the child comes after all", async ({
  page: father,
  context,
  world,
}) => {
  await world.time('2026-11-30 18:00');

  await test.step('the father asks for it', async () => {
    await world.open({ as: 'father', open: 'AttendanceTab?initialRoute=ApplyScreen' }, father);
    await press(father, '请假');
    await chooseInField(father, /请假类型 事假/, '病假');
    await father.getByRole('checkbox', { name: '发热' }).click();
    await chooseInField(father, /请假类型/, '事假');
    await chooseInField(father, /请假类型/, '病假'); // another type has removed the symptom
    await chooseInField(father, /开始时间/, '12月', '1日');
    await sees(father, '开始时间不能大于结束时间');
    await chooseInField(father, /结束时间/, '12月', '1日');
    await expect(father.getByText('8小时')).toBeVisible();
    await father.getByRole('textbox', { name: '请假事由' }).fill('昨晚 38.5 度');
    await pick(father, () => press(father, '添加图片'), photo(40, 30));
    await expect(father.getByRole('button', { name: '查看图片1' })).toBeVisible();
    await press(father, '提交');
    await sees(father, '请选择病症!');
    await father.getByRole('checkbox', { name: '发热' }).click();
    await chooseInField(father, /审批人 请选择/, '张雨婷');

    await world.faults({ path: '*/leave/apply', status: 500, times: 1 });
    await press(father, '提交');
    await sees(father, '系统错误，请稍后再试');
    await press(father, '提交');
    await sees(father, '申请成功');
    const [, sent] = await world.requests('/leave/apply');
    expect(sent?.body).toMatchObject({
      ...{ type: 2, diseaseType: 1, reason: '昨晚 38.5 度', leaveMins: 480, auditId: await world.id('张雨婷') },
      ...{
        startTime: '2026-12-01 08:30:00',
        endTime: '2026-12-01 16:30:00',
        reasonFile: expect.stringMatching(/^http/),
      },
    });
  });

  await test.step('he filters by another year and finds no applications', async () => {
    await tap(father, '全部时间');
    await chooseOption(father, '2027年');
    await expect(father.getByText('暂时没有相关数据')).toBeVisible();
    await press(father, '清除时间');
  });

  const teacher = await world.open(
    { as: 'teacher', open: 'AttendanceTab?initialRoute=ApplyScreen' },
    await context.newPage(),
  );

  await test.step('the teacher approves it', async () => {
    await press(teacher, /^申请记录\(待办:\d+\)$/);
    await teacher.getByText('李沐辰').click();
    await expect(teacher.getByText('发热昨晚 38.5 度')).toBeVisible();
    await press(teacher, '同意');
    await press(teacher, '确认');
    await expect(teacher.getByText('审批通过')).toBeVisible();
    await press(teacher, '返回');
    await expect(teacher.getByText('李沐辰')).toHaveCount(0);
  });

  await test.step('the principal opens her copy, which counts as read from then on', async () => {
    const open = 'AttendanceStack?initialRoute=ApplyRecordScreen';
    const principal = await world.open({ as: 'principal', open }, await context.newPage());
    await principal.getByRole('tab', { name: '抄送我' }).click();
    await principal.getByText('李沐辰').first().click();
    await expect.poll(() => world.requests('/copyMeRead')).toHaveLength(1);
  });

  await test.step('the father reads that it is approved', async () => {
    await father.bringToFront();
    await tap(father, '病假');
    await expect(father.getByText('审批通过')).toBeVisible();
    await expect(father.getByRole('button', { name: '撤销请假申请' })).toHaveCount(0);
  });

  await test.step('the teacher ends it when the child comes after all', async () => {
    await teacher.bringToFront();
    await teacher.getByRole('tab', { name: '已办' }).click();
    await teacher.getByText('李沐辰').first().click();
    await press(teacher, '销假');
    await press(teacher, '确定');
    await expect(teacher.getByText('已销假').last()).toBeVisible();
    await expect(teacher.getByRole('button', { name: '销假' })).toHaveCount(0);
  });
});

test('a teacher enters a leave for several children, and is told who already has one', async ({ page, world }) => {
  await world.time('2026-11-30 18:00');
  const giveLeave = async (...names: string[]) => {
    await world.open({ as: 'teacher', open: 'AttendanceStack?initialRoute=BatchLeaveScreen&dateVal=2026-12-01' });
    for (const name of names) await page.getByRole('checkbox', { name }).click();
    await press(page, '下一步');
    await expect(page.getByRole('button', { name: /开始时间.*2026-12-01/ })).toBeVisible();
    await expect(page.getByText('审批人')).toHaveCount(0);
    await page.getByRole('textbox', { name: '请假事由' }).fill('参加比赛');
    await press(page, '提交');
  };
  await giveLeave('李沐辰');
  await expect(page.getByRole('tab', { name: '已办' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('李沐辰').last()).toBeVisible();

  await giveLeave('李沐辰');
  await expect(page.getByText('李沐辰已经提交过请假申请！')).toBeVisible();
  await press(page, '知道了');
  await press(page, '返回');
  await expect(page.getByText('请假申请尚未提交，确定离开吗？')).toBeVisible();

  await giveLeave('李沐辰', '董安然');
  await expect(page.getByText('李沐辰已经提交过请假申请！')).toBeVisible();
  await press(page, '知道了');
  await press(page, '返回'); // the leave of the other child was created
  await expect(page.getByRole('heading', { name: '批量请假' })).toBeVisible();
});

test("a leave application stays visible when it can't be reloaded, but can't be approved twice", async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  const leave = { type: 1, startTime: '2026-12-01 08:00:00', endTime: '2026-12-01 17:00:00' };
  await world.as('father').post('/v1/affairs/attendance/leave/apply', { ...leave, auditId: await world.id('张雨婷') });
  await world.open({ as: 'teacher', open: 'AttendanceStack?initialRoute=ApplyRecordScreen' });
  await press(page, /^请假.*李沐辰/);
  await sees(page, '同意');
  await world.faults({ path: '*/leave/detail', status: 500 });
  await visitOtherPage(page);
  await sees(page, '系统错误，请稍后再试');
  await press(page, '同意');
  await press(page, '确认');
  await sees(page, '发生错误');
  await expect(page.getByRole('button', { name: '同意' })).toHaveCount(0);
});

import type { Page } from '@playwright/test';
import { startSchoolDay } from './attendanceRecord';
import { expect, test } from './preview';
import { host, press, sees, signAndSave, webPage } from './userActions';

// Two people change the same things at the same time: neither loses anything, and no page offers what is no longer possible.

const field = (page: Page, name: string) => page.getByPlaceholder(name);

type Child = { studentNumber: string; cardList: string[]; name: string };

test("saving a child's record keeps what others have changed meanwhile, and asks before overwriting the same field", async ({
  page,
  world,
}) => {
  const id = await world.id('李沐辰');
  const loadRecord = () => world.as('principal').get<Child>(`/v1/contact/students/${id}`);
  const open = async () => {
    await world.open({ as: 'principal', open: `ContactStack?initialRoute=AddEditStudentScreen&studentId=${id}` });
    await expect(field(page, '请输入真实姓名')).toHaveValue('李沐辰');
  };

  await open();
  await world.as('parent').patch(`/v1/contact/cards/${id}`, { id, userType: 0, cardList: ['0001234567'] });
  await field(page, '请输入学生编号').fill('77');
  await press(page, '保存');
  await sees(page, '更新成功');
  expect(await loadRecord()).toMatchObject({ studentNumber: '77', cardList: ['0001234567'] });

  await open();
  await world.as('director').patch(`/v1/contact/students/${id}/base`, { ...(await loadRecord()), studentNumber: '78' });
  await field(page, '请输入学生编号').fill('79');
  await press(page, '保存');
  await sees(page, '内容已被他人修改，仍要保存您填写的内容吗？');
  await press(page, '取消');
  expect(await loadRecord()).toMatchObject({ studentNumber: '78' });
  await expect(field(page, '请输入学生编号')).toHaveValue('79');
  await press(page, '保存');
  await press(page, '确定');
  await sees(page, '更新成功');
  expect(await loadRecord()).toMatchObject({ studentNumber: '79' });
});

test('a teacher who checks in a child after a colleague did is told, and sees who is still missing', async ({
  page,
  world,
}) => {
  await startSchoolDay(world);
  await world.open({ as: 'teacher', open: 'AttendanceStack?initialRoute=DailyStatisticsScreen&type=2' });
  await press(page, '批量点名/补签');
  await page.getByRole('checkbox', { name: '李沐辰' }).click();
  await press(page, '下一步');
  const call = { checkUserRole: 2, timeSlotNum: 1, checkTime: '2026-12-02 08:30:00', isPush: false };
  const checkUserIds = [await world.id('李沐辰')];
  await world.as('principal').post('/v1/affairs/attendance/checkin/batch', { ...call, checkUserIds });
  await press(page, '确认点名/补签');
  await sees(page, '所选人员已签到或当天无需签到');
  await press(page, '返回');
  await sees(page, '未签到:21人');
  await sees(page, '已选0人');
  await expect(page.getByRole('checkbox', { name: '李沐辰' })).toHaveCount(0);
  await press(page, '返回');
  await expect(page.getByRole('button', { name: /签到：1\/22/ })).toBeVisible();
});

test('a notice that was changed while it was open is shown again instead of being approved or signed', async ({
  page,
  world,
}) => {
  const path = '/v1/interaction/notices';
  const form = {
    ...{ type: 1, title: '春游收费', cover: '/cover.png', isTop: 0, isSign: 1 },
    ...{ scopeType: 1, scope: [await world.id('小一班')] },
  };
  const teacher = world.as('teacher');
  await teacher.post(path, { ...form, content: '<p>每人50元</p>' });
  const waiting = await world.as('principal').get<{ data: { noticeId: number }[] }>(`${path}/pending?page=1`);
  const noticeId = waiting.data[0]?.noticeId;
  const changePrice = (price: string) =>
    teacher.put(`${path}/${noticeId}`, { ...form, content: `<p>每人${price}元</p>` });
  const link = `NoticeStack?initialRoute=NoticeDetailScreen&noticeId=${noticeId}`;

  // In the list, several notices are approved at once, by their titles.
  await world.open({ as: 'principal', open: 'NoticeStack' });
  await page.getByRole('tab', { name: '待审核' }).click();
  await page.getByRole('checkbox', { name: '春游收费' }).click();
  await changePrice('60');
  await press(page, '审核通过');
  await press(page, '确定');
  await sees(page, '内容已被修改，请核对后再操作');
  await expect(page.getByRole('checkbox', { name: '春游收费' })).not.toBeChecked();

  await world.open({ as: 'principal', open: `${link}&isApproval=true` });
  await expect(webPage(page).getByText('每人60元')).toBeVisible();
  await changePrice('500');
  await press(page, '通过');
  await press(page, '确定');
  await sees(page, '内容已被修改，请核对后再操作');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(webPage(page).getByText('每人500元')).toBeVisible();
  await press(page, '通过');
  await press(page, '确定');
  await sees(page, '审核完成');

  await world.open({ as: 'parent', open: link });
  await press(page, '去签字');
  await changePrice('600');
  await signAndSave(page);
  await sees(page, '内容已被修改，请核对后再操作');
  await expect(webPage(page).getByText('每人600元')).toBeVisible();
  await expect(page.getByRole('button', { name: '去签字' })).toBeVisible();
});

test('a notice keeps the changes made on two phones, and can be approved only once', async ({ page, world }) => {
  const path = '/v1/interaction/notices';
  const form = { type: 1, title: '春游收费', cover: '/cover.png', isTop: 0, isSign: 0, scopeType: 4 };
  const teacher = world.as('teacher');
  await teacher.post(path, { ...form, content: '<p>每人50元</p>' });
  const { data } = await world.as('principal').get<{ data: { noticeId: number }[] }>(`${path}/pending?page=1`);
  const noticeId = data[0]?.noticeId;
  const link = `NoticeStack?initialRoute=NoticeDetailScreen&noticeId=${noticeId}`;

  await world.open({ as: 'teacher', open: link });
  await press(page, '编辑');
  await field(page, '请输入标题').fill('春游通知');
  await teacher.put(`${path}/${noticeId}`, { ...form, content: '<p>每人60元</p>' });
  await press(page, '预览');
  await press(page, '完成');
  await sees(page, '编辑成功');

  await world.open({ as: 'principal', open: `${link}&isApproval=true` });
  await expect(webPage(page).getByText('春游通知')).toBeVisible();
  await expect(webPage(page).getByText('每人60元')).toBeVisible();
  await press(page, '通过');
  await world.as('principal').patch(`${path}/approve`, { noticeIds: [noticeId], auditStatus: 1 });
  await press(page, '确定');
  await sees(page, '部分通知已经审核过，请刷新后重试');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: '通过' })).toHaveCount(0);
});

test('a page can still be used when an error follows a successful submission', async ({ page, world }) => {
  await world.open({ as: 'parent', open: 'EntrustStack?initialRoute=IndexScreen' });
  await host(page, 'fail', 'onBackPressed');
  await page.getByRole('textbox').fill('下午三点来接');
  await press(page, '提交');
  await sees(page, '添加成功');
  await expect.poll(() => world.errors.length).toBe(1);
  world.errors.length = 0;
  await expect(page.getByRole('button', { name: '提交' })).not.toHaveAttribute('aria-busy', 'true');
  await page.getByRole('textbox').fill('下午四点来接');
});

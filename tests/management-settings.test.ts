import type { NoticeForm } from '#/screens/notice/requests/notices';
import { expect, test } from './preview';
import { holdRequests, press, sees } from './userActions';

const openSettings = 'ManagementStack';

test('new notices wait for a review only while the principal has this setting on', async ({ page, world, context }) => {
  const classId = await world.id('小一班');
  const publish = (title: string) =>
    world.as('teacher').post<Partial<NoticeForm>>('/v1/interaction/notices', {
      ...{ title, type: 1, cover: '/cover.png', content: '<p>详见公告栏</p>', isTop: 0, isSign: 0 },
      ...{ scopeType: 1, scope: [classId] },
    });

  await world.open({ as: 'principal', open: openSettings });
  await press(page, '校园通知设置');
  const review = page.getByRole('switch', { name: '需要审核' });
  await world.faults({ method: 'PATCH', status: 500, times: 1 });
  const refuse = await holdRequests(page, '**/app/setting');
  await review.click();
  await expect(review).not.toBeChecked();
  refuse();
  await sees(page, '系统错误，请稍后再试');
  await expect(review).toBeChecked();
  await press(page, '返回');
  await press(page, '校园通知设置');
  await expect(review).toBeChecked();
  await review.click();
  await sees(page, '修改成功');
  await expect(review).not.toBeChecked();
  await publish('明天停水');

  const parent = await world.open(
    { as: 'parent', open: 'NoticeStack?initialRoute=ParentIndexScreen' },
    await context.newPage(),
  );
  await expect(parent.getByText('明天停水')).toBeVisible();

  await page.bringToFront();
  await world.faults({ method: 'GET', path: '*/app/setting', delay: 2000, times: 1 }); // the stored value is shown meanwhile
  await press(page, '返回');
  await press(page, '校园通知设置');
  await expect(review).not.toBeChecked();
  await review.click();
  await sees(page, '修改成功');
  await publish('后天停电');
  await world.open({ as: 'parent', open: 'NoticeStack?initialRoute=ParentIndexScreen' }, parent);
  await expect(parent.getByText('明天停水')).toBeVisible();
  await expect(parent.getByText('后天停电')).toHaveCount(0);

  await press(page, '返回');
  await press(page, '扫码入班设置');
  await page.getByRole('switch', { name: '老师入校审核' }).click({ force: true }); // can't be turned off
  await page.getByRole('switch', { name: '宝贝扫码入班审核' }).click();
  await expect(page.getByRole('switch', { name: '宝贝扫码入班审核' })).not.toBeChecked();
  const sent = async () => (await world.requests('/app/setting', 'PATCH')).map(({ body }) => body);
  await expect.poll(async () => (await sent()).at(-1)).toEqual({ code: 20, value: '0' });
  expect(await sent()).not.toContainEqual(expect.objectContaining({ code: 19 }));
});

test('chat groups are dissolved only after a warning, and never before the settings have loaded', async ({
  page,
  world,
}) => {
  await world.faults({ path: '*/im/config', method: 'GET', status: 500 });
  await world.open({ as: 'principal', open: `${openSettings}?initialRoute=ImSettingScreen` });
  await expect(page.getByText('数据获取失败！')).toBeVisible();
  await expect(page.getByRole('switch')).toHaveCount(0);
  await world.faults();
  await press(page, '点击重试');

  const save = await holdRequests(page, '**/im/config');
  const saved = page.waitForResponse((answer) => answer.request().method() === 'PUT');
  await page.getByRole('switch', { name: '允许家长给本班老师发消息' }).click();
  await press(page, '自动加入班级群的老师 1人'); // while the switch is still being saved
  await page.getByRole('checkbox', { name: '何静' }).click();
  save();
  await saved;
  await press(page, '确定(2)');
  await expect(page.getByRole('button', { name: '自动加入班级群的老师 2人' })).toBeVisible();

  const chat = page.getByRole('switch', { name: '启用聊天功能' });
  const pressUntilAsked = () =>
    expect(async () => {
      await chat.click();
      await expect(page.getByText('关闭后会解散所有群聊，确定关闭吗？')).toBeVisible({ timeout: 500 });
    }).toPass(); // the last change may still be in flight
  await pressUntilAsked();
  await press(page, '取消');
  await expect(chat).toBeChecked();

  const saveNext = await holdRequests(page, '**/im/config');
  await page.getByRole('switch', { name: '允许家长给园长发消息' }).click();
  await chat.click();
  await sees(page, '正在提交数据，请勿频繁操作！');
  saveNext();
  await expect(page.getByRole('switch', { name: '允许家长给园长发消息' })).toBeChecked();
  await pressUntilAsked();
  await press(page, '确定');
  await expect(chat).not.toBeChecked();
  await expect(page.getByText('启用自动创建班级群')).toHaveCount(0);

  const sent = async () => (await world.requests('/im/config', 'PUT')).map(({ body }) => body);
  const [principal, nurse] = [await world.id('林慧敏'), await world.id('何静')];
  await expect.poll(sent).toMatchObject([
    { allowSendTeacherMsg: 0, joinClassTeamStaffIds: [principal] },
    { allowSendTeacherMsg: 0, joinClassTeamStaffIds: [nurse, principal], allowSendLeaderMsg: 0 },
    { enableIm: 1, joinClassTeamStaffIds: [nurse, principal], allowSendLeaderMsg: 1 },
    { enableIm: 0, joinClassTeamStaffIds: [nurse, principal], allowSendLeaderMsg: 1 },
  ]);
});

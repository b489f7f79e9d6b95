import { expect, test } from './preview';
import { host, press, sees, waitForNoToast } from './userActions';

const GROUP = 'FriendsStack';

test("the first parent invites and removes relatives, and the other parent can't remove anybody", async ({
  page,
  world,
  context,
}) => {
  const [sid, userId] = [await world.id('李沐辰'), await world.id('王雨晴')];
  await world.as('parent').post('/v1/contact/family_group/parents', {
    ...{ sid, name: '李沐辰', source: 4, parentList: [{ mobile: '13700000003', relation: 3 }] },
  });
  await world.as('parent').patch(`/v1/contact/parent/${userId}/base`, { name: '雨晴&志远' });
  await world.open({ as: 'parent', open: GROUP });
  await press(page, '邀请激活');
  await press(page, '知道了');
  await press(page, '微信邀请');
  await press(page, '知道了');
  const [text, card] = (await world.hostCalls('share')).map(({ args }) => args[0] as { title: string; url: string });
  expect(text?.title).toMatch(/^李沐辰爷爷,邀请您登录栖果智校APP,点击下载APP:http.*\/download$/);
  expect(card?.url).toMatch(new RegExp(`/friends\\?sid=${sid}&instId=1&userId=${userId}&userName=雨晴%26志远$`));

  await press(page, '面对面邀请');
  const code = page.getByRole('img', { name: '二维码' });
  await code.hover(); // waits until it stands still
  const box = await code.boundingBox();
  await page.mouse.down();
  await page.mouse.move((box?.x ?? 0) + 80, (box?.y ?? 0) + 10, { steps: 4 });
  await page.mouse.up();
  await expect(code).toHaveCount(0);

  const father = await world.open({ as: 'father', open: GROUP }, await context.newPage());
  await expect(father.getByText('李沐辰爷爷(13700000003)')).toBeVisible();
  await expect(father.getByRole('button', { name: /^移除/ })).toHaveCount(0);

  await page.bringToFront();
  await expect(page.getByRole('button', { name: '移除李沐辰妈妈' })).toHaveCount(0);
  await world.faults({ method: 'DELETE', status: 500, times: 1 });
  await press(page, '移除李沐辰爷爷');
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '确定');
  await sees(page, '删除成功');
  await expect(page.getByText('李沐辰爷爷(13700000003)')).toHaveCount(0);
  await expect(page.getByText('李沐辰爸爸(13500000513)')).toBeVisible();
});

test('a link to the family group first shows which relatives are missing, but only once until the app restarts', async ({
  page,
  world,
}) => {
  await world.faults({ path: '*/notoken', status: 403, times: 1 }, { path: '*/notoken', body: { list: [5, 6] } });
  await world.open({ as: 'parent', open: `${GROUP}?friendsOpen=1` });
  await expect(page.getByText('邀请方式')).toBeVisible(); // the request failed, so the relatives are named next time
  await waitForNoToast(page);
  await host(page, 'close');
  await host(page, 'open', `rn://${GROUP}?friendsOpen=1`);
  await expect(page.getByText('外公')).toBeVisible();
  await expect(page.getByText('外婆')).toBeVisible();
  await expect(page.getByText('邀请方式')).toHaveCount(0);
  await press(page, '跳过');
  await expect(page.getByText('邀请方式')).toBeVisible();
  await expect(page.getByRole('button', { name: '跳过' })).toHaveCount(0);

  await host(page, 'close');
  await host(page, 'open', `rn://${GROUP}?friendsOpen=1`);
  await expect(page.getByText('邀请方式').last()).toBeVisible();
  await expect(page.getByText('立即邀请')).toHaveCount(0);
});

test('a parent who has already invited somebody returns to the family group, not to the prompt to invite relatives', async ({
  page,
  world,
}) => {
  await world.open({ as: 'joint', open: `${GROUP}?friendsOpen=1` });
  await press(page, '手机号邀请');
  await page.getByRole('textbox', { name: '爸爸' }).fill('13700000007');
  await press(page, '提交');
  await press(page, '关闭');
  await press(page, '返回');
  await expect(page.getByText(/爸爸\(13700000007\)$/)).toBeVisible();
  await expect(page.getByText('立即邀请')).toHaveCount(0);
});

test('a parent invites relatives by numbers from the contacts, and sees the result for each of them', async ({
  page,
  world,
}) => {
  await world.open({ as: 'parent', open: GROUP });
  await press(page, '手机号邀请');
  const number = (relation: string) => page.getByRole('textbox', { name: relation });
  await press(page, '提交');
  await sees(page, '请填写需要邀请的亲人手机号');
  await press(page, '从通讯录选择爷爷');
  await press(page, '李爷爷');
  await press(page, '138-0013-8001');
  await expect(number('爷爷')).toHaveValue('13800138001');
  await number('爷爷').fill('13800138002');
  await press(page, '从通讯录选择外婆');
  await press(page, '赵外婆');
  await press(page, /139.0013.9002/); // an iPhone adds invisible characters to the number
  await expect(number('外婆')).toHaveValue('13900139002');
  await number('外婆').fill('');
  await expect(number('爷爷')).toHaveValue('13800138002'); // the typed number isn't replaced by the picked one

  await number('外公').fill('13500000514'); // this number is the grandmother's
  await world.faults({ path: '*/family_group/parents', status: 500, times: 1 });
  await press(page, '提交');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '返回');
  await press(page, '继续填写');
  await press(page, '提交');
  await expect(page.getByText('外公13500000514添加失败')).toBeVisible();
  await expect(page.getByText('原因:该手机号已在亲友团中')).toBeVisible();
  await expect(page.getByText('爷爷账号:13800138002')).toBeVisible();
  await expect(page.getByText(/^登录密码:\d{6}$/)).toBeVisible();
  await press(page, '关闭');
  await expect(number('外公')).toHaveValue('');
  await expect(number('爷爷')).toHaveCount(0);
  await press(page, '返回');
  await expect(page.getByText('李沐辰爷爷(13800138002)')).toBeVisible();
});

test('on an iPhone, a parent is told when the app has no access to the contacts', async ({ page, world }) => {
  await world.open({ as: 'parent', open: `${GROUP}?initialRoute=SetInviteTelScreen`, os: 'ios' });
  await host(page, 'answer', 'contactsRight', 'denied');
  await press(page, '从通讯录选择爷爷');
  await expect(page.getByText(/^访问通讯录权限没打开/)).toBeVisible();
  await host(page, 'answer', 'contactsRight', 'undetermined');
  await host(page, 'fail', 'readContacts');
  await press(page, '从通讯录选择爷爷');
  await sees(page, '授权获取失败，请到设置中开启读写手机通讯录权限！');
  expect(await world.hostCalls('requestContactsRight')).toHaveLength(1);
});

import type { Page } from '@playwright/test';
import { note, noteField } from './entrustNotes';
import { ownArchive } from './growthArchives';
import { expect, test } from './preview';
import {
  chooseOption,
  front,
  holdRequests,
  host,
  press,
  sees,
  sign,
  tap,
  waitForNoToast,
  webPage,
} from './userActions';

declare const window: Window & {
  hostModules: { NativeMethods: { getUserInfo(): Promise<object> } };
  letHostAnswer(): void;
};

/** From now on, the host says who is signed in only after the returned function has been called. */
async function holdHostAnswer(page: Page) {
  await page.evaluate(async () => {
    const user = { ...(await window.hostModules.NativeMethods.getUserInfo()) };
    const answer = new Promise((done) => Object.assign(window, { letHostAnswer: () => done(user) }));
    window.host.answer('getUserInfo', () => answer);
  });
  return () => page.evaluate(() => window.letHostAnswer());
}

/** Switches the host to the second child, opens a page for that child there, and closes it again. */
async function visitSiblingPage(page: Page, link: string) {
  const above = page.locator('[data-root-tag="2"]');
  await host(page, 'switchChild', '陈一鸣');
  await host(page, 'open', `rn://${link}`);
  await expect(above.getByRole('heading').first()).toBeVisible();
  await host(page, 'back');
  await expect(above).toHaveCount(0);
}

test('a note begun for one child is saved for that child, even if the host has switched to a sibling', async ({
  page,
  world,
}) => {
  await world.open({ as: 'siblings', open: 'EntrustStack' });
  await press(page, '添加');
  await noteField(page).fill('有点咳嗽');
  await visitSiblingPage(page, 'EntrustStack');

  await press(page, '提交');
  await expect(note(page, '有点咳嗽')).toContainText('陈一诺的妈妈');
  const written = (await world.requests('', 'POST')).map(({ path }) => path);
  expect(written).toEqual([expect.stringContaining(`entrust/${await world.id('陈一诺')}`)]);
  await note(page, '有点咳嗽').click();
  await press(page, '删除');
  await press(page, '确定');
  await sees(page, '删除成功');
});

test('a moment is imported into the album of the open page, even if the host has switched to a sibling', async ({
  page,
  world,
}) => {
  const link = 'GrowthArchivesStack?initialRoute=ParentIndexScreen';
  await world.open({ as: 'siblings', open: link });
  const archive = await ownArchive(world, 'siblings');
  await tap(page, archive.name);
  await press(page, '添加记录');
  await press(page, '从动态导入');
  const moment = page.getByRole('button', { name: '放入成长档案' }).first();
  await expect(moment).toBeVisible();
  await visitSiblingPage(page, link);

  await moment.click();
  await page.getByRole('checkbox').first().click();
  await press(page, '放入成长档案');
  await press(page, '完成');
  await sees(page, '添加完成');
  const [added] = await world.requests('recordAdd');
  expect(added?.body).toMatchObject({ archivesId: archive.id });
});

test('a change for one child is saved while a change for a sibling is still waiting for the platform', async ({
  page,
  world,
}) => {
  const profile = 'ContactStack?initialRoute=EditStudentInfoScreen';
  const [sister, brother] = [await world.id('陈一诺'), await world.id('陈一鸣')];
  const chooseGender = async (gender: string) => {
    await front(page).getByRole('button', { name: /^性别/ }).click();
    await chooseOption(page, gender);
  };
  await world.open({ as: 'siblings', open: profile });
  await host(page, 'answer', 'showFlowerReward', null); // or its dialog would cover the page
  await sees(page, '陈一诺个人信息');
  const address = `**/contact/students/${sister}`;
  const release = await holdRequests(page, address);
  const held = page.waitForRequest(address);
  await chooseGender('男');
  await held;

  await host(page, 'switchChild', '陈一鸣');
  await host(page, 'open', `rn://${profile}`);
  await sees(page, '陈一鸣个人信息');
  await chooseGender('女');
  await sees(page, '修改成功');
  release();
  const saved = async () => (await world.requests('/info', 'PATCH')).map(({ body }) => body);
  await expect.poll(saved).toMatchObject([
    { id: brother, gender: 2 },
    { id: sister, gender: 1 },
  ]);
});

test('a page sends no requests while a sibling is selected in the host, and tells the user to open the page again', async ({
  page,
  world,
}) => {
  const countRequests = async () => (await world.requests('/weekPlans')).length;
  await world.open({ as: 'siblings', open: 'WeeklyPlanStack' });
  await expect.poll(countRequests).toBe(1);
  await visitSiblingPage(page, 'WeeklyPlanStack');
  await sees(page, '当前已切换到陈一鸣，请重新打开本页'); // the page can't be reloaded
  await waitForNoToast(page);
  const before = await countRequests();
  expect(before).toBeGreaterThan(1); // the first child's answer isn't reused for the second
  await press(page, '下一周');
  await sees(page, '当前已切换到陈一鸣，请重新打开本页');
  await host(page, 'switchChild', '陈一诺');
  await host(page, 'emit', 'activity_on_resume');
  await expect.poll(countRequests).toBe(before + 1);
  await expect(page.getByRole('button', { name: '点击重试' })).toHaveCount(0);
});

test('a page that opens just after the host has switched to a sibling is for that child alone, however slow the host is', async ({
  page,
  world,
}) => {
  const asked = () => world.requests('/weekPlans');
  await world.open({ as: 'siblings', open: 'EntrustStack' });
  await expect(page.getByRole('heading').first()).toBeVisible();
  await host(page, 'switchChild', '陈一鸣');
  const letHostAnswer = await holdHostAnswer(page);
  await host(page, 'open', 'rn://WeeklyPlanStack');
  await expect(front(page).getByText('加载中...')).toBeVisible();
  expect(await asked()).toEqual([]);

  const message = page.getByText('当前已切换到陈一鸣').waitFor({ timeout: 2500 });
  await letHostAnswer();
  await expect(message).rejects.toThrow();
  await expect.poll(asked).toHaveLength(1);
});

test('a page that the user leaves before the host has said who is signed in loads nothing', async ({ page, world }) => {
  await world.open({ as: 'siblings', open: 'EntrustStack' });
  await expect(page.getByRole('heading').first()).toBeVisible();
  const letHostAnswer = await holdHostAnswer(page);
  await host(page, 'open', 'rn://FormStack');
  await expect(front(page).getByText('加载中...')).toBeVisible();
  await press(page, '返回');
  await expect(page.locator('[data-root-tag]')).toHaveCount(1);
  await letHostAnswer();
  await host(page, 'open', 'rn://WeeklyPlanStack');
  await expect.poll(() => world.requests('/weekPlans')).toHaveLength(1);
  expect(await world.requests('/accessible-forms')).toEqual([]);
});

test('a page that was left before it had loaded says nothing when it is opened again for a sibling', async ({
  page,
  world,
}) => {
  await world.faults({ delay: 1500 });
  await world.open({ as: 'siblings', open: 'FormStack' });
  await expect(page.getByRole('heading').first()).toBeVisible();
  await host(page, 'close');
  await host(page, 'switchChild', '陈一鸣');
  const message = page.getByText('当前已切换到陈一鸣').waitFor({ timeout: 2500 });
  await host(page, 'open', 'rn://FormStack');
  await expect(message).rejects.toThrow();
});

test('a web page opened for one child is blocked while a sibling is selected in the host, and keeps its content', async ({
  page,
  world,
}) => {
  const selectChild = async (name: string) => {
    await host(page, 'switchChild', name);
    await host(page, 'emit', 'activity_on_resume');
  };
  await world.open({ as: 'siblings', open: 'NoticeStack?initialRoute=SignatureScreen&noticeId=20' });
  await sign(page);
  await selectChild('陈一鸣');
  const message = page.getByText('当前已切换到陈一鸣，请重新打开本页').first(); // a toast may say the same
  await expect(message).toBeVisible();
  await selectChild('陈一诺');
  await expect(message).toBeHidden();
  await expect(webPage(page).getByRole('button', { name: '保存' })).toBeVisible();
  await expect(webPage(page).getByText('请在此处签名')).toBeHidden(); // the strokes are still there

  // A web page that was refused because of an old login isn't reopened for the other child.
  await world.open({ as: 'siblings', open: 'FormStack' });
  const form = page.getByRole('button', { name: /^新年聚会/ });
  await form.waitFor();
  await host(page, 'switchChild', '陈一鸣');
  await host(page, 'renewLogin'); // last, or the app could learn of the new login before the new child
  await form.click();
  await expect(message).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
  await selectChild('陈一诺');
  await expect(webPage(page).getByLabel('我带什么')).toBeVisible();
});

test('a draft is saved for the user who wrote it, even if another user has signed in meanwhile', async ({
  page,
  world,
}) => {
  const openDrafts = async () => {
    await host(page, 'open', 'rn://NoticeStack');
    await front(page).getByRole('tab', { name: '草稿' }).click();
  };
  await world.open({ as: 'teacher', open: 'NoticeStack?initialRoute=NoticeCreateScreen' });
  await page.getByPlaceholder('请输入标题').fill('周五春游');
  await page.evaluate(async () => {
    const user = await window.hostModules.NativeMethods.getUserInfo();
    window.host.answer('getUserInfo', async () => ({ ...user, teacherId: '77' }));
  });
  await host(page, 'emit', 'activity_on_resume');
  await press(page, '保存草稿');
  await sees(page, '保存成功');
  await openDrafts();
  await expect(page.getByText('暂无数据')).toBeVisible();
  await host(page, 'restore');
  await openDrafts();
  await expect(page.getByText('周五春游')).toBeVisible();
});

test('an open page continues with a renewed login, but never with the login of another user', async ({
  page,
  world,
}) => {
  const openForm = async () => {
    const orders = page.waitForResponse('**/order/parent?*'); // or this request would be the first to need the renewed login
    await world.open({ as: 'parent', open: 'EntrustStack?initialRoute=IndexScreen' });
    await orders;
  };
  const sentLogins = async () => (await world.requests('', 'POST')).map(({ headers }) => headers.authorization);
  await openForm();
  await noteField(page).fill('下午三点来接');
  await host(page, 'renewLogin');
  await press(page, '提交');
  await sees(page, '添加成功');
  expect(new Set(await sentLogins()).size).toBe(2);

  await openForm();
  await noteField(page).fill('外婆来接');
  const sent = (await sentLogins()).length;
  await page.evaluate(async () => {
    const user = await window.hostModules.NativeMethods.getUserInfo();
    window.host.answer('getUserInfo', async () => ({ ...user, parentId: '77' }));
  });
  await host(page, 'renewLogin');
  await press(page, '提交');
  await sees(page, '登录账号已更换，请重新打开本页');
  expect(await sentLogins()).toHaveLength(sent + 1);
  await expect(noteField(page)).toHaveValue('外婆来接');

  await openForm();
  await noteField(page).fill('带了一把伞');
  await host(page, 'renewLogin');
  await host(page, 'emit', 'activity_on_resume');
  await press(page, '提交');
  await sees(page, '添加成功');

  // After a new login, requests that only read are repeated without a message.
  await world.open({ as: 'parent', open: 'EntrustStack' });
  await expect(note(page, '带了一把伞')).toBeVisible();
  await host(page, 'renewLogin');
  await note(page, '带了一把伞').click();
  await expect(page.getByText('联系电话：')).toBeVisible();
  await expect(page.getByText('登录已失效，请重新登录')).toHaveCount(0);

  await world.open({ as: 'teacher', open: 'WorkflowStack' });
  await page.getByRole('button', { name: '采购申请' }).waitFor();
  await host(page, 'renewLogin');
  await press(page, '采购申请');
  await expect(webPage(page).getByLabel('采购物品')).toBeVisible();
});

test('a web page that is open while the login is renewed gets the new login and keeps what was typed', async ({
  page,
  world,
}) => {
  await world.open({ as: 'parent', open: 'FormStack' });
  await press(page, /^新年聚会/);
  await webPage(page).getByLabel('我带什么').fill('水果');
  await webPage(page).getByLabel('几人参加').fill('3');
  await host(page, 'renewLogin');
  const submit = webPage(page).getByRole('button', { name: '提交' });
  // The web page may submit before the host has given it the new login: then it is pressed again.
  await expect(async () => {
    if (await submit.isVisible()) await submit.click();
    await expect(page.getByText('水果', { exact: true })).toBeVisible({ timeout: 1000 });
  }).toPass();
});

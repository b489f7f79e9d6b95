import type { Page } from '@playwright/test';
import { openArticle } from './feed';
import { agree, leaveCoupons, payButton } from './memberPurchase';
import { finishPayment } from './paying';
import { expect, test, type World } from './preview';
import { button, chooseOption, front, host, press, sees, waitForNoToast, webPage } from './userActions';

const TASKS = 'PointStack?initialRoute=ParentsTaskScreen';
const THURSDAY = '2026-12-03 09:00';

const film = (page: Page) => page.getByRole('region', { name: '激励视频' });
const row = (page: Page, name: string) => front(page).getByRole('listitem', { name, exact: true });
const total = (page: Page) => front(page).getByRole('group', { name: '我的小红花' }).getByText(/^\d+$/);

/** Waits for the host's message about the earned flowers, and closes it. */
async function takeFlowers(page: Page, count: number) {
  await sees(page, `获得 ${count} 朵小红花`);
  await press(page, '知道了');
}

/** Closes the host's page, and waits until it has gone: the page below takes no taps before. */
async function leaveHostPage(page: Page) {
  await host(page, 'close');
  await expect(page.getByRole('region', { name: '原生页面' })).toHaveCount(0);
}

async function watch(page: Page, flowers: number) {
  await film(page).getByRole('button', { name: '看完广告' }).click();
  await film(page).getByRole('button', { name: '关闭广告' }).click();
  await takeFlowers(page, flowers);
}

const report = (world: World, taskId: string, account = 'parent') =>
  world.as(account).post('/app/v1/point/tasks', { taskId });
/** The ids of the tasks that the app has reported, oldest first. */
const reported = async (world: World) =>
  (await world.requests('/point/tasks', 'POST')).map(({ body }) => (body as { taskId: string }).taskId);

test('a mother signs in for the day, makes up for a missed day, and earns flowers with tasks all over the app', async ({
  page,
  world,
}) => {
  for (const day of ['11-30', '12-02']) {
    await world.time(`2026-${day} 08:00`);
    await report(world, 'sign');
  }
  await world.time(THURSDAY);
  await report(world, 'video_task', 'father');
  const points = () => world.as('parent').get<{ totalPointUser: number }>('/app/v1/point/points');
  let flowers = (await points()).totalPointUser;
  const earns = async (count: number) => {
    flowers += count;
    await expect(total(page)).toHaveText(String(flowers));
  };

  await test.step('she signs in for the day', async () => {
    await world.open({ as: 'parent', open: TASKS });
    await takeFlowers(page, 2);
    await expect(row(page, '第4天已签到')).toBeVisible();
    await earns(2);
  });

  await test.step('she watches a video to make up for the missed Tuesday', async () => {
    await press(page, '补签');
    await sees(page, '观看30秒广告视频完成补签');
    await press(page, '去观看');
    await watch(page, 1);
    await expect(row(page, '第2天已签到')).toBeVisible();
    await expect(button(page, '补签')).toHaveCount(0);
    await earns(1);
  });

  await test.step('she watches videos for flowers', async () => {
    await press(page, '看视频');
    await watch(page, 5);
    await sees(page, /（1\/10）/);
    await press(page, '看视频');
    await film(page).getByRole('button', { name: '关闭广告' }).click(); // too early
    await press(page, /^红包 \+1 本次可领$/);
    await watch(page, 1);
    await sees(page, /（2\/10）/);
    await earns(6);
  });

  await test.step('she completes her child’s profile', async () => {
    await row(page, '完善个人资料').getByRole('button').click();
    await sees(page, '李沐辰个人信息');
    await press(page, /^性别/);
    await chooseOption(page, '女');
    await takeFlowers(page, 10);
    await press(page, '返回');
    await expect(row(page, '完善个人资料').getByRole('button', { name: '已完成' })).toBeVisible();
    await earns(10);
  });

  await test.step('she visits the points mall and the member centre', async () => {
    // The mall gives its flowers seven seconds after it was opened, the member centre after ten, even if she has left.
    await row(page, '逛积分商城').getByRole('button').click();
    await expect(webPage(page).getByText('/point/redirect')).toBeVisible();
    await press(page, '返回');
    await row(page, '逛会员中心').getByRole('button').click();
    await sees(page, '我的会员特权');
    await press(page, '返回');
    for (const task of ['逛积分商城', '逛会员中心']) {
      await takeFlowers(page, 3);
      await expect(row(page, task).getByRole('button', { name: '已完成' })).toBeVisible();
      await earns(3);
    }
  });

  await test.step('the list shows the flowers that each parent has earned', async () => {
    await press(page, '小红花明细');
    await sees(page, '宝贝小红花总数');
    await press(page, '全体');
    await chooseOption(page, '爸爸');
    await sees(page, '观看精彩视频');
    await expect(front(page).getByText('逛积分商城').last()).toBeHidden();
    expect(await reported(world)).toEqual([
      ...['sign', 'sign_up', 'video', 'video', 'personal_data', 'see_mall', 'see_vip_center'],
    ]);
  });
});

test('a mother earns flowers when she reads an article and buys a membership from the task list', async ({
  page,
  world,
}) => {
  await world.time(THURSDAY);
  await report(world, 'sign', 'siblings');
  const article = { title: '雨天在家玩什么', content: '<p>折纸船</p>'.repeat(40) };
  await world.as('principal').post('/app/v1/content/contents', article);
  await world.open({ as: 'siblings', open: TASKS });
  await expect(total(page)).toBeVisible();
  const before = Number(await total(page).textContent());
  await row(page, '阅读文章').getByRole('button').click();
  await press(page, '跳过');
  await openArticle(page, '雨天在家玩什么');
  await webPage(page).getByText('折纸船').last().scrollIntoViewIfNeeded();
  await page.mouse.wheel(0, 2000);
  await takeFlowers(page, 2);
  await press(page, '返回');
  await press(page, '返回');
  await expect(row(page, '阅读文章')).toContainText('1/5');

  await row(page, '开通会员').getByRole('button').click();
  await leaveCoupons(page);
  await agree(page);
  await payButton(page).click();
  await finishPayment(page, '确认支付');
  await sees(page, '我的会员特权');
  expect((await world.requests('/order/vip/create'))[0]?.body).toMatchObject({ utm_source: '9' });
  await press(page, /^\d+ 小红花$/);
  await expect(row(page, '开通会员').getByRole('button', { name: '已完成' })).toBeVisible();
  await expect(total(page)).toHaveText(String(before + 52));

  // No video is shown if its flowers would go to the other child.
  await host(page, 'switchChild');
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, /^当前已切换到/);
  await waitForNoToast(page);
  await press(page, '看视频');
  await sees(page, /^当前已切换到/);
  await press(page, '返回');
  await expect(page.locator('.root')).toHaveCount(0);
});

test('the task page signs the user in once a day, however often it is shown, even if an activity banner hides the sign-in', async ({
  page,
  world,
}) => {
  const signs = async () => (await reported(world)).filter((taskId) => taskId === 'sign').length;
  await world.time('2026-12-03 22:00');
  const period = { periodName: '第3期', activityStartTime: '12月20日', isBegin: 1 };
  await world.as('principal').put('/app/v1/point/activitys-detail', period);
  const noAds = { path: '/v1/contact/config/adver-rules', body: { status: 1, ruleList: [] } };
  await world.faults({ method: 'POST', path: '/app/v1/point/tasks', status: 500, times: 1 }, noAds);
  await world.open({ as: 'parent', open: TASKS });
  await sees(page, '系统错误，请稍后再试');
  await sees(page, '12月20日 后截止报名');
  await expect(front(page).getByText('签到攒小红花')).toBeHidden();

  // The failed sign-in is tried again when the user comes back.
  await press(page, '小红花明细');
  await sees(page, '我的小红花总数');
  await press(page, '返回');
  await takeFlowers(page, 2);
  await host(page, 'open', `rn://${TASKS}`);
  await expect(row(page, '观看精彩视频')).toBeVisible();
  await host(page, 'close');
  await expect(page.locator('.root')).toHaveCount(1);
  expect(await signs()).toBe(2);

  // The answer is lost, but the flowers are counted.
  await waitForNoToast(page);
  const before = await world.as('parent').get<{ totalPointUser: number }>('/app/v1/point/points');
  await world.faults({ method: 'POST', path: '/app/v1/point/tasks', lose: true, times: 1 }, noAds);
  const isTold = sees(page, '网络中断，可能已提交成功');
  await world.time('2026-12-04 07:30');
  await isTold;
  await expect(total(page)).toHaveText(String(before.totalPointUser + 3));
  await host(page, 'emit', 'activity_on_resume');
  await press(page, /^小红花活动/);
  await expect
    .poll(async () => (await world.hostCalls('launch')).at(-1)?.args[0])
    .toMatch(/commonWeb\?url=http.*\/activity\/flower$/);
  expect(await signs()).toBe(3);
  await leaveHostPage(page);
  await waitForNoToast(page);

  await press(page, '看视频');
  await sees(page, '暂时没有可看的视频，请稍后再试');
});

test('a video reward that the host reports late counts exactly once, and no video opens over another page', async ({
  page,
  world,
}) => {
  await world.time(THURSDAY);
  await report(world, 'sign');
  await world.open({ as: 'parent', open: TASKS });
  await row(page, '观看精彩视频').getByRole('button', { name: '去完成' }).click();
  await film(page).getByRole('button', { name: '关闭广告' }).click();
  await host(page, 'answer', 'isRewardedVideoReady', false); // the next video is only loaded when it is asked for
  await row(page, '领取优惠券').getByRole('button', { name: '去完成' }).click();
  for (const _ of [1, 2]) await host(page, 'emit', 'rewarded_video', 'rewarded');
  await takeFlowers(page, 5);
  await expect(row(page, '观看精彩视频')).toContainText('1/3');
  await host(page, 'restore');
  await film(page).getByRole('button', { name: '关闭广告' }).click();
  expect(await reported(world)).toEqual(['video_task']);

  await host(page, 'answer', 'isRewardedVideoReady', false);
  await row(page, '观看精彩视频').getByRole('button', { name: '去完成' }).click();
  await row(page, '发布动态').getByRole('button').click(); // a page of the host
  await expect(page.getByText(/moment\/publish/)).toBeVisible();
  await host(page, 'restore');
  await expect(row(page, '观看精彩视频')).toContainText('去完成'); // the task no longer waits for the video
  await leaveHostPage(page);
  await expect(film(page)).toHaveCount(0);

  // The host may open something else in place of a video.
  await host(page, 'answer', 'showLotteryRemindDialog', 'app://app/lottery');
  await press(page, '看视频');
  await expect(page.getByText(/lottery$/)).toBeVisible();
});

test('the weekly ranking counts the flowers of a video, shows the week before, and leads to the tasks and the family', async ({
  page,
  world,
}) => {
  await world.time(THURSDAY);
  await world.open({ as: 'parent', open: 'PointStack' });
  const own = front(page).getByText(/^暂排列第/);
  await expect(own).toBeVisible();
  const flowers = async () => {
    const rows = await world
      .as('parent')
      .get<{ isSelf: number; totalScore: number }[]>('/app/v1/point/ranks-week?week=0');
    return rows.find(({ isSelf }) => isSelf)?.totalScore ?? 0;
  };
  const before = await flowers();
  await press(page, /^看视频\(0\/3\)/);
  await watch(page, 5);
  await expect(button(page, /^看视频\(1\/3\)/)).toBeVisible();
  await expect(
    front(page)
      .getByText(String(before + 5), { exact: true })
      .first(),
  ).toBeVisible();

  await press(page, '本周排行');
  await page.getByRole('menuitem', { name: '上一周' }).click();
  await expect(button(page, '上周排行')).toBeVisible();
  await expect(button(page, /^看视频/)).toHaveCount(0);
  await press(page, '排名规则');
  await expect(webPage(page).getByText('/content/rankRules')).toBeVisible();
  await press(page, '去做小红花任务');
  await expect(row(page, '观看精彩视频')).toBeVisible();
  await takeFlowers(page, 2);
  await press(page, '返回');
  await press(page, '邀请亲友助力');
  await sees(page, '李沐辰的亲友团');
});

test('below the podium of the week each place is a number, also after a tie', async ({ page, world }) => {
  const leader = { rank: 1, avatar: '', totalScore: 9, diffScore: 0, isSelf: 0 };
  const body = ['李沐辰', '王雨桐', '张子墨', '陈一诺'].map((name) => ({ ...leader, name }));
  await world.faults({ path: '*/ranks-week', body });
  await world.open({ as: 'parent', open: 'PointStack' });
  await expect(row(page, '陈一诺')).toContainText('1');
});

test('an activity page opens the pages it links to, and reloads when the user returns', async ({ page, world }) => {
  await world.time(THURSDAY);
  await report(world, 'sign');
  const title = encodeURIComponent('瓜分100%');
  await world.open({ as: 'parent', open: `ActivityStack?initialRoute=Elsewhere&id=7&title=${title}` });
  await expect(page.getByRole('heading', { name: '瓜分100%' }).first()).toBeVisible();
  const activity = webPage(page);
  await expect(activity.getByText('已加载1次')).toBeVisible();
  await activity.getByRole('button', { name: '做任务' }).dblclick();
  await expect(row(page, '观看精彩视频')).toBeVisible();
  await press(page, '返回');
  await expect(activity.getByText('已加载2次')).toBeVisible();
  await activity.getByRole('button', { name: '邀请亲友' }).click();
  await sees(page, '李沐辰的亲友团');
  await press(page, '返回');
  await expect(activity.getByText('已加载3次')).toBeVisible();
  await activity.getByRole('button', { name: '去发布动态' }).click();
  await expect(page.getByText(/moment\/publish/)).toBeVisible();
  await leaveHostPage(page);
  await expect(activity.getByText('已加载4次')).toBeVisible();
  await activity.getByRole('button', { name: '返回上一页' }).click();
  await expect(page.locator('.root')).toHaveCount(0);
});

test("a teacher's notice earns flowers, and the month's ranking compares children, classes and colleagues", async ({
  page,
  world,
}) => {
  await world.time(THURSDAY);
  const before = await world.as('teacher').get<{ totalPointUser: number }>('/app/v1/point/points');
  await world.open({ as: 'teacher', open: 'PointStack?initialRoute=TeacherTaskScreen' });
  await expect(total(page)).toHaveText(String(before.totalPointUser));
  await expect(button(page, '补签')).toHaveCount(0);
  await row(page, '发布通知').getByRole('button').click();
  await press(page, '新建空白通知');
  await page.getByPlaceholder('请输入标题').fill('周五去植物园');
  await webPage(page).getByRole('textbox', { name: '正文' }).click();
  await page.keyboard.type('请穿运动鞋');
  await press(page, '发布范围 请选择发布范围');
  await press(page, '选择班级');
  await page.getByRole('checkbox', { name: '小一班' }).click();
  await press(page, '确定(1)');
  await press(page, '完成');
  await press(page, '预览');
  await press(page, '完成');
  await takeFlowers(page, 5);
  await expect(async () => {
    await press(page, '返回');
    await expect(row(page, '发布通知')).toContainText('1/3', { timeout: 1000 });
  }).toPass();
  await expect(total(page)).toHaveText(String(before.totalPointUser + 5));

  await host(page, 'open', 'rn://PointStack?initialRoute=TeacherIndexScreen');
  await expect(row(page, '李沐辰')).toBeVisible();
  await page.getByRole('tab', { name: '班级排行' }).click();
  const firstClass = front(page).getByRole('listitem', { name: /班$/ }).first();
  await expect(firstClass.locator('img')).toHaveCount(1); // only its medal: a class has no photo
  await press(page, '2026-12');
  await chooseOption(page, '2026-11');
  await expect(button(page, '2026-11')).toBeVisible();
  await world.faults({ path: '/app/v1/point/ranks-teacher', status: 403, times: 1 });
  await page.getByRole('tab', { name: '老师排行' }).click();
  await sees(page, '数据获取失败！');
  const months = (await world.requests('/ranks-class')).map(({ query }) => query.month);
  expect(months).toEqual(['2026-12', '2026-11']);
});

import type { Page } from '@playwright/test';
import { card, openArticle } from './feed';
import { expect, test, type World } from './preview';
import { button, front, holdRequests, host, press, sees, waitForNoToast, webPage } from './userActions';

const HOME = 'DiscoverStack';

const mark = (page: Page, name: string) => webPage(page).getByRole('checkbox', { name });

type Article = { title: string; content?: string; resources?: object[]; familyTaskTemplateId?: number };

/** Publishes an article as the editors of the feed. It comes first, among the recommended articles too. */
const publish = (world: World, article: Article) =>
  world.as('principal').post<Article, { contentId: number }>('/app/v1/content/contents', article);

const longText = Array.from({ length: 40 }, (_, line) => `<p>第${line + 1}段</p>`).join('');

/** Returns files for an article: songs and a document. */
async function files(world: World, page: Page) {
  await world.open({ as: 'parent' }, page);
  const { origin } = new URL(page.url());
  for (let id = 1; ; id++) {
    const { resources } = await world
      .as('parent')
      .get<{ resources: { mime: string }[] }>(`/app/v1/content/contents/${id}`);
    const songs = resources.filter(({ mime }) => mime.startsWith('audio'));
    if (songs.length > 1)
      return [...songs, { url: `${origin}/production/files/游戏说明.pdf`, originName: '游戏说明.pdf' }];
  }
}

test('a mother chooses topics, reads an article and its files, saves the article, finds it again and removes it', async ({
  page,
  world,
}) => {
  const resources = await files(world, page);
  await publish(world, { title: '雨天在家玩什么（C++除外）', content: longText, resources, familyTaskTemplateId: 2 });
  await world.open({ as: 'parent', open: HOME });
  await press(page, '订阅并进入发现（有奖）');
  await sees(page, '请选择主题');
  for (const topic of ['科学探索', '绘本故事']) await page.getByRole('checkbox', { name: topic }).click();
  await waitForNoToast(page);
  await press(page, '订阅并进入发现（有奖）');
  await expect.poll(() => world.hostCalls('openSystemSettings')).toHaveLength(1);
  await press(page, '知道了');
  expect((await world.requests('/tags/user')).map(({ body }) => body)).toEqual([{ tagTypes: [2, 5] }]);

  await openArticle(page, /雨天在家玩什么/);
  await mark(page, '点赞').click();
  await sees(page, '点赞成功');
  await waitForNoToast(page);
  await mark(page, '收藏').click();
  await sees(page, '收藏成功');
  const open = (file: string) =>
    webPage(page).getByRole('group', { name: file }).getByRole('button', { name: '预览' }).click();
  await webPage(page).getByRole('button', { name: '更多' }).click();
  await expect(webPage(page).getByText('请拍下孩子刷牙的样子来打卡。')).toBeVisible();
  await expect(webPage(page).getByRole('button', { name: /转入我的空间|布置/ })).toHaveCount(0); // for teachers
  await open('起床歌.wav');
  await expect(button(page, '暂停')).toBeVisible();
  await press(page, '收玩具歌.wav');
  await expect(front(page).getByRole('heading', { name: '收玩具歌.wav' })).toBeVisible();
  await expect(button(page, '暂停')).toBeVisible();
  await press(page, '返回');
  await open('游戏说明.pdf');
  await expect(front(page).getByText('文件预览')).toBeVisible();
  await press(page, '返回');
  await press(page, '返回');

  await press(page, '搜索');
  const field = front(page).getByPlaceholder('去搜点感兴趣的');
  await field.fill('  ');
  await field.press('Enter');
  await sees(page, '最近搜索'); // spaces alone start no search
  await field.fill('c++ ');
  await field.press('Enter');
  await expect(card(page, /雨天/).getByText('C++', { exact: true })).toBeVisible();
  await press(page, '清除');
  await expect(front(page).getByRole('checkbox', { name: 'c++' })).toBeVisible(); // kept for the next search

  await world.open({ as: 'parent', open: 'DiscoverStack?initialRoute=CollectScreen' });
  await card(page, /雨天/).click();
  await expect(mark(page, '点赞')).toHaveAttribute('aria-checked', 'true');
  await world.faults({ path: '*/fav', method: 'POST', delay: 1000 });
  await mark(page, '收藏').click();
  await press(page, '返回'); // before the platform has answered
  await sees(page, '取消成功');
  await sees(page, '暂无数据');
});

test("a teacher chooses a grade, copies an article's file to her folder, and opens the article's baby task", async ({
  page,
  world,
}) => {
  const [song] = await files(world, page);
  const title = '一起唱起床歌';
  await publish(world, { title, content: longText, resources: [song ?? {}], familyTaskTemplateId: 2 });
  await world.open({ as: 'teacher', open: HOME });
  await page.getByRole('radio', { name: '中班' }).click();
  await expect(button(page, '年级 中班')).toBeVisible();
  await expect.poll(async () => (await world.requests('/content/contents')).at(-1)?.query.grade).toBe('3');

  await openArticle(page, title);
  await webPage(page).getByRole('button', { name: '转入我的空间' }).click();
  await press(page, '儿歌 & 律动');
  await sees(page, '空空如也');
  await press(page, '确定');
  await press(page, '去我的空间看看');
  const folder = 'parentId=2&parentName=儿歌 %26 律动&title=儿歌 %26 律动';
  expect((await world.hostCalls('launch')).at(-1)?.args).toEqual([`app://app/cloud/preparation?${folder}`]);
  await host(page, 'close');
  await expect(page.getByRole('region', { name: '原生页面' })).toHaveCount(0);
  await webPage(page).getByRole('button', { name: '布置“练一练”' }).click();
  await expect(front(page).getByText('我会自己刷牙').last()).toBeVisible();
});

test('with coins enabled each page opens as its own root view, and a topic of the library opens on its own tab', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: `${HOME}?coinEnabled=1` });
  await page.getByRole('radio', { name: '大班' }).click();
  await press(page, '分类');
  await front(page).getByRole('tab', { name: '按主题读' }).click();
  await card(page, '坐上火箭去旅行').click();
  await expect(front(page).getByRole('tab', { name: '坐上火箭去旅行', selected: true })).toBeVisible();
  await openArticle(page, '坐上火箭去旅行：老师常用的三个办法');
  const launched = (await world.hostCalls('launch')).map(({ args }) => String(args[0]));
  expect(launched).toEqual([
    'rn://DiscoverStack?initialRoute=CategoryScreen&coinEnabled=1',
    `rn://DiscoverStack?initialRoute=CategoryDetailScreen&navIndex=0&navId=20102&title=${encodeURIComponent('神奇的想象')}&coinEnabled=1`,
    expect.stringMatching(/^rn:\/\/DiscoverStack\?initialRoute=InfoDetailScreen&contentId=\d+&coinEnabled=1$/),
  ]);
});

test('a column that the home shows as wide covers also opens in the library', async ({ page, world }) => {
  await world.open({ as: 'parent', open: HOME });
  await press(page, '跳过');
  await front(page).getByRole('tab', { name: '专题活动' }).click();
  await expect(card(page, /^一起过节/)).toBeVisible();
  await host(page, 'open', 'rn://DiscoverStack?initialRoute=CategoryDetailScreen&navIndex=6');
  await expect(front(page).getByRole('tab', { name: '推荐' })).toHaveCount(0);
  await expect(card(page, /^一起过节/)).toBeVisible();
});

test("a category that loads late doesn't open over the page that the user has opened meanwhile", async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: HOME });
  await page.getByRole('radio', { name: '大班' }).click();
  await world.faults({ path: '*/content/navs', delay: 1500 });
  const category = page.waitForResponse('**/content/navs?pid=*');
  await card(page, '习惯养成').click();
  await press(page, '分类');
  await category;
  const group = front(page).getByRole('tab', { name: '按主题读' });
  await group.click();
  await expect(group).toHaveAttribute('aria-selected', 'true');
});

test('reading an article to its end earns flowers, also when it was found by a search', async ({ page, world }) => {
  await publish(world, { title: '雨天在家玩什么', content: longText });
  await world.open({ as: 'parent', open: `${HOME}?pageSource=flowerTaskPage` });
  await press(page, '跳过');
  await press(page, '搜索');
  const field = front(page).getByPlaceholder('去搜点感兴趣的');
  await field.fill('雨天在家');
  await field.press('Enter');
  await card(page, '雨天在家玩什么').click();
  await webPage(page).getByText('----end----').scrollIntoViewIfNeeded();
  await sees(page, '获得 2 朵小红花');
});

test('the feed appears before its ads, and a tap on an article that a closing ad has just moved does nothing', async ({
  page,
  world,
}) => {
  const answerRules = await holdRequests(page, '**/ad-rules');
  await world.open({ as: 'parent', open: HOME });
  await press(page, '跳过');
  const first = card(page, '吃饭香香：给家长的五个小建议');
  await expect(first).toBeVisible();
  const ads = front(page).getByLabel('关闭广告');
  await expect(ads).toHaveCount(0);
  answerRules();
  await expect(ads).toHaveCount(2);

  await ads.first().evaluate((close: HTMLElement) => {
    const next = [...document.querySelectorAll<HTMLElement>('[role=link]')].at(-1);
    close.click();
    next?.click();
  });
  await expect(ads).toHaveCount(1);
  await openArticle(page, '吃饭香香：给家长的五个小建议');
  await webPage(page).getByText('----end----').scrollIntoViewIfNeeded();
  await expect(ads).toHaveCount(2); // the other one is below, in the feed
  await ads.last().click();
  await expect(ads).toHaveCount(1);
  await press(page, '返回');
  await expect(first).toBeVisible();
  expect(await world.requests('/content/contents')).toHaveLength(1); // the feed wasn't reloaded
});

test('going back from an article keeps the scroll position, and pulling down loads new articles', async ({
  page,
  world,
}) => {
  await world.open({ as: 'parent', open: HOME });
  await press(page, '跳过');
  const articles = front(page)
    .getByRole('link', { name: /：/ })
    .filter({ hasNot: page.getByLabel('视频') });
  await expect(articles.last()).toBeVisible();
  const title = (await articles.last().getAttribute('aria-label')) ?? '';
  await openArticle(page, title);
  await expect(mark(page, '点赞')).toBeVisible();
  const { length } = await world.requests('/content/contents');
  await press(page, '返回');
  await expect(card(page, title)).toBeInViewport();
  expect(await world.requests('/content/contents')).toHaveLength(length);

  await publish(world, { title: '刚刚发布' });
  await front(page).getByRole('link').first().scrollIntoViewIfNeeded();
  await expect(async () => {
    await front(page).getByRole('link').first().hover({ timeout: 1000 });
    await page.mouse.wheel(0, -300);
    await expect(card(page, '刚刚发布')).toBeVisible({ timeout: 1000 });
  }).toPass();
});

test('an article that a new one pushes to the next page is shown only once, and the ads before it stay', async ({
  page,
  world,
}) => {
  const first = page.waitForResponse(/content\/contents\?.*page=1/);
  await page.route(/content\/contents\?.*page=2/, async (route) => {
    await publish(world, { title: '刚刚发布' });
    await route.continue();
  });
  await world.open({ as: 'parent', open: HOME });
  await press(page, '跳过');
  const { list } = (await (await first).json()) as { list: { title: string }[] };
  const last = front(page).getByRole('link', { name: list.at(-1)?.title, exact: true });
  const ad = await front(page).getByLabel('关闭广告').first().elementHandle();
  let hasSecond = false;
  void page.waitForResponse(/content\/contents\?.*page=2/).then(() => {
    hasSecond = true;
  });
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    expect(hasSecond).toBe(true);
  }).toPass();
  await expect(async () => {
    await page.mouse.wheel(0, -200);
    await expect(last.first()).toBeInViewport({ timeout: 200 });
  }).toPass();
  await expect(last).toHaveCount(1);
  expect(await ad?.evaluate((element) => element.isConnected)).toBe(true);
});

test('after several quick taps on the like button the last one counts, on the platform too', async ({
  page,
  world,
}) => {
  const { contentId } = await publish(world, { title: '快速点赞' });
  await world.open({ as: 'parent', open: `DiscoverStack?initialRoute=InfoDetailScreen&contentId=${contentId}` });
  await world.faults({ path: '*/like', delay: 500 });
  const heart = mark(page, '点赞');
  for (const isOn of ['true', 'false', 'true', 'false']) {
    await heart.click();
    await expect(heart).toHaveAttribute('aria-checked', isOn);
  }
  await sees(page, '取消成功');
  for (const message of ['点赞成功', '取消成功']) {
    await heart.click();
    await sees(page, message); // although the message before it is still shown
  }
  const { isLike } = await world.as('parent').get<{ isLike: boolean }>(`/app/v1/content/contents/${contentId}`);
  expect(isLike).toBe(false);

  const { length } = await world.requests('/like');
  await world.faults({ path: '*/like', delay: 500, status: 500, times: 1 });
  await heart.dblclick();
  await expect
    .poll(async () => (await world.requests('/like')).slice(length).map(({ body }) => body))
    .toEqual([1, 0].map((likeStatus) => ({ contentId: String(contentId), likeStatus })));

  await world.faults({ path: '*/like', status: 500, delay: 2000 });
  await heart.click();
  await expect(heart).toHaveAttribute('aria-checked', 'true');
  await expect(heart).toHaveAttribute('aria-checked', 'false'); // back to the platform's value
});

test('malicious HTML in an article runs no script, triggers no action and leaves the list of files usable', async ({
  page,
  world,
}) => {
  const [song = {}] = await files(world, page);
  const order = `ReactNativeWebView.postMessage(JSON.stringify({ type: 'collect', data: true }))`;
  const { contentId } = await publish(world, {
    title: '<img src=x onerror=alert(1)>好文章',
    content: `<script>${order}</script><img src="x" onerror="${order.replaceAll('"', '&quot;')}">
      <button data-action="mark" data-mark="collect">领取红包</button><p data-action="send" data-send="task">正文</p>
      <div style="position:fixed;inset:0;z-index:99">盖住一切</div><a href="https://example.com"><table><tr><td>没有结尾`,
    resources: [song],
  });
  await world.open({ as: 'teacher', open: `DiscoverStack?initialRoute=InfoDetailScreen&contentId=${contentId}` });
  await expect(webPage(page).getByRole('heading', { name: '<img src=x onerror=alert(1)>好文章' })).toBeVisible();
  await webPage(page).getByText('领取红包').click();
  await webPage(page).getByText('正文').click();
  await mark(page, '点赞').click();
  await sees(page, '点赞成功');
  expect(await world.requests('/fav', 'POST')).toEqual([]);
  await webPage(page).getByRole('button', { name: '预览' }).click();
  await expect(button(page, '暂停')).toBeVisible();
});

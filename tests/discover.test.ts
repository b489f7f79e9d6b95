import type { Page } from '@playwright/test';
import { expect, test, type World } from './preview';
import { front, press, sees, silence, webPage } from './userActions';

const HOME = 'DiscoverStack';

/** A card, or a banner, of the page in front. */
const card = (page: Page, title: string | RegExp) => front(page).getByRole('link', { name: title }).last();
const mark = (page: Page, name: string) => webPage(page).getByRole('checkbox', { name });

type Article = { title: string; content?: string; resources?: object[]; familyTaskTemplateId?: number };

/** What the editors of the feed publish stands first, among the recommended contents too. */
const publish = (world: World, article: Article) =>
  world.as('principal').post<Article, { contentId: number }>('/app/v1/content/contents', article);

const longText = Array.from({ length: 40 }, (_, line) => `<p>第${line + 1}段</p>`).join('');

test('a mother reads an article, keeps it, finds it again by a word, and lets it go', async ({ page, world }) => {
  await publish(world, { title: '雨天在家玩什么（C++除外）', content: longText });
  await world.open({ as: 'parent', open: HOME });
  await card(page, /雨天在家玩什么/).click();
  await mark(page, '点赞').click();
  await sees(page, '点赞成功');
  await silence(page);
  await mark(page, '收藏').click();
  await sees(page, '收藏成功');
  await press(page, '返回');

  await press(page, '搜索');
  const field = front(page).getByPlaceholder('去搜点感兴趣的');
  await field.fill('c++');
  await field.press('Enter');
  await expect(card(page, /雨天/).getByText('C++', { exact: true })).toBeVisible();
  await press(page, '清除');
  await expect(front(page).getByRole('checkbox', { name: 'c++' })).toBeVisible(); // to be searched for again

  await world.open({ as: 'parent', open: 'DiscoverStack?initialRoute=CollectScreen' });
  await card(page, /雨天/).click();
  await expect(mark(page, '点赞')).toHaveAttribute('aria-checked', 'true');
  await mark(page, '收藏').click();
  await sees(page, '取消成功');
  await press(page, '返回');
  await sees(page, '暂无数据');
});

test('of quick taps on the heart the last one counts, on the platform too', async ({ page, world }) => {
  const { contentId } = await publish(world, { title: '快速点赞' });
  await world.open({ as: 'parent', open: `DiscoverStack?initialRoute=InfoDetailScreen&contentId=${contentId}` });
  await world.faults({ path: '*/like', delay: 500 });
  const heart = mark(page, '点赞');
  for (const isOn of ['true', 'false', 'true', 'false']) {
    await heart.click();
    await expect(heart).toHaveAttribute('aria-checked', isOn);
  }
  await sees(page, '取消成功');
  const { isLike } = await world.as('parent').get<{ isLike: boolean }>(`/app/v1/content/contents/${contentId}`);
  expect(isLike).toBe(false);
});

test('a foreign article runs nothing and gives no orders', async ({ page, world }) => {
  const order = `ReactNativeWebView.postMessage(JSON.stringify({ type: 'collect', data: true }))`;
  const { contentId } = await publish(world, {
    title: '<img src=x onerror=alert(1)>好文章',
    content: `<script>${order}</script><img src="x" onerror="${order.replaceAll('"', '&quot;')}">
      <button data-action="mark" data-mark="collect">领取红包</button><p data-action="send" data-send="task">正文</p>
      <div style="position:fixed;inset:0;z-index:99">盖住一切</div>`,
  });
  await world.open({ as: 'teacher', open: `DiscoverStack?initialRoute=InfoDetailScreen&contentId=${contentId}` });
  await expect(webPage(page).getByRole('heading', { name: '<img src=x onerror=alert(1)>好文章' })).toBeVisible();
  await webPage(page).getByText('领取红包').click();
  await webPage(page).getByText('正文').click();
  await mark(page, '点赞').click();
  await sees(page, '点赞成功');
  expect(await world.asked('/fav', 'POST')).toEqual([]);
});

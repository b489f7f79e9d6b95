import { expect, test } from './preview';

type Send = (event: string, payload: object) => void;
declare const window: Window & { send: Send };

test('a closed ad takes up no space and reports no events until it is reloaded', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=FeedAdPage' });
  const events = page.getByText(/^已加载/);
  await expect(events).toHaveText('已加载 高度120 已展示');
  await page.getByLabel('关闭广告').click();
  await expect(events).toHaveText('已加载 高度120 已展示 高度0 被关闭');

  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByText('周末亲子乐园')).toBeVisible();
  await expect(events).toHaveText('已加载 高度120 已展示 高度0 被关闭 已加载 高度120 已展示');
});

test('an ad that failed to load stays hidden despite later events from the host, until another ad replaces it', async ({
  page,
  world,
}) => {
  await world.open();
  await page.evaluate(() => {
    window.host.answer('showFeedAd', (_ad: object, send: Send) => {
      window.send = send;
      return document.createElement('b');
    });
    window.host.open('rn://ExampleStack?initialRoute=FeedAdPage');
  });
  const next = page.getByRole('button', { name: '换个位置' });
  const events = page.getByText(/^已加载/);
  const getTop = async () => (await next.boundingBox())?.y ?? 0;
  const send = (event: string, payload: object = {}) =>
    page.evaluate(([name, data]) => window.send(name, data), [event, payload] as const);

  await expect(next).toBeVisible();
  await send('onAdLoaded');
  await expect(events).toBeVisible();
  const start = await getTop();
  for (const height of [-1, null, undefined, 80]) await send('onSizeChange', { height });
  await expect.poll(getTop).toBe(start - 120);
  await send('onAdFailedLoad');
  await send('onSizeChange', { height: 90 });
  await send('onAdDidShow');
  await expect.poll(getTop).toBe(start - 200);

  await next.click();
  await expect.poll(getTop).toBe(start);
  await send('onAdDidShow');
  await expect(events).toHaveText('已加载 高度80 高度0 加载失败 已展示');
});

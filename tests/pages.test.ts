import { expect, test } from './preview';
import { holdRequests, host, press, pressBackKey, sees, sign, webPage } from './userActions';

const opening = { as: 'parent', open: 'ExampleStack?initialRoute=PagesPage' };

test('a signature is stored as a picture and returned to the page that asked for it', async ({ page, world }) => {
  await world.open(opening);
  await press(page, '去签名');
  await expect(page.getByText('家长签名')).toBeVisible();
  const pad = webPage(page);
  await pad.getByText('保存').click();
  await sees(page, '请填写签名');

  await sign(page);
  // A stroke that is drawn while the signature is being saved would be missing in the stored picture.
  const drawn = () => pad.getByLabel('签名区').evaluate((canvas: HTMLCanvasElement) => canvas.toDataURL());
  const signature = await drawn();
  const store = await holdRequests(page, '**/api/signature');
  await pad.getByText('保存').click();
  await sign(page);
  expect(await drawn()).toBe(signature);
  store();
  await expect(page.getByText('家长签名')).toBeHidden();
  const picture = page.getByLabel('我的签名').locator('img');
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);

  const [visit] = await world.requests('/notice/signature', 'GET');
  expect(visit?.headers.token).toMatch(/^token-/);
});

test('a web page of another site gets no token, and its messages are ignored', async ({ page, world }) => {
  const sent: string[] = [];
  await page.route('http://elsewhere.example/**', async (route, request) => {
    sent.push(JSON.stringify([request.url(), await request.allHeaders(), request.postData()]));
    await route.fulfill({
      contentType: 'text/html; charset=utf-8',
      body: `<h1>别处</h1><script>parent.postMessage('{"url":"http://elsewhere.example/forged.png"}', '*')</script>`,
    });
  });
  await world.open(opening);
  await page.getByPlaceholder('网页地址').fill('http://elsewhere.example/agreement');
  await press(page, '打开网页');
  await expect(webPage(page).getByText('别处')).toBeVisible();
  await press(page, '返回');

  // The signature page is replaced by the other site, which then posts a fake signature.
  await press(page, '去签名');
  await webPage(page)
    .getByText('请在此处签名')
    .evaluate(() => {
      location.href = 'http://elsewhere.example/';
    });
  await expect(webPage(page).getByText('别处')).toBeVisible();
  await pressBackKey(page); // a click beside a rotated frame of another site sometimes lands in that frame
  await expect(page.getByText('去签名')).toBeVisible();
  await expect(page.getByLabel('我的签名')).toBeHidden();
  expect(sent.length).toBeGreaterThan(1);
  expect(sent.join()).not.toContain('token-');
});

test('a visit to the points mall counts after seven seconds, even if the user has left it', async ({ page, world }) => {
  await page.clock.install();
  await world.open(opening);
  await press(page, '积分商城');
  await expect(webPage(page).getByText('/point/redirect')).toBeVisible();
  const [visit] = await world.requests('/point/redirect', 'GET');
  expect(visit?.headers.cookie).toMatch(/^Authorization = token-[\w-]+;$/);

  await press(page, '返回');
  const reports = () => world.requests('/point/tasks', 'POST');
  expect(await reports()).toEqual([]);
  await page.clock.fastForward(7000);
  await expect.poll(async () => (await reports()).map(({ body }) => body)).toEqual([{ taskId: 'see_mall' }]);
  await expect
    .poll(async () => (await world.hostCalls('showFlowerReward')).map(({ args }) => args))
    .toEqual([['see_mall', expect.any(Number), 0]]);
});

test('a web page that fails to load shows the reason and a button to load it again', async ({ page, world }) => {
  await world.open(opening);
  await host(page, 'answer', 'showFlowerReward', null); // or its dialog covers the page if the test is slow
  const reasons = [
    [{ drop: true }, '网页加载失败，请检查网络连接'],
    [{ status: 502 }, '网页加载失败，请稍后再试'],
    [{ status: 404 }, '页面不存在或已被删除'],
  ] as const;
  for (const [fault, reason] of reasons) {
    await world.faults({ path: '/point/redirect', ...fault });
    await press(page, '积分商城');
    await expect(page.getByText(reason)).toBeVisible();
    await world.faults();
    await press(page, '点击重试');
    await expect(webPage(page).getByText('/point/redirect')).toBeVisible();
    await press(page, '返回');
  }
});

test('a video starts only when the user presses play, and shows an error if it cannot be loaded', async ({
  page,
  world,
}) => {
  await page.route('**/films/*.mp4', (route) => route.abort());
  await world.open(opening);
  await press(page, '播放视频');
  await expect(page.getByText('视频加载失败')).toBeVisible();
  await page.unroute('**/films/*.mp4');
  await press(page, '点击重试');

  const isPaused = () => page.locator('video').evaluate((film: HTMLVideoElement) => film.paused);
  expect(await isPaused()).toBe(true);
  await press(page, '播放');
  await expect.poll(isPaused).toBe(false);
});

test('the text page returns the text without spaces around it, and refuses an empty text', async ({ page, world }) => {
  await world.open(opening);
  await press(page, '修改姓名');
  const field = page.getByPlaceholder('请输入');
  await expect(field).toBeFocused();
  await expect(field).toHaveValue('小明');
  await field.fill('   ');
  await press(page, '确定');
  await sees(page, '请输入内容');
  await field.fill(' 小红 ');
  await press(page, '确定');
  await expect(page.getByText('姓名：小红', { exact: true })).toBeVisible();
});

test('the app and its web pages exchange messages, and scripts in foreign HTML do not run', async ({ page, world }) => {
  await world.open(opening);
  await expect(page.getByText('收到：记录{"loaded":true}', { exact: true })).toBeVisible();
  await press(page, '发送记录');
  await press(page, '发送文字');
  await expect(page.getByText('收到：记录{"loaded":true}、记录{"title":"你好"}、文字你好')).toBeVisible();
  await expect(page.getByText(/^网页高度：[\d ]*[1-9]\d*$/)).toBeVisible();
  await page.context().route('https://example.com/', (route) => route.fulfill({ body: '' }));
  const browser = page.context().waitForEvent('page'); // 'popup' was missing once, although the window had opened
  await webPage(page).getByRole('link', { name: '更多' }).click();
  expect((await browser).url()).toBe('https://example.com/');
});

import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { press, sees } from './userActions';

const opening = { open: 'ExampleStack?initialRoute=PicturesPage' };
const middle = { x: 187, y: 333 };

const thumbnail = (page: Page, number: number) => page.getByLabel(`查看图片${number}`, { exact: true });
const counter = (page: Page, text: string) => page.getByText(text, { exact: true });
const picture = (page: Page, number: number) => page.getByLabel(`图片${number}`, { exact: true });

test('the preview opens at the tapped picture, and swiping by finger or mouse stops at the end of the list', async ({
  page,
  world,
}) => {
  await world.open(opening);
  await openPreview(page, 19);
  await expect(counter(page, '19 / 20')).toBeVisible();
  await move(page, 'finger', -200, 0);
  await expect(counter(page, '20 / 20')).toBeVisible();
  await expect(picture(page, 20)).toBeInViewport({ ratio: 1 });
  await move(page, 'finger', -200, 0);
  await expect(picture(page, 20)).toBeInViewport({ ratio: 1 });
  await move(page, 'mouse', 200, 0);
  await expect(counter(page, '19 / 20')).toBeVisible();
});

test("a tap, a swipe down, the back arrow and the back key close the preview; dragging or zooming by mouse doesn't", async ({
  page,
  world,
}) => {
  await world.open(opening);
  const closings = {
    tap: () => page.touchscreen.tap(middle.x, middle.y),
    click: () => page.mouse.click(middle.x, middle.y),
    'swipe down': () => move(page, 'finger', 0, 200),
    arrow: () => press(page, '返回'),
    'back key': () => page.keyboard.press('Escape'),
  };
  for (const [name, close] of Object.entries(closings)) {
    await openPreview(page, 4);
    await close();
    await expect(counter(page, '4 / 20'), name).toBeHidden();
    await expect(thumbnail(page, 4)).toBeVisible();
  }

  // A browser sends a click after a drag with the mouse.
  await openPreview(page, 4);
  await move(page, 'mouse', 0, 40);
  await page.mouse.dblclick(middle.x, middle.y);
  const left = async () => (await picture(page, 4).boundingBox())?.x ?? 0;
  await expect.poll(left).toBeLessThan(-300);
  await move(page, 'mouse', 300, 0);
  await expect.poll(left).toBeGreaterThan(-200);
  await expect(counter(page, '4 / 20')).toBeVisible();
});

test('an enlarged picture follows the finger up and down, and stays open', async ({ page, world }) => {
  await world.open(opening);
  await openPreview(page, 4);
  await page.mouse.dblclick(middle.x, middle.y);
  const box = async () => (await picture(page, 4).boundingBox()) ?? { y: 0, height: 0 };
  await expect.poll(async () => (await box()).height).toBe(3 * 667);
  const { y } = await box();
  for (const pointer of ['finger', 'mouse'] as const) {
    await move(page, pointer, 0, 200);
    await expect.poll(async () => (await box()).y, pointer).toBeGreaterThan(y + 30);
    await move(page, pointer, 0, -200);
    await expect.poll(async () => (await box()).y, pointer).toBeLessThan(y - 30);
  }
  await expect(counter(page, '4 / 20')).toBeVisible();
});

test('the picture in view is saved with the current time as its file name', async ({ page, world }) => {
  await world.time('2024-03-05 14:07');
  await world.open(opening);
  await openPreview(page, 1);
  await move(page, 'finger', -200, 0);
  await expect(counter(page, '2 / 20')).toBeVisible();
  const download = page.waitForEvent('download');
  const response = page.waitForResponse(/photos\/balloon/);
  await press(page, '保存图片');
  expect((await response).ok()).toBe(true);
  expect((await download).suggestedFilename()).toMatch(/^2024-03-05_14-07-\d\d\.jpg$/);
  await sees(page, '已保存到系统相册');

  await press(page, '返回');
  await page.getByText('白底签名').click();
  await expect(counter(page, '1 / 1')).toBeVisible();
  await expect(page.getByLabel('保存图片')).toBeHidden();
});

test('a preview that fails to load says so: a tap on the message tries again, a tap outside closes it', async ({
  page,
  world,
}) => {
  const viewer = /\/widgets-\w+\.js$/;
  const failure = page.getByText('加载失败，点击重试');
  await page.route(viewer, (route) => route.abort());
  await world.open(opening);
  await thumbnail(page, 4).click();
  await expect(failure).toBeVisible();
  await page.getByTestId('outside').click({ position: { x: middle.x, y: 100 } });
  await expect(failure).toBeHidden();

  await thumbnail(page, 4).click();
  await expect(failure).toBeVisible();
  await page.unroute(viewer);
  await failure.click();
  await expect(counter(page, '4 / 20')).toBeVisible();
});

/** Opens the preview at a picture, and waits until the picture takes taps. */
async function openPreview(page: Page, number: number) {
  await thumbnail(page, number).click();
  await picture(page, number).click({ trial: true });
}

/** Drags from the middle of the window by `x` and `y`, in steps like a hand. */
async function move(page: Page, pointer: 'finger' | 'mouse', x: number, y: number) {
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  const pointerActions = {
    finger: { down: () => touch('touchStart', middle), to: touch.bind(null, 'touchMove'), up: () => touch('touchEnd') },
    mouse: {
      down: async () => {
        await page.mouse.move(middle.x, middle.y);
        await page.mouse.down();
      },
      to: (point: { x: number; y: number }) => page.mouse.move(point.x, point.y),
      up: () => page.mouse.up(),
    },
  }[pointer];
  await pointerActions.down();
  for (let step = 1; step <= 8; step++)
    await pointerActions.to({ x: middle.x + (x * step) / 8, y: middle.y + (y * step) / 8 });
  await pointerActions.up();
}

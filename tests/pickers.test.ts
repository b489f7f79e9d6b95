import type { Page } from '@playwright/test';
import { expect, test } from './preview';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const row = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const chosen = (page: Page, text: string) => expect(page.getByRole('heading', { name: text, exact: true })).toBeVisible();

test('a wheel turns by finger, mouse wheel, drag and tap, and answers the row in its middle', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=PickersPage' });
  const devtools = await page.context().newCDPSession(page);
  const turns = {
    '07:34': async (x: number, y: number) => {
      await devtools.send('Input.synthesizeScrollGesture', {
        ...{ x, y, yDistance: -180, speed: 800, preventFling: true, gestureSourceType: 'touch' },
      });
    },
    '07:32': async (x: number, y: number) => {
      await page.mouse.move(x, y);
      await page.mouse.wheel(0, 90);
    },
    '07:27': async (x: number, y: number) => {
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x, y + 130, { steps: 6 });
      await page.mouse.up();
    },
    '07:31': () => row(page, '31').click(),
  };
  for (const [time, turn] of Object.entries(turns)) {
    await press(page, '时段');
    const start = page.getByRole('radio', { name: '30', exact: true });
    await expect(start).toBeChecked();
    await expect(start).toBeInViewport({ ratio: 1 });
    await page.waitForTimeout(300);
    const box = await start.boundingBox();
    if (!box) throw new Error('The wheel is not in sight');
    await turn(box.x + box.width / 2, box.y + box.height / 2);
    await expect(row(page, time.slice(3))).toBeChecked();
    await press(page, '确定');
    await chosen(page, time);
  }
});

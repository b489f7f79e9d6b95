import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { press } from './userActions';

const row = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const showsChoice = (page: Page, text: string) =>
  expect(page.getByText(`已选：${text}`, { exact: true })).toBeVisible();

test('a picker wheel turns by swipe, mouse wheel, drag and tap, and returns the row in its middle', async ({
  page,
  world,
}) => {
  await world.open({ open: 'ExampleStack?initialRoute=PickersPage' });
  const turns: [string, (x: number, y: number) => Promise<void>][] = [
    ['34', (x, y) => swipe(page, { x, from: y, to: y - 200 })],
    [
      '32',
      async (x, y) => {
        await page.mouse.move(x, y);
        await page.mouse.wheel(0, 90);
      },
    ],
    [
      '28',
      async (x, y) => {
        await page.mouse.move(x, y);
        await page.mouse.down();
        await page.mouse.move(x, y + 100, { steps: 6 });
        await page.mouse.up();
      },
    ],
    ['31', () => row(page, '31').click()],
  ];
  for (const [minute, turn] of turns) {
    await press(page, '时段');
    await row(page, '30').click(); // waits until the sheet stands still
    const box = await row(page, '30').boundingBox();
    if (!box) throw new Error('The wheel is not in sight');
    await turn(box.x + box.width / 2, box.y + box.height / 2);
    await expect.poll(() => isInMiddle(page, minute)).toBe(true);
    await press(page, '确定');
    await showsChoice(page, `07:${minute}`);
  }
});

test('the date picker adjusts the day to short months and to the latest date, and restores it in a longer month', async ({
  page,
  world,
}) => {
  await world.open({ open: 'ExampleStack?initialRoute=PickersPage' });
  const shown = () => page.getByRole('radio', { checked: true }).allTextContents();
  await press(page, '日期');
  await expect.poll(shown).toEqual(['2024年', '1月', '31日']);
  await row(page, '2月').click();
  await expect.poll(shown).toEqual(['2024年', '2月', '29日']);
  await row(page, '3月').click();
  await expect.poll(shown).toEqual(['2024年', '3月', '31日']);
  await row(page, '5月').click();
  await expect.poll(shown).toEqual(['2024年', '5月', '10日']);
  await expect(row(page, '6月')).toHaveCount(0);
  await press(page, '确定');
  await showsChoice(page, '2024-05-10');
  await press(page, '日期');
  await press(page, '取消');
  await showsChoice(page, '没有选');
});

test('a date picker returns the date it shows, and opens again where the user left it', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=PickersPage' });
  await press(page, '开始时间');
  await press(page, '确定');
  await showsChoice(page, '2024-05-01 07:30');
  await press(page, '开始时间');
  await row(page, '08时').click();
  await press(page, '取消');
  await press(page, '开始时间');
  await press(page, '确定');
  await showsChoice(page, '2024-05-01 08:30');

  await press(page, '月份');
  await expect(page.getByRole('radiogroup')).toHaveCount(2);
  await row(page, '4月').click();
  await press(page, '确定');
  await showsChoice(page, '2024-04');
});

test('a column picker opens at its current value, not at a choice that was cancelled', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=PickersPage' });
  await press(page, '关系');
  await row(page, '奶奶').click();
  await press(page, '取消');
  await press(page, '关系');
  await expect(row(page, '妈妈')).toBeChecked();
  await press(page, '确定');
  await showsChoice(page, '妈妈');

  await press(page, '年级班级');
  await press(page, '确定');
  await showsChoice(page, '小班 小班1');
  await press(page, '年级班级');
  await row(page, '小班2').click();
  await row(page, '中班').click();
  await expect(row(page, '中班1')).toBeChecked();
  await row(page, '中班6').click();
  await press(page, '确定');
  await showsChoice(page, '中班 中班6');
});

test('a class is chosen by its grade, or from the list of all classes', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: 'ExampleStack?initialRoute=PickersPage' });
  await press(page, '全校班级');
  await expect(row(page, '小一班')).toBeChecked();
  await row(page, '中班').click();
  await press(page, '确定');
  await showsChoice(page, '中班 无班级');
  await press(page, '全校班级');
  await row(page, '中二班').click();
  await press(page, '确定');
  await showsChoice(page, '中班 中二班');

  await press(page, '切换班级');
  await row(page, '全部班级').click();
  await row(page, '中班-中三班').click();
  await showsChoice(page, '中班-中三班');
  await expect(row(page, '全部班级')).toBeHidden();
  await press(page, '切换班级');
  await row(page, '全部班级').click();
  await showsChoice(page, '全部班级');
});

const isInMiddle = (page: Page, name: string) =>
  row(page, name).evaluate((element) => {
    const middle = (box?: DOMRect) => box && box.top + box.height / 2;
    return (
      middle(element.getBoundingClientRect()) === middle(element.closest('[role=radiogroup]')?.getBoundingClientRect())
    );
  });

async function swipe(page: Page, { x, from, to }: { x: number; from: number; to: number }) {
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', time: number, y?: number) =>
    devtools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x, y }],
      timestamp: start + time,
    });
  const start = Date.now() / 1000;
  await touch('touchStart', 0, from);
  for (let step = 1; step <= 20; step++) await touch('touchMove', step * 0.016, from + ((to - from) * step) / 20);
  // The finger rests before it leaves, so that the wheel doesn't go on turning.
  await touch('touchEnd', 1);
}

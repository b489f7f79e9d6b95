/*
 * Drives pages of `ExampleStack`, and two screens of other stacks, in a browser to check how rows,
 * tabs, swipes, a carousel, a floating box, sorting, search and pictures behave. A test opens its
 * page through `world`, acts with Playwright or the helpers, and then reads the outcome from the
 * page itself, often from a line of text that names the last event. Steps within a test build on
 * each other, so a later expectation often relies on the state that earlier taps left. Gestures by
 * raw mouse go through `drag` at the end, which first waits until the page has arrived.
 */
import type { Page } from '@playwright/test';
import { photo } from './files';
import { expect, test } from './preview';
import { dragTo, pinyinKeyboard, press, pressBackKey, sees, tap } from './userActions';

const openPage = (name: string) => ({ open: `ExampleStack?initialRoute=${name}` });

test('a tap on a row presses the row, except on the control inside it', async ({ page, world }) => {
  await world.open(openPage('ListsPage'));
  // A string given to `toHaveText` must match the whole text, so this also fails if the line names
  // another row or more than one.
  const expectPressed = (what: string) => expect(page.getByText(/^按了：/)).toHaveText(`按了：${what}`);
  const isOn = () => expect(page.getByRole('switch')).toHaveAttribute('aria-checked', 'true');

  await page.getByText('班级').click();
  await expectPressed('班级');
  await page.getByRole('switch').click();
  await isOn();
  // None of the taps from here to the next check may press a row. The line must therefore still
  // name 班级, the last row that was really pressed. `force` skips Playwright's own checks, which
  // would otherwise wait for a disabled control to become enabled.
  await page.getByPlaceholder('请输入').click();
  await expect(page.getByPlaceholder('请输入')).toBeFocused();
  await page.getByText('开通时间').click();
  await page.getByText('已停用').first().click({ force: true });
  await expectPressed('班级');

  await page.getByText('接收通知').click();
  await expectPressed('接收通知');
  // The switch was turned on above. A press on its row must not toggle it back.
  await isOn();
  await page.getByText('姓名', { exact: true }).click();
  await expectPressed('姓名');
  await page.getByRole('button', { name: '可点的卡片' }).click();
  await expectPressed('可点的卡片');
});

test('the page of a tab is mounted when it is first shown, and stays mounted', async ({ page, world }) => {
  await world.open(openPage('TabsPage'));
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const expectOpened = (names: string) => expect(page.getByText(/^打开过：/)).toHaveText(`打开过： ${names}`);
  await expectOpened('mine');
  await page.getByRole('button', { name: '读一条' }).click();
  // The tabs start with 未读(3), so reading one item changes the label to 未读(2). The label changes
  // although the unread page itself was never opened, as the next list of opened pages shows.
  await expect(tab('未读(2)')).toBeVisible();

  await tab('草稿').click();
  await page.getByPlaceholder('写点什么').fill('春天来了');
  await expectOpened('mine drafts');

  // A new tab before the current one doesn't switch the page.
  await page.getByRole('button', { name: '获得审核权限' }).click();
  await expect(tab('待审核')).toBeVisible();
  await expect(tab('草稿')).toHaveAttribute('aria-selected', 'true');
  // With a ratio of 1 the whole field must be in view. A tab that is merely marked as selected,
  // while its page is scrolled aside, would not pass.
  await expect(page.getByPlaceholder('写点什么')).toBeInViewport({ ratio: 1 });
  await tab('我发布的').click({ delay: 700 }); // a long press
  await expect(tab('我发布的')).toHaveAttribute('aria-selected', 'true');
  await tab('草稿').click();
  // The text was typed before two switches of tabs. It would be gone if leaving the tab had
  // unmounted the field with its state.
  await expect(page.getByPlaceholder('写点什么')).toHaveValue('春天来了');
  await expectOpened('mine drafts');
});

test('a swipe switches to the next tab, unless swiping is turned off for these tabs', async ({ page, world }) => {
  await world.open(openPage('TabsPage'));
  const isCurrent = (name: string) =>
    expect(page.getByRole('tab', { name, exact: true })).toHaveAttribute('aria-selected', 'true');
  await isCurrent('我发布的');
  // Both swipes start near the right edge and go 320 to the left, from x = 350 to x = 30.
  const edge = { x: 350, y: 400 };
  await drag(page, edge, -320, 0);
  await isCurrent('未读(3)');

  // The inner tabs begin at 春天, their second tab. A swipe over them switches the outer tabs.
  await expect(page.getByText('春天还没有模板')).toBeInViewport();
  await drag(page, edge, -320, 0);
  await isCurrent('草稿');
  // Going back shows that the inner tabs are still at 春天, so the second swipe moved the outer tabs
  // alone.
  await page.getByRole('tab', { name: '未读(3)' }).click();
  await isCurrent('春天');
});

test('a bottom bar, a list and the backdrop of a drop-down all extend to the bottom edge of the screen', async ({
  page,
  world,
  setInsets,
}) => {
  // The inset is set before a page is opened, so that each screen below is laid out with 34 at the
  // bottom.
  await setInsets({ bottom: 34 });
  await world.open({ as: 'principal', open: 'TavrelStack?initialRoute=OrderListScreen&index=1' });
  await sees(page, '续签');
  // Reads the element in the middle of the very last row of pixels. `textContent` includes all
  // descendants: a bar or row gives its own short text, a container of the whole page gives a long
  // one, and an element without text gives an empty string.
  const textAtBottomEdge = () =>
    page.evaluate(() => document.elementFromPoint(innerWidth / 2, innerHeight - 1)?.textContent);
  expect(await textAtBottomEdge()).toBe('升级续签');

  await world.open(openPage('LettersPage'));
  await sees(page, '安小朵');
  await expect.poll(textAtBottomEdge).toMatch(/^.{1,3}$/); // the text of a row, not of the whole page
  // The wheel acts on whatever is under the mouse, so the mouse has to be over the list first. The
  // distance is far more than needed, to reach the end of the list.
  await page.mouse.move(100, 400);
  await page.mouse.wheel(0, 10_000);
  // Measures the space from the last name to the bottom of the window. More than 34 means that the
  // last row can be scrolled clear of the inset, although rows are drawn underneath it.
  const roomBelowLast = () =>
    page.getByText('张雨晴').evaluate((row) => innerHeight - row.getBoundingClientRect().bottom);
  await expect.poll(roomBelowLast).toBeGreaterThan(34);

  await world.open({ as: 'teacher', open: 'MedicineStack' });
  await sees(page, '李沐辰');
  // Text has to be at the edge before the drop-down opens. Otherwise the empty string expected
  // afterwards would prove nothing about the backdrop.
  await expect.poll(textAtBottomEdge).not.toBe('');
  await tap(page, '所有班级'); // its drop-down darkens the whole list
  await expect.poll(textAtBottomEdge).toBe('');
});

test('a home page with tabs shows the title of the current tab, keeps the others, and closes with one back key press', async ({
  page,
  world,
}) => {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const reason = page.getByPlaceholder('申请理由');
  // If the user doesn't have the tab that a link names, the first tab is shown.
  await world.open({ open: 'ExampleStack?screen=HomePage&initialRoute=ManageTab' });
  await expect(tab('我的')).toHaveAttribute('aria-selected', 'true');
  // Without a tab in the link the page begins at 申请. The 我的 tab above was therefore chosen because
  // of the unknown name, and is not simply the default.
  await world.open({ open: 'ExampleStack?screen=HomePage' });
  await expect(tab('申请')).toHaveAttribute('aria-selected', 'true');
  await expect(tab('管理')).toBeHidden();
  // Submitting changes the field to 已提交. That value serves below as the sign that this tab kept
  // its state while another was shown.
  await press(page, '提交');
  await expect(reason).toHaveValue('已提交');

  await tab('我的').click();
  await expect(page.getByRole('heading', { name: '我的申请' })).toBeVisible();
  await expect(page.getByRole('button', { name: '提交' })).toBeHidden();
  await press(page, '下一页');
  await expect(page.getByText('表单行')).toBeVisible();
  await pressBackKey(page);
  // The counter rises for both ways of coming back: to 1 on return from the next page, and to 2
  // below on return from the other tab. The first visit doesn't count.
  await expect(page.getByText('回来了1次')).toBeVisible();
  await tab('申请').click();
  await expect(reason).toHaveValue('已提交');
  await tab('我的').click();
  await expect(page.getByText('回来了2次')).toBeVisible();
  // Several tabs have been visited by now, yet one press leaves the home page, so switching tabs
  // must not add steps for the back key.
  await pressBackKey(page);
  await expect(tab('我的')).toBeHidden();
});

test("a row stays open when it is swiped by more than half the width of its buttons, and the swipe doesn't press it", async ({
  page,
  world,
}) => {
  await world.open(openPage('ListsPage'));
  const row = page.getByText('第一学期联系册');
  await row.scrollIntoViewIfNeeded();
  // Remembers where the row rests. `offset` is measured from this x, so 0 means closed and a
  // negative number means moved to the left.
  const { x = 0, y = 0 } = (await row.boundingBox()) ?? {};
  const offset = async () => Math.round(((await row.boundingBox())?.x ?? 0) - x);
  // The buttons are 160 wide, so the limit is 80: a swipe by 70 falls back to 0, and one by 100
  // goes on to -160.
  await drag(page, { x: 300, y }, -70, 0);
  await expect.poll(offset).toBe(0);
  await drag(page, { x: 300, y }, -100, 0);
  await expect.poll(offset).toBe(-160);
  // Nothing follows the colon, so neither swipe was taken for a press on the row.
  await expect(page.getByText(/^按了：/)).toHaveText('按了：');
  await press(page, '删除');
  await expect(page.getByText(/^按了：/)).toHaveText('按了：删除');
  // A press on one of the buttons also closes the row.
  await expect.poll(offset).toBe(0);
});

test('a carousel advances by itself, from the last slide to the first too, and a tap on a label shows its slide', async ({
  page,
  world,
}) => {
  await world.open(openPage('DisplayPage'));
  const label = (name: string) => page.getByRole('checkbox', { name });
  await label('档案').click();
  await expect(label('档案')).toBeChecked();
  // Nothing is tapped after 档案, so the changes to 看娃 and then to 相册 can come only from the
  // carousel itself. The expectations must follow this order, because each slide is current only
  // for a while.
  await expect(label('看娃')).toBeChecked();
  await expect(page.getByText('看娃权益').first()).toBeInViewport({ ratio: 1 });
  await expect(label('相册')).toBeChecked();
});

test('the floating box stays within its bounds, snaps to the nearer side, and returns to its place after hiding', async ({
  page,
  world,
}) => {
  await world.open(openPage('WidgetsPage'));
  const box = page.getByLabel('我的客服');
  const place = async () => {
    // While the box has no place on the page, `NaN` keeps the poll waiting, since it equals none
    // of the expected numbers.
    const { x, y } = (await box.boundingBox()) ?? { x: Number.NaN, y: Number.NaN };
    return [Math.round(x), Math.round(y)];
  };
  const dragBox = async (x: number, y: number) => {
    // The box is gripped 30 inside its corner, at its present place, so drags can follow one
    // another.
    const [left = 0, top = 0] = await place();
    await drag(page, { x: left + 30, y: top + 30 }, x, y);
  };
  const [, start = 0] = await place();
  await dragBox(-200, 0);
  await expect.poll(place).toEqual([10, start]);
  // Moving 100 to the right from x = 10 leaves the left side nearer, so the box returns to 10.
  // Upwards it is stopped after 320 of the 600: with a start of 500 it rests at 180, not at -100.
  await dragBox(100, -600);
  const highest = start - 420 + 100;
  await expect.poll(place).toEqual([10, highest]);

  // Hiding twice must not make it forget where it was.
  await page.getByRole('button', { name: '藏到边上' }).click();
  await expect.poll(place).toEqual([-90, highest]);
  await page.getByRole('button', { name: '藏到边上' }).click();
  await page.getByRole('button', { name: '回来' }).click();
  await expect.poll(place).toEqual([10, highest]);
});

test('items can be reordered by dragging, and a tap still opens them', async ({ page, world }) => {
  await world.open(openPage('SortingPage'));
  const theme = (name: string) => page.getByText(name, { exact: true });
  await dragTo(page, theme('我爱秋天'), theme('小小科学家'));
  await sees(page, '快乐运动、小小科学家、我爱秋天、家庭时光');
  // The last item is dropped on the first one and takes its place, and the other three move down
  // by one.
  await dragTo(page, theme('家庭时光'), theme('快乐运动'));
  await sees(page, '家庭时光、快乐运动、小小科学家、我爱秋天');

  const picture = (place: number) => page.getByLabel(`查看图片${place}`, { exact: true });
  await dragTo(page, picture(2), picture(5));
  await sees(page, '风筝、向日葵、彩虹、郁金香、气球、熊猫');
  // The label belongs to the place and not to the picture, so `picture(5)` now finds the one that
  // was dragged there. The viewer must count in the new order too.
  await picture(5).click();
  await sees(page, '5 / 6');
});

test('the clear button empties the search field of a list, and the cancel button keeps the text', async ({
  page,
  world,
}) => {
  await world.open(openPage('WidgetsPage'));
  const field = page.getByPlaceholder('按姓名搜索');
  const clear = page.getByRole('button', { name: '清除' });
  const cancel = page.getByText('取消', { exact: true });
  await field.fill('小明');
  await clear.click();
  await expect(field).toHaveValue('');
  // Clearing keeps the focus so that typing can go on, whereas the cancel button below gives it up
  // and hides itself.
  await expect(field).toBeFocused();
  await expect(clear).toBeHidden();

  await field.fill('小雨');
  await cancel.click();
  await expect(field).not.toBeFocused();
  await expect(cancel).toBeHidden();
  await expect(field).toHaveValue('小雨');
});

test('a list is searched at once for Chinese characters, but for letters only after a pause or with the search key', async ({
  page,
  world,
}) => {
  await world.open(openPage('WidgetsPage'));
  const field = page.getByPlaceholder('按姓名搜索');
  const isSearchedBy = (text: string) => sees(page, `列表按“${text}”搜索`);
  await field.click();
  const keyboard = await pinyinKeyboard(page);
  await page.clock.install();
  // From here on, timers in the page run only through `runFor`, which makes the pauses exact. The
  // minute is added because the clock can only be paused at a moment that is still ahead of it.
  await page.clock.pauseAt(Date.now() + 60_000);

  await keyboard.spell('xiaoming');
  await page.clock.runFor(900);
  // Letters that are still being composed are not searched for, even after 900 ms.
  await isSearchedBy('');
  await keyboard.choose('小明');
  await page.clock.runFor(300);
  await isSearchedBy('小明');

  await field.fill('Amy ');
  // The pause for letters ends between 900 and 1100 ms: the old search still stands at the first
  // check, and the new one shows at the second. The space after Amy is trimmed.
  await page.clock.runFor(900);
  await isSearchedBy('小明');
  await page.clock.runFor(200);
  await isSearchedBy('Amy');
  await field.fill('ABC');
  // The clock isn't moved after this key, so the search can't come from the pause running out.
  await field.press('Enter');
  await isSearchedBy('ABC');
});

test('a picture that fails to load is replaced by a placeholder, and is loaded again after a moment', async ({
  page,
  world,
}) => {
  let isBroken = true;
  const face = '**/missing-face.png';
  // The handler reads `isBroken` at each request, so changing the variable later lets the next
  // attempt succeed. The route has to exist before the page opens, or the first request would
  // escape it.
  await page.route(face, (route) =>
    isBroken ? route.abort() : route.fulfill({ body: photo(80, 80).buffer, contentType: 'image/png' }),
  );
  await world.open(openPage('DisplayPage'));
  const shown = page.getByLabel('没有头像').locator('img');
  await expect(shown).toHaveAttribute('src', /defaultAvatar/);
  // Changed only after the placeholder was seen, so that the failure has surely happened. The real
  // picture can then appear only through another attempt.
  isBroken = false;
  await expect(shown).toHaveAttribute('src', /missing-face/);
  await expect(shown).toHaveCount(1);
  await expect(page.locator('img[src*="w_132,h_132"]').first()).toBeAttached(); // 44 points with 3 pixels each, as on phones
});

/** Drags in steps, like a finger. */
async function drag(page: Page, from: { x: number; y: number }, x: number, y: number) {
  // A page that has just appeared takes no taps. Playwright's clicks wait for it, but `page.mouse` doesn't.
  await expect(page.getByTestId('arriving').filter({ visible: true })).toHaveCount(0);
  // `mouse.down` presses wherever the mouse is, so it has to be moved to the start first.
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  // Each step goes an eighth of the way, so x = -320 gives moves of -40, and the eighth step ends
  // exactly at the target.
  for (let step = 1; step <= 8; step++) await page.mouse.move(from.x + (x * step) / 8, from.y + (y * step) / 8);
  await page.mouse.up();
}

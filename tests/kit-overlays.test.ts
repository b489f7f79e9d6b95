/*
 * Checks sheets, modals and dialogs on two pages of `ExampleStack`: what closes them, what they
 * keep, and which answer reaches the screen. A test opens an overlay with a button and tries the
 * ways to close it, namely a tap outside, the back key, a drag or its own buttons. Where something
 * must stay open, the proof is often that one of its buttons can still be pressed afterwards. The
 * dialogs page prints the last answer, so an unchanged line shows that closing gave none.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { press, pressBackKey } from './userActions';

// Sheets and dialogs are animated here, as on a phone. Other journeys run without animations.
test.use({ reducedMotion: 'no-preference' });

/**
 * Clicks near the top of the area around the overlay, because the middle, which Playwright would
 * choose, may be covered by the overlay itself.
 */
const tapOutside = (page: Page) => page.getByTestId('outside').click({ position: { x: 180, y: 30 } });

test('a sheet keeps the typed text and the chosen option, whichever way it is closed', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=OverlaysPage' });
  const sheet = page.getByText('第1层备注');
  const note = page.getByPlaceholder('请输入备注');
  await press(page, '写备注');
  await note.fill('明天带雨伞');
  // Typing at the start shows that the caret stays where it was put: 请家长 ends up in front of
  // 明天带雨伞, in the right order.
  await note.press('Home');
  await note.pressSequentially('请家长');
  await page.getByRole('radio', { name: '2024年春季学期' }).click();

  const closings = [
    () => tapOutside(page),
    () => pressBackKey(page),
    () => press(page, '取消'),
    async () => {
      await sheet.hover(); // waits until it stands still
      const head = await sheet.boundingBox();
      if (!head) throw new Error('The sheet is not open');
      // The mouse is already on the heading because of `hover`, so it grips the sheet there and
      // pulls it down by 250.
      await page.mouse.down();
      await page.mouse.move(head.x, head.y + 250, { steps: 5 });
      await page.mouse.up();
    },
  ];
  // Each round starts with an open sheet, closes it in one way and opens it again. The last round
  // therefore leaves it open for the confirmation below.
  for (const close of closings) {
    await close();
    await expect(sheet).toBeHidden();
    await press(page, '写备注');
    await expect(note).toHaveValue('请家长明天带雨伞');
    // The option must be both kept and fully in view when the sheet opens again, without any
    // scrolling by the test.
    await expect(page.getByRole('radio', { name: '2024年春季学期' })).toBeInViewport({ ratio: 1 });
  }
  await press(page, '确定');
  await expect(page.getByText('学期：2024年春季学期')).toBeVisible();
  await expect(sheet).toBeHidden();
});

test('the next screen hides the sheet of the one below, and a sheet opened by its id is that of the current screen', async ({
  page,
  world,
}) => {
  await world.open({ open: 'ExampleStack?initialRoute=OverlaysPage' });
  await press(page, '写备注');
  await press(page, '打开下一页');
  await expect(page.getByText('第2层页面')).toBeVisible();
  await expect(page.getByText('第1层备注')).toBeHidden();

  // Sheets of both layers exist now and share the name, so the one of the upper screen has to win.
  await press(page, '按名称打开');
  await expect(page.getByText('第2层备注')).toBeVisible();
  await pressBackKey(page);
  await expect(page.getByText('第2层备注')).toBeHidden();
  // The first press closed only the sheet, and this one leaves the screen. The lower sheet then
  // shows again without being opened, so it had been hidden and not closed.
  await pressBackKey(page);
  await expect(page.getByText('第1层备注')).toBeVisible();
  await press(page, '取消');
  await press(page, '按名称打开');
  await expect(page.getByText('第1层备注')).toBeVisible();
});

test('a tap outside closes a modal, unless only its button may close it', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=OverlaysPage' });
  await press(page, '居中弹窗');
  await press(page, '按一下');
  await expect(page.getByText('按了1次')).toBeVisible();
  await tapOutside(page);
  await expect(page.getByText('按了1次')).toBeHidden();

  await press(page, '只能用按钮关闭');
  await tapOutside(page);
  await pressBackKey(page);
  // This button can be pressed only if the modal outlasted both the tap outside and the back key.
  await press(page, '已处理');
  await expect(page.getByText('请先处理')).toBeHidden();
});

test('a confirmation is answered only by its buttons, while a menu also closes by a tap outside', async ({
  page,
  world,
}) => {
  await world.open({ open: 'ExampleStack?initialRoute=DialogsPage' });
  const expectAnswer = (text: string) => expect(page.getByText(`回答：${text}`, { exact: true })).toBeVisible();
  await press(page, '确认');
  await tapOutside(page);
  await pressBackKey(page);
  // Still possible after the tap outside and the back key, so neither of them closed the
  // confirmation.
  await press(page, '确定');
  await expectAnswer('删除');
  await press(page, '确认');
  await press(page, '取消');
  await expectAnswer('不删除');

  await press(page, '提醒');
  await press(page, '复制链接');
  await expectAnswer('复制链接');
  await press(page, '更多操作');
  await tapOutside(page);
  await expect(page.getByRole('menuitem')).toHaveCount(0);
  // The answer is still that of the dialog before, so closing the menu by a tap outside reports no
  // choice.
  await expectAnswer('复制链接');
  await press(page, '更多操作');
  await page.getByRole('menuitem', { name: '编辑' }).click();
  await expectAnswer('编辑');
});

test('a prompt stays open while its handler rejects the input or is still running', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=DialogsPage' });
  await press(page, '改名');
  const name = page.getByPlaceholder('请输入名称');
  await expect(name).toBeFocused();
  await name.fill('');
  await press(page, '确定');
  await expect(page.getByRole('alert').getByText('请输入名称')).toBeVisible();
  // The field can be filled again because the rejected empty name left the prompt open.
  await name.fill('秋游');
  await press(page, '确定');
  await expect(page.getByText('回答：秋游')).toBeVisible();

  await press(page, '补充说明');
  await page.getByPlaceholder('请输入教师补充（选填）').fill('好');
  await press(page, '确定');
  // Both buttons are disabled while the handler runs, so the answer can be neither sent twice nor
  // cancelled halfway. This must be checked before the answer appears.
  await expect(page.getByRole('button', { name: '确定' })).toBeDisabled();
  await expect(page.getByRole('button', { name: '取消' })).toBeDisabled();
  await expect(page.getByText('回答：补充：好')).toBeVisible();
});

test('the dialogs for unbinding, approving and loading stay open until the screen closes them', async ({
  page,
  world,
}) => {
  await world.open({ open: 'ExampleStack?initialRoute=DialogsPage' });
  await press(page, '解绑');
  await press(page, '确定');
  await expect(page.getByText('回答：解绑中')).toBeVisible();
  await pressBackKey(page);
  // The dialog is still there although the screen has already received the answer and the back key
  // was pressed.
  await press(page, '取消');
  await expect(page.getByText('确认解绑?')).toBeHidden();

  await press(page, '审批');
  const reason = page.getByPlaceholder('请填写拒绝原因');
  await reason.fill('材料不全');
  await page.getByText('确定拒绝申请？').click();
  await expect(reason).toBeHidden();
  await press(page, '审批');
  await press(page, '确认');
  // The reason typed before was not confirmed and is gone at the second opening, so nothing
  // follows the colon. Without `exact`, an answer that still held the old reason would match too.
  await expect(page.getByText('回答：拒绝：', { exact: true })).toBeVisible();

  // The place of the back button is taken before the loading dialog covers the screen. The tap on
  // that point must not go through to the button: afterwards the same page, with its 提交 button, is
  // still shown.
  const back = await page.getByRole('button', { name: '返回' }).boundingBox();
  await press(page, '提交');
  await expect(page.getByText('提交中...')).toBeVisible();
  if (back) await page.touchscreen.tap(back.x + 20, back.y + 20);
  await expect(page.getByText('提交中...')).toBeHidden();
  await expect(page.getByRole('button', { name: '提交' })).toBeVisible();
});

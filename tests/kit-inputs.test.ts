/*
 * Checks the input controls on the pages of `ExampleStack`: text fields with a limit, pinyin
 * input, number and search fields, a slider, switches, checkboxes and steppers. Each test opens
 * one page, types or taps, and compares what the control shows with what the page around it
 * received, which the page prints as text. The difference between these two is often the point, as
 * when a number is half typed or a slider is still held. `pinyinKeyboard` stands in for an input
 * method that first composes letters and then replaces them with characters.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { pinyinKeyboard, press, pressBackKey } from './userActions';

const open = (page: string) => ({ open: `ExampleStack?initialRoute=${page}` });
const text = (page: Page, value: string) => page.getByText(value, { exact: true });

test('typing stops at the length limit, but a longer text set by code is shown in full', async ({ page, world }) => {
  await world.open(open('InputsPage'));
  const name = page.getByLabel('班级名称');
  // The keyboard types into whatever has the focus, so the field must have taken it by itself
  // before the next line.
  await expect(name).toBeFocused();
  // These are 4 + 8 = 12 characters. The limit is 10, so the last two, 七八, are dropped.
  await page.keyboard.type('太阳花班一二三四五六七八');
  await expect(name).toHaveValue('太阳花班一二三四五六');
  await expect(text(page, '10/10')).toBeVisible();
  // At the limit a character typed at the start is refused as well. It must not push out the last
  // one.
  await page.keyboard.press('Home');
  await page.keyboard.type('新');
  await expect(name).toHaveValue('太阳花班一二三四五六');

  const comment = page.getByPlaceholder('请输入评语');
  await page.getByRole('button', { name: '使用评语模板' }).click();
  await expect(comment).toHaveValue('宝贝本周按时入园，午睡安稳。');
  // The template has 14 characters and isn't cut to 10. Deleting one leaves 13, which is still too
  // long, so both exclamation marks are refused, but the rest of the text stays.
  await expect(text(page, '14/10')).toBeVisible();
  await comment.press('End');
  await comment.press('Backspace');
  await comment.pressSequentially('！！');
  await expect(comment).toHaveValue('宝贝本周按时入园，午睡安稳');
});

test("a page that opens slowly doesn't take the focus from a field that was tapped meanwhile", async ({
  page,
  world,
}) => {
  // This runs before the page's own scripts. It focuses the comment field as soon as that field is
  // added, which imitates a tap while the page is still opening.
  await page.addInitScript(() => {
    const watch = new MutationObserver(() => {
      const other = document.querySelector<HTMLElement>('[placeholder="请输入评语"]');
      if (!other) return;
      // Stops watching before it sets the focus, so that this happens once. Later changes of the
      // page can't bring the focus back and hide a failure.
      watch.disconnect();
      other.focus();
    });
    watch.observe(document, { childList: true, subtree: true });
  });
  await world.open(open('InputsPage'));
  await expect(page.getByLabel('班级名称')).toBeVisible();
  // Typing waits until the page has fully arrived, because only then has the name field had its
  // chance to take the focus.
  await expect(page.getByTestId('arriving')).toHaveCount(0);
  await page.keyboard.type('好');
  await expect(page.getByPlaceholder('请输入评语')).toHaveValue('好');
});

test('on an iPhone the pinyin of the last character may exceed the length limit', async ({ page, world }) => {
  await world.open({ ...open('InputsPage'), os: 'ios' });
  const name = page.getByLabel('班级名称');
  // These are 9 characters, which leaves room for one. While `hua` is being composed the field
  // holds 12, yet the counter stays at 10/10. Choosing 花 makes it 10, and 朵 would be the eleventh,
  // so it is refused.
  await name.fill('太阳花班一二三四五');
  const keyboard = await pinyinKeyboard(page);
  await keyboard.spell('hua');
  await expect(name).toHaveValue('太阳花班一二三四五hua');
  await expect(text(page, '10/10')).toBeVisible();
  await keyboard.choose('花');
  await expect(name).toHaveValue('太阳花班一二三四五花');
  await keyboard.choose('朵');
  await expect(name).toHaveValue('太阳花班一二三四五花');
});

test('pinyin input works in a sheet and in a dialog, also in the middle of a text', async ({ page, world }) => {
  await world.open(open('OverlaysPage'));
  const keyboard = await pinyinKeyboard(page);
  const type = async (letters: string, characters: string) => {
    await keyboard.spell(letters);
    await keyboard.choose(characters);
  };
  for (const [button, placeholder] of [
    ['写备注', '请输入备注'],
    ['底部弹窗', '写一句话'],
  ] as const) {
    await press(page, button);
    const field = page.getByPlaceholder(placeholder);
    await field.click();
    await type('nihao', '你好');
    // The caret goes between 你 and 好. Inserting 们 gives 你们好, and 都 must follow right behind it. If
    // the caret jumped to the end after the first insertion, the result would be 你们好都.
    await field.press('ArrowLeft');
    await type('men', '们');
    await type('dou', '都');
    await expect(field).toHaveValue('你们都好');
    // Closes the sheet or dialog, so that the button for the next round can be reached.
    await pressBackKey(page);
  }
});

test('a number field keeps what is typed while its parent component holds the last valid number', async ({
  page,
  world,
}) => {
  await world.open(open('InputsPage'));
  const grams = page.getByLabel('食材用量');
  // The parent holds 2 at this moment. If the field were rewritten from that number, the dot would
  // vanish and the 5 typed next would make 25.
  await grams.pressSequentially('2.');
  await expect(grams).toHaveValue('2.');
  await expect(text(page, '2克')).toBeVisible();
  await grams.pressSequentially('5');
  await expect(text(page, '2.5克')).toBeVisible();
  // An empty field isn't a valid number, so the parent keeps 2.5.
  await grams.fill('');
  await expect(text(page, '2.5克')).toBeVisible();
});

test("a tap on a read-only field presses its row, a tap on an editable field doesn't", async ({ page, world }) => {
  await world.open(open('InputsPage'));
  const phone = page.getByLabel('手机号', { exact: true });
  const box = await phone.boundingBox();
  if (!box) throw new Error('The field has no place');
  // Taps a point near the right end of the field, whichever element receives it there. The place
  // is measured once, so the field must not move between the two taps.
  const tapField = () => page.touchscreen.tap(box.x + box.width - 20, box.y + box.height / 2);

  await tapField();
  await expect(text(page, '拨打13800000000')).toBeVisible();
  // The message has to disappear before the second tap. Otherwise the last check couldn't tell an
  // old message from a new one.
  await expect(text(page, '拨打13800000000')).toBeHidden();
  await page.getByRole('button', { name: '允许修改手机号' }).click();
  await tapField();
  await expect(phone).toBeFocused();
  await expect(text(page, '拨打13800000000')).toBeHidden();
});

test('a search starts with the search key or the search button, and clearing the text searches for an empty one', async ({
  page,
  world,
}) => {
  await world.open(open('InputsPage'));
  const people = page.getByPlaceholder('请输入要搜索人员');
  await people.fill('小明');
  // Typing alone doesn't start a search.
  await expect(page.getByText('搜索了')).toBeHidden();
  await people.press('Enter');
  await expect(text(page, '搜索了：“小明”')).toBeVisible();
  // The clear button searches at once, without the search key. Emptying the field by typing needs
  // the key, as below.
  await page.getByRole('button', { name: '清除' }).click();
  await expect(text(page, '搜索了：“”')).toBeVisible();
  // The spaces around the name are removed before the search.
  await people.fill(' 小红 ');
  await people.press('Enter');
  await expect(text(page, '搜索了：“小红”')).toBeVisible();
  await people.fill('');
  await people.press('Enter');
  await expect(text(page, '搜索了：“”')).toBeVisible();

  // The name must match exactly, because the page also has a button 搜索公告. This button is there
  // only while there is new text to search for, so it is hidden before typing and again after the
  // search.
  const button = page.getByRole('button', { name: '搜索', exact: true });
  await expect(button).toBeHidden();
  await page.getByPlaceholder('搜索菜品').fill('番茄');
  await button.click();
  await expect(text(page, '搜索了：“番茄”')).toBeVisible();
  await expect(button).toBeHidden();

  await page.getByRole('button', { name: '搜索公告' }).click();
  await expect(text(page, '搜索了：“公告搜索页”')).toBeVisible();
});

test('a slider reports its value when it is released, also after its maximum has grown', async ({ page, world }) => {
  await world.open(open('InputsPage'));
  const slider = page.getByRole('slider', { name: '播放进度' });
  await slider.scrollIntoViewIfNeeded();
  const box = await slider.boundingBox();
  if (!box) throw new Error('The slider has no place');
  const y = box.y + box.height / 2;
  await page.mouse.move(box.x + box.width / 4, y);
  await page.mouse.down();
  await page.mouse.move(box.x + box.width / 2, y, { steps: 5 });
  // During the drag the slider itself is at half of 120, which is 60, but the page still prints
  // 30. It learns the new value only on release.
  await expect(slider).toHaveAttribute('aria-valuenow', '60');
  await expect(text(page, '30秒 / 120秒')).toBeVisible();
  await page.mouse.up();
  await expect(text(page, '60秒 / 120秒')).toBeVisible();

  await page.getByRole('button', { name: '换一首更长的' }).click();
  await expect(slider).toHaveAttribute('aria-valuenow', '60');
  // The same point now means 120, half of the new maximum of 240. A slider that still used the old
  // maximum would report 60.
  await page.mouse.click(box.x + box.width / 2, y);
  await expect(text(page, '120秒 / 240秒')).toBeVisible();
});

test("a switch shows the value that it is given, and a tap on it doesn't press the card around it", async ({
  page,
  world,
}) => {
  await world.open(open('ChoicesPage'));
  const reminder = page.getByRole('switch', { name: '签到提醒' });
  await reminder.click();
  await expect(reminder).not.toBeChecked();

  const refused = page.getByRole('switch', { name: '量化食谱' });
  await refused.click();
  // The failure has to be seen first. Before that, the switch might be off only because nothing
  // had happened yet.
  await expect(text(page, '保存失败')).toBeVisible();
  await expect(refused).not.toBeChecked();

  await expect(page.getByRole('switch', { name: '家长签名' })).toHaveAttribute('aria-disabled', 'true');
  // `force` is needed because Playwright would wait for the disabled switch to become enabled.
  await page.getByRole('switch', { name: '家长签名' }).tap({ force: true });
  await page.getByRole('switch', { name: '卡片开关' }).tap({ force: true });
  await expect(text(page, '卡片未打开')).toBeVisible();
  await expect(text(page, '打开家长签名')).toBeHidden();
  // A tap near the corner of the card does open it. This shows that the card reacts to taps, so
  // its silence above was due to the switches.
  await page.getByRole('button', { name: '卡片' }).tap({ position: { x: 20, y: 20 } });
  await expect(text(page, '卡片已打开')).toBeVisible();
});

test('checkboxes, radio buttons and steppers react to a single tap', async ({ page, world }) => {
  await world.open(open('ChoicesPage'));
  const mark = (name: string) => page.getByRole('checkbox', { name });
  await mark('春游通知').tap();
  await expect(text(page, '已选1条')).toBeVisible();
  await expect(page.getByText('打开春游通知')).toBeHidden();
  await mark('全选').tap();
  await expect(mark('放假安排')).toBeChecked();
  // Unmarking a single item also unmarks 全选.
  await mark('防疫须知').tap();
  await expect(mark('全选')).not.toBeChecked();

  await page.getByRole('radio', { name: '缺少处方' }).tap();
  await expect(text(page, '原因编号：2')).toBeVisible();
  await mark('跑步').tap();
  await mark('钓鱼').tap();
  // 跑步 was tapped first but is listed second, so the list doesn't follow the order of the taps.
  await expect(text(page, '爱好：钓鱼、跑步')).toBeVisible();

  await page.getByRole('radio', { name: '月' }).tap();
  await expect(page.getByText('统计：按月')).toBeVisible();

  const age = page.getByRole('group', { name: '年龄' });
  const number = age.getByRole('textbox');
  await age.getByRole('button', { name: '增加' }).tap();
  await expect(number).toHaveValue('1');
  await age.getByRole('button', { name: '减少' }).tap();
  // One step down from 1 reaches the lower end, where the button is disabled.
  await expect(age.getByRole('button', { name: '减少' })).toBeDisabled();
  await number.fill('999');
  await number.blur();
  // A number above the maximum is brought back to 120 when the field loses the focus.
  await expect(number).toHaveValue('120');

  // On a phone the field keeps the focus while a button is tapped.
  await number.fill('12');
  // Sends only the click event, without the pointer events that would move the focus. The 12
  // hasn't been confirmed by a blur yet, but must be counted from: the result is 11, and not 119
  // from the earlier 120.
  await age.getByRole('button', { name: '减少' }).dispatchEvent('click');
  await expect(number).toHaveValue('11');
});

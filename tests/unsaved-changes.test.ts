/*
 * Checks that leaving a page with unsaved input first asks the user, and that nothing is asked
 * when nothing would be lost. The tests leave by the button on the page or by the back key of the
 * phone, from the app's own form, a voice recording, a single text field and forms inside a web
 * page. They look both at the question and at whether the page or root view really closed.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { holdRequests, host, press, pressBackKey, sees, waitForRecording, webPage } from './userActions';

const question = (page: Page) => page.getByRole('alertdialog').getByText('联系人尚未保存，确定离开吗？');

test('a form with unsaved text asks the user before its root view closes', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=FormPage' });
  // The app closes its root view by calling the host, so the count of these calls tells a real
  // exit from a dialog that merely went away.
  const countClosings = async () => (await world.hostCalls('onBackPressed')).length;
  const name = page.getByLabel('姓名');
  await name.fill('王芳');
  for (const leave of [() => press(page, '返回'), () => pressBackKey(page)]) {
    // The field must have the focus before each try, or the check that it lost the focus would
    // prove nothing.
    await name.focus();
    await leave();
    await expect(question(page)).toBeVisible();
    await expect(name).not.toBeFocused(); // or a phone's keyboard would cover the buttons
    await press(page, '继续填写');
    await expect(question(page)).toBeHidden();
    await expect(name).toHaveValue('王芳');
  }
  expect(await countClosings()).toBe(0);
  await press(page, '返回');
  await press(page, '离开');
  await expect.poll(countClosings).toBe(1);
});

test('an incomplete form says what is missing, and a saved one closes without a question', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=GalleryScreen' });
  // Opened from the gallery, the form lies above another page of the same root view, so the way
  // back leads there.
  await page.getByText('表单', { exact: true }).click();
  await press(page, '保存');
  await expect(page.getByRole('alert').getByText('请选择关系')).toBeVisible();
  await page.getByLabel('姓名').fill('王芳');
  await expect(page.getByText('请输入姓名')).toBeHidden();

  await press(page, '返回');
  await press(page, '继续填写');
  await page.getByRole('radio', { name: '妈妈' }).click();
  await press(page, '保存');
  await sees(page, '保存成功');
  await expect(page.getByText('紧急联系人')).toBeHidden();
  await expect(question(page)).toBeHidden();

  // The last visit ended with saving, so this one starts without changes and may close at once.
  await page.getByText('表单', { exact: true }).click();
  await press(page, '返回');
  await expect(page.getByText('紧急联系人')).toBeHidden();
});

test('the user is asked before leaving an unsaved voice recording or a changed name', async ({ page, world }) => {
  await world.open({ open: 'CommonStack?initialRoute=AudioRecorderScreen' });
  await press(page, '开始录音');
  await waitForRecording(page);
  await pressBackKey(page);
  await expect(page.getByText('录音尚未发送，确定离开吗？')).toBeVisible();
  await press(page, '继续填写');
  await press(page, '暂停');
  await press(page, '发送');
  await expect(page.locator('.root')).toHaveCount(0);

  await host(page, 'open', 'rn://CommonStack?initialRoute=TextEditScreen&value=王芳');
  // The text came with the link and is unchanged. Only the second visit, where 王芳 becomes 王方, has
  // something to lose.
  await pressBackKey(page);
  await expect(page.locator('.root')).toHaveCount(0);
  await host(page, 'open', 'rn://CommonStack?initialRoute=TextEditScreen&value=王芳');
  await page.getByRole('textbox').fill('王方');
  await pressBackKey(page);
  await expect(page.getByText('修改尚未保存，确定离开吗？')).toBeVisible();
});

test('a root view above the form closes without a question', async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=FormPage' });
  await page.getByLabel('姓名').fill('王芳');
  await host(page, 'open', 'rn://ExampleStack?initialRoute=GalleryScreen');
  await expect(page.getByRole('heading', { name: '控件库' })).toBeVisible();
  // The back key concerns the top root view only. The form below keeps its text and asks when its
  // own turn comes.
  await pressBackKey(page);
  await expect(page.getByRole('heading', { name: '控件库' })).toBeHidden();
  await expect(question(page)).toBeHidden();
  await pressBackKey(page);
  await expect(question(page)).toBeVisible();
});

/**
 * Here, unsaved is just the start of the question; the test adds the ending that all four share.
 */
const webForms = [
  { link: 'FormStack?initialRoute=FormDesignScreen', field: '台账名称', unsaved: '台账可能尚未发布' },
  { link: 'FormStack?initialRoute=SubmitScreen&instanceId=5', field: '地点', unsaved: '台账可能尚未提交' },
  { link: 'WorkflowStack?initialRoute=ApprovalDesignScreen', field: '审批名称', unsaved: '审批可能尚未发布' },
  { link: 'WorkflowStack?initialRoute=SubmitScreen&modelId=1', field: '采购物品', unsaved: '申请可能尚未提交' },
];

test('the user is asked before leaving a web form, until the form has been sent', async ({ page, world }) => {
  await world.open({ as: 'principal' });
  for (const { link, field, unsaved } of webForms) {
    await host(page, 'open', `rn://${link}`);
    await webPage(page).getByLabel(field).click(); // waits until the page is visible
    await webPage(page).getByLabel(field).pressSequentially('大型玩具区', { delay: 50 }); // the app is told at the first letter
    await pressBackKey(page);
    await expect(page.getByText(`${unsaved}，确定离开吗？`)).toBeVisible();
    await press(page, '继续填写');
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await expect(webPage(page).getByLabel(field)).toHaveValue('大型玩具区');
    await pressBackKey(page);
    await press(page, '离开');
    // This form has to be gone completely, or the next round could find two web pages.
    await expect(page.locator('.root')).toHaveCount(0);
  }

  await host(page, 'open', 'rn://WorkflowStack?initialRoute=SubmitScreen&modelId=1');
  await webPage(page).getByLabel('采购物品').fill('沙水玩具');
  await webPage(page).getByLabel('预计金额').fill('90');
  await webPage(page).getByLabel('需要日期').fill('2027-01-20');
  // Keeps the request from finishing, so that the back key is pressed while the form is on its
  // way. Until submit is called, the form still counts as unsent and the question appears; after
  // that, the question has to vanish by itself.
  const submit = await holdRequests(page, '**/approval/instances');
  await webPage(page).getByRole('button', { name: '提交' }).click();
  await pressBackKey(page);
  await expect(page.getByRole('alertdialog')).toBeVisible();
  submit();
  await expect(page.getByText('沙水玩具')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

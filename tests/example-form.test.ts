import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { press, pressBackKey, sees } from './userActions';

const question = (page: Page) => page.getByText('您还有尚未保存的修改，确定放弃编辑吗？');
const submit = (page: Page) => page.getByRole('button', { name: '提交' });

test.use({ permissions: [] }); // this also gives the file its own browser context, as a journey here takes permissions back

test.beforeEach(async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=LongForm' });
  await press(page, '表单');
  await expect(submit(page)).toBeVisible();
});

test('submitting an empty form lists the missing fields, and leaving it asks no question', async ({ page }) => {
  await submit(page).click();
  await expect(page.getByRole('alert').filter({ hasText: /^请/ })).toHaveText([
    '请输入用户名',
    '请输入邮箱',
    '请选择性别',
    '请选择年龄',
    '请选择爱好',
    '请选择出生地',
    '请选择出生日期',
    '请输入个人网站',
    '请输入用户名',
  ]);
  // The button stands at the end of a long page. Each press scrolls back to the first field.
  const name = page.getByLabel('姓名');
  await expect(name).toBeInViewport();
  await name.click();
  await submit(page).click();
  await expect(name).toBeInViewport();
  await pressBackKey(page);
  await expect(submit(page)).toBeHidden();
  await expect(question(page)).toBeHidden();
});

test('leaving a filled form asks for confirmation until the form has been submitted', async ({ page }) => {
  await page.getByLabel('姓名').fill('王芳');
  for (const _ of [1, 2]) {
    await pressBackKey(page);
    await expect(question(page)).toBeVisible();
    await press(page, '继续编辑');
    await expect(question(page)).toBeHidden();
  }
  await page.getByLabel('邮箱').fill('wang@example.com');
  await page.getByRole('radio', { name: '保密' }).click();
  await press(page, '增加');
  await page.getByRole('checkbox', { name: '看书' }).click();
  await page.getByText('请选择').first().click();
  await page.getByRole('radio', { name: '江苏省' }).click();
  await expect(page.getByRole('radio', { name: '中华门区' })).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('江苏省 南京市 中华门区')).toBeVisible();
  await page.getByText('请选择').click();
  await press(page, '确定');
  await page.getByLabel('个人网站').fill('example.com');
  await submit(page).click();
  await sees(page, '提交成功');
  await pressBackKey(page);
  await expect(submit(page)).toBeHidden();
  await expect(question(page)).toBeHidden();
});

test('the camera opens only once its permission is granted', async ({ page, context }) => {
  const files: unknown[] = [];
  page.on('filechooser', (chooser) => files.push(chooser));
  const openCamera = async () => {
    await press(page, '图片');
    await page.getByRole('menuitem', { name: '打开摄像头' }).click();
  };
  const rationale = page.getByText('若不允许，您将无法使用摄像头功能');
  await context.clearPermissions();
  // The browser of the tests allows every page to film. Here the user refuses.
  const refuse = () => Promise.reject(new DOMException('Permission denied', 'NotAllowedError'));
  await page.evaluate(`navigator.mediaDevices.getUserMedia = ${refuse}`);
  for (const answer of ['下次再说', '同意']) {
    await openCamera();
    await expect(rationale).toBeVisible();
    await press(page, answer);
    await expect(rationale).toBeHidden();
  }
  expect(files).toEqual([]);

  await context.grantPermissions(['camera']);
  await openCamera();
  await expect.poll(() => files.length).toBe(1);
  await expect(rationale).toBeHidden();
});

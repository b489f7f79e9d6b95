import { expect, test } from './preview';
import { press } from './userActions';

test('the example screen shows toasts, dialogs and menus, and each of them closes again', async ({ page, world }) => {
  // The screen has no back button, and no link opens a screen beyond it.
  await world.open({ open: 'ExampleStack?initialRoute=LongForm' });
  await expect(page.getByText('UI案例')).toBeVisible();
  await expect(page.getByRole('button', { name: '返回' })).toBeHidden();

  await press(page, '预览图片');
  await press(page, '返回');
  await expect(page.getByRole('button', { name: '返回' })).toBeHidden();

  await press(page, '消息提示');
  await expect(page.getByText('你收到一条消息')).toBeVisible();
  await press(page, 'Toast');
  await expect(page.getByText('Toast提示内容')).toBeVisible();
  await expect(page.getByText('Toast提示内容')).toBeHidden();
  await press(page, 'Toast Loading');
  await expect(page.getByText('加载中...')).toBeVisible();
  await expect(page.getByText('加载中...')).toBeHidden();

  await press(page, 'alert');
  await expect(page.getByText('我是内容')).toBeVisible();
  await press(page, '确定');
  await press(page, 'confirm');
  await expect(page.getByText('确定要退出登录吗？')).toBeVisible();
  await press(page, '取消');
  await press(page, '带输入框的弹窗');
  await page.getByPlaceholder('请输入').fill('你好');
  await press(page, '确定');
  await press(page, '底部选择框');
  await page.getByRole('menuitem', { name: '操作4' }).click();
  await expect(page.getByRole('menu')).toBeHidden();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

import type { Locator } from '@playwright/test';
import { expect, test } from './preview';
import { button, sees, tap } from './userActions';

test('videos and sounds play over the page, and a video that cannot be loaded shows an error', async ({
  page,
  world,
}) => {
  // The player's controls disappear by themselves. A tap on the picture shows them again.
  const pressControl = (control: Locator) =>
    expect(async () => {
      await page.locator('video').click({ timeout: 1000 });
      await control.last().click({ timeout: 1000 });
    }).toPass();
  await world.open({ as: 'teacher', open: 'ExampleStack?initialRoute=FilesPage' });
  await tap(page, '声音');
  await sees(page, /^0:0[1-9] \/ 1:15$/);
  await pressControl(button(page, '暂停'));
  await pressControl(page.getByRole('slider', { name: '播放进度' }));
  await sees(page, /^0:3[0-9] \/ 1:15$/);
  await pressControl(button(page, '播放'));
  await expect(button(page, '暂停')).toBeVisible();
  await pressControl(button(page, '返回'));
  await expect(page.getByText(/ 1:15$/)).toHaveCount(0);

  await tap(page, '视频');
  await expect(page.getByText(/ 0:10$/)).toBeVisible();
  const bar = page.getByRole('button', { name: '返回' }).last();
  await expect(bar.locator('..')).toHaveCSS('opacity', '0');
  await pressControl(button(page, '返回'));

  await tap(page, '已经删除的视频');
  await sees(page, '加载失败');
});

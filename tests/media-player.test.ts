import { expect, test } from './preview';
import { button, press, sees, tap } from './userActions';

test('videos and sounds play over the page, and a video that cannot be loaded shows an error', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: 'ExampleStack?initialRoute=FilesPage' });
  await tap(page, '声音');
  await sees(page, /^0:0[1-9] \/ 1:15$/);
  await page.locator('video').click(); // on a busy machine the controls may have disappeared by now
  await press(page, '暂停');
  await page.getByRole('slider', { name: '播放进度' }).last().click();
  await sees(page, /^0:3[0-9] \/ 1:15$/);
  await press(page, '播放');
  await expect(button(page, '暂停')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByText(/ 1:15$/)).toHaveCount(0);

  // The controls disappear by themselves. A tap shows them again.
  await tap(page, '视频');
  await expect(page.getByText(/ 0:10$/)).toBeVisible();
  const bar = page.getByRole('button', { name: '返回' }).last();
  await expect(bar.locator('..')).toHaveCSS('opacity', '0');
  await page.locator('video').click();
  await press(page, '返回');

  await tap(page, '已经删除的视频');
  await sees(page, '加载失败');
});

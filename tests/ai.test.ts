import { expect, test } from './preview';
import { press, sees, webPage } from './userActions';

test('a teacher finds an assistant by its name and opens it, and comes back to the same category', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: 'AIStack' });
  await page.getByRole('tab', { name: '家园共育' }).click();
  await expect(page.getByRole('tab', { selected: true })).toHaveText('家园共育');
  const search = page.getByPlaceholder('搜索更多AI写作场景~');
  await search.fill('ppt');
  await sees(page, '暂无数据');
  await search.fill('PPT');
  await press(page, /^PPT大纲/);
  await expect(webPage(page).getByRole('heading', { name: 'PPT大纲' })).toBeVisible();
  await press(page, '返回');
  await search.fill('');
  await expect(page.getByRole('tab', { selected: true })).toHaveText('家园共育');
  await expect(page.getByRole('heading', { name: '家园共育' })).toBeInViewport();
});

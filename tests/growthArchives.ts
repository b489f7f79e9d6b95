import { expect, type Page } from '@playwright/test';
import type { World } from './preview';
import { front, webPage } from './userActions';

/** Opens the album of this semester of 李沐辰, as the parent or the teacher finds it. */
export async function openAlbum(world: World, as: 'parent' | 'teacher') {
  const way = as === 'parent' ? 'ParentIndexScreen' : `ArchivesListScreen&schDeptId=${await world.id('小一班')}`;
  const page = await world.open({ as, open: `GrowthArchivesStack?initialRoute=${way}` });
  await front(page).getByText('李沐辰').first().click();
  await albumIsThere(page);
  return page;
}

/** It hears the app by then, and can be touched. */
export async function albumIsThere(page: Page) {
  await expect(webPage(page).locator('output')).toHaveText(/^1 /);
  await expect(page.getByText('加载中...')).toBeHidden();
}

/** Turns the open album to the first page of a chapter. */
export const turnTo = (page: Page, chapter: string) =>
  webPage(page).getByRole('region', { name: chapter }).first().scrollIntoViewIfNeeded();

/** Turns one page on; the app has heard of it once its number is there. */
export async function turnOver(page: Page) {
  const number = webPage(page).locator('output');
  const before = (await number.textContent()) ?? '';
  await webPage(page).getByRole('button', { name: '下一页' }).click();
  await expect(number).not.toHaveText(before);
}

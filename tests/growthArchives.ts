import { expect, type Page } from '@playwright/test';
import type { World } from './preview';
import { front, webPage } from './userActions';

/** Opens the album of this semester of 李沐辰, as the parent or the teacher finds it. */
export async function openAlbum(world: World, as: 'parent' | 'teacher') {
  const way = as === 'parent' ? 'ParentIndexScreen' : `ArchivesListScreen&schDeptId=${await world.id('小一班')}`;
  const page = await world.open({ as, open: `GrowthArchivesStack?initialRoute=${way}` });
  await front(page).getByText('李沐辰').first().click();
  await expect(webPage(page).locator('output')).toHaveText(/^1 /); // it hears the app now
  return page;
}

/** Turns the open album to the first page of a chapter. */
export const turnTo = (page: Page, chapter: string) =>
  webPage(page).getByRole('region', { name: chapter }).first().scrollIntoViewIfNeeded();

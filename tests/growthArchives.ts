import type { Page } from '@playwright/test';
import type { OwnArchive, Semester } from '#/screens/growthArchives/requests/archives';
import { expect, type World } from './preview';
import { front, webPage } from './userActions';

export const growthRecord = '/v1/archives/growthRecord';

/** This semester's album of the child that the account follows. */
export async function ownArchive(world: World, account = 'parent') {
  const path = `${growthRecord}/archivesList`;
  const [newest] = (await world.as(account).get<{ archivesList: OwnArchive[] }>(path)).archivesList;
  if (!newest) throw new Error(`The child of ${account} has no album`);
  return newest;
}

/** The ids of this semester and of 小一班, as requests send them. */
export async function classNow(world: World) {
  const { semester } = await world.as('teacher').get<{ semester: Semester[] }>(`${growthRecord}/semesterList`);
  return { semesterId: semester.at(-1)?.semesterId, deptId: await world.id('小一班') };
}

/** Opens the album of this semester of 李沐辰, as the parent or the teacher finds it. */
export async function openAlbum(world: World, as: 'parent' | 'teacher') {
  const way = as === 'parent' ? 'ParentIndexScreen' : `ArchivesListScreen&schDeptId=${await world.id('小一班')}`;
  const page = await world.open({ as, open: `GrowthArchivesStack?initialRoute=${way}` });
  await front(page).getByText('李沐辰').first().click();
  await albumIsThere(page);
  return page;
}

/** Waits until the album gets messages from the app and can be tapped. */
export async function albumIsThere(page: Page) {
  await expect(webPage(page).locator('output')).toHaveText(/^1 /);
  // Only the front: pages below may still load, and with several matches Playwright may take a minute to describe them.
  await expect(front(page).getByText('加载中...').filter({ visible: true })).toHaveCount(0);
}

/** Turns the open album to the first page of a chapter. */
export const turnTo = (page: Page, chapter: string) =>
  webPage(page).getByRole('region', { name: chapter }).first().scrollIntoViewIfNeeded();

/** Turns to the next page, and waits for its number: the app knows the page then. */
export async function turnOver(page: Page) {
  const number = webPage(page).locator('output');
  const before = (await number.textContent()) ?? '';
  await webPage(page).getByRole('button', { name: '下一页' }).click();
  await expect(number).not.toHaveText(before);
}

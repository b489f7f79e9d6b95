import type { Page } from '@playwright/test';
import type { OwnArchive, Semester } from '#/screens/growthArchives/requests/archives';
import { expect, type World } from './preview';
import { front, press, webPage } from './userActions';

export const growthRecord = '/v1/archives/growthRecord';

/** This semester's album of the account's selected child. */
export async function ownArchive(world: World, account = 'parent') {
  const path = `${growthRecord}/archivesList`;
  const [newest] = (await world.as(account).get<{ archivesList: OwnArchive[] }>(path)).archivesList;
  if (!newest) throw new Error(`The child of ${account} has no album`);
  return newest;
}

/** The ids of this semester and of 小一班, as requests send them. */
export async function currentClass(world: World) {
  const { semester } = await world.as('teacher').get<{ semester: Semester[] }>(`${growthRecord}/semesterList`);
  return { semesterId: semester.at(-1)?.semesterId, deptId: await world.id('小一班') };
}

/** Opens the album of this semester of 李沐辰, as the parent or the teacher finds it. */
export async function openAlbum(world: World, as: 'parent' | 'teacher') {
  const screen = as === 'parent' ? 'ParentIndexScreen' : `ArchivesListScreen&schDeptId=${await world.id('小一班')}`;
  const page = await world.open({ as, open: `GrowthArchivesStack?initialRoute=${screen}` });
  await front(page).getByText('李沐辰').first().click();
  await waitForAlbum(page);
  return page;
}

/** Waits until the album gets messages from the app and can be tapped. */
export async function waitForAlbum(page: Page) {
  await expect(webPage(page).locator('output')).toHaveText(/^1 /);
  // Only the front: pages below may still load, and with several matches Playwright may take a minute to describe them.
  await expect(front(page).getByText('加载中...').filter({ visible: true })).toHaveCount(0);
}

/** Opens the settings of the album pages that a class shares, as its teacher. */
export async function openClassSettings(page: Page, world: World, tab?: string) {
  await world.open({ as: 'teacher', open: 'GrowthArchivesStack' });
  await press(page, /^小一班/);
  await press(page, '班级档案设置');
  if (tab) await page.getByRole('tab', { name: tab }).click();
}

/** Changes a text on a page of the album, which is a web page. */
export async function changeText(page: Page, text: string, newText: string) {
  const field = page.getByRole('textbox');
  await expect(async () => {
    if (await field.isHidden()) await webPage(page).getByText(text, { exact: true }).first().click();
    await expect(field).toBeVisible({ timeout: 1000 }); // a page that has just appeared ignores taps
  }).toPass();
  await field.fill(newText);
  await press(page, '确定');
  await expect(field).toHaveCount(0); // a closing sheet still blocks taps
  await expect(webPage(page).getByText(newText, { exact: true })).toBeVisible();
}

/** Turns the open album to the first page of a chapter. */
export const turnTo = (page: Page, chapter: string) =>
  webPage(page).getByRole('region', { name: chapter }).first().scrollIntoViewIfNeeded();

/** Turns to the next page, and waits for its number: the app knows the page then. */
export async function turnToNextPage(page: Page) {
  const number = webPage(page).locator('output');
  const before = (await number.textContent()) ?? '';
  await webPage(page).getByRole('button', { name: '下一页' }).click();
  await expect(number).not.toHaveText(before);
}

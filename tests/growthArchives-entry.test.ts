/*
 * Drives the archive's start screens for a teacher and a parent, with the clock at 2026-12-21
 * 10:00 unless a test moves it. A test opens a screen through `world`, finds controls by their
 * Chinese labels, and checks what is shown as well as the requests that `world` recorded. Steps
 * within a test build on each other: the semester chosen or the children ticked early on still
 * count further down.
 */
import { growthRecord, ownArchive } from './growthArchives';
import { expect, test } from './preview';
import { chooseOption, front, host, press, pressBackKey, sees, tap, webPage } from './userActions';

test.beforeEach(({ world }) => world.time('2026-12-21 10:00'));

test('a teacher sees the albums of the class in both semesters, and exports several of them at once', async ({
  page,
  world,
}) => {
  // Loading fails at two depths: first the semesters, then the summary, where the page already
  // shows a dash in place of the number beside the error.
  await world.faults({ path: '*/semesterList', status: 500 });
  await world.open({ as: 'teacher', open: 'GrowthArchivesStack' });
  await sees(page, '数据获取失败！');
  await world.faults({ path: '*/schDeptArchivesSummary', status: 500 });
  await press(page, '点击重试');
  await sees(page, '– 份');
  await sees(page, '数据获取失败！');
  await world.faults();
  await press(page, '点击重试');
  const ofClass = page.getByRole('button', { name: /^小一班/ });
  const inAutumn = await ofClass.textContent();
  await press(page, '2026年秋季学期');
  await chooseOption(page, '2026年春季学期');
  await expect(ofClass).toBeVisible();
  await expect(ofClass).not.toHaveText(inAutumn ?? '');

  await ofClass.click();
  await sees(page, '已下单');
  await press(page, '2026年春季学期');
  await chooseOption(page, '2026年秋季学期');
  await expect(page.getByText('已下单')).toHaveCount(0);

  await press(page, '查看样册');
  await expect(page.getByRole('heading', { name: '成长档案样本' })).toBeVisible();
  // Waits for a first request, because the loop below would pass without checking anything if the
  // list were empty.
  await expect.poll(() => world.requests('/album', 'GET')).not.toEqual([]);
  for (const { headers } of await world.requests('/album')) expect(headers.cookie ?? '').not.toContain('token-');
  await press(page, '返回');

  const question = page.getByRole('button', { name: '家长平均记录数说明' });
  await question.click();
  await sees(page, /家长在档案内的平均记录条数/);
  await press(page, '确定');
  // Held for 800 ms, the same button must start the selection: the checkboxes are used right
  // afterwards.
  await question.click({ delay: 800 });
  await page.getByRole('checkbox', { name: '全选' }).click();
  await page.getByRole('checkbox', { name: '李沐辰' }).click();
  // Everyone is ticked, then one child unticked: 22 - 1 = 21.
  await sees(page, '已选21条');
  await world.faults({ path: '*/batchExportPdf', status: 500, times: 1 });
  await press(page, '导出');
  await sees(page, '系统错误，请稍后再试');
  await page.locator('[aria-busy=false]', { hasText: '导出' }).click();
  await sees(page, '导出成功');
  const sent = await world.requests('/batchExportPdf');
  // Both attempts carry 21 ids, so the failed export has not lost the selection.
  expect(sent.map(({ body }) => (body as { archivesIds: number[] }).archivesIds.length)).toEqual([21, 21]);

  await pressBackKey(page);
  await tap(page, '董安然');
  await expect(webPage(page).getByText('董安然').first()).toBeVisible();
});

test('a new semester is selected once it has begun, unless the user has chosen another one', async ({
  page,
  world,
}) => {
  await world.time('2027-01-31 20:00');
  await world.open({ as: 'teacher', open: 'GrowthArchivesStack' });
  await sees(page, '2026年秋季学期');
  await world.time('2027-02-01 08:00');
  await host(page, 'open', 'rn://GrowthArchivesStack');
  await sees(page, '2027年春季学期');

  await press(page, '2027年春季学期');
  await chooseOption(page, '2026年秋季学期');
  await host(page, 'open', 'rn://GrowthArchivesStack');
  await expect(front(page).getByText('2026年秋季学期')).toBeVisible();
});

test("a parent sees a reminder until the family's empty pages are filled in", async ({ page, world }) => {
  await world.open({ as: 'parent', open: 'GrowthArchivesStack?initialRoute=ParentIndexScreen' });
  const reminder = page.getByText('指定页面还未完成哦，快来完成吧');
  await expect(reminder).toBeVisible();
  await tap(page, '李沐辰2026年秋');
  await expect(webPage(page).getByText('李沐辰').first()).toBeVisible();

  const archivesId = Number((await ownArchive(world)).id);
  const pages = { 4: { image: 'https://media/family.jpg', describe: '我们仨' }, 5: { message: '慢慢长大' } };
  for (const [kind, content] of Object.entries(pages)) {
    // Ids follow from the archive and the key: archive 7 would give 704 and 705. Inside the loop,
    // `page` is this request body and hides the browser page.
    const page = { archivesId, recordId: archivesId * 100 + Number(kind), content: JSON.stringify(content) };
    await world.as('parent').patch(`${growthRecord}/recordEdit`, page);
  }
  // The pages were filled in by direct requests, so the reminder can only disappear if going back
  // loads the state again.
  await pressBackKey(page);
  await expect(reminder).toHaveCount(0);
});

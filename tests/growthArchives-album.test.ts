import type { RecordForm } from '#/screens/growthArchives/requests/records';
import type { ArchiveTheme } from '#/screens/growthArchives/requests/themes';
import {
  currentClass,
  growthRecord,
  openAlbum,
  ownArchive,
  turnTo,
  turnToNextPage,
  waitForAlbum,
} from './growthArchives';
import { expect, test, type World } from './preview';
import { host, press, sees, tap, webPage } from './userActions';

/** Gives the class 小一班 a chapter that has two short records of 李沐辰 on one page, and returns the album's id. */
async function addWinterChapter(world: World) {
  const teacher = world.as('teacher');
  const { semesterId, deptId } = await currentClass(world);
  const theme = { semesterId, deptId, name: '冬天来了', intro: '下雪了', label: [1] };
  await teacher.post(`${growthRecord}/subjectAdd`, theme);
  const themes = `${growthRecord}/subjectList?semesterId=${semesterId}&deptId=${deptId}`;
  const { list } = await teacher.get<{ list: ArchiveTheme[] }>(themes);
  const { id: archivesId } = await ownArchive(world);
  const film = { resourceType: 2, url: '/production/films/kite.mp4', fileSize: 900_000, cover: '' };
  for (const title of ['堆雪人', '打雪仗']) {
    await teacher.post<RecordForm>(`${growthRecord}/recordAdd`, {
      ...{ archivesId, directoryId: list.at(-1)?.id ?? '', title, content: '好冷，好开心' },
      ...{ source: 1, sourceId: '', sourceCreateTime: '2026-12-10 10:00:00' },
      archivesMedia: title === '堆雪人' ? [film] : [],
    });
  }
  return archivesId;
}

test.beforeEach(({ world }) => world.time('2026-12-21 10:00'));

test('an album can be read before its pictures have loaded', async ({ page, world }) => {
  await page.route('**/production/photos/**', () => {}); // which never come
  await openAlbum(world, 'parent');
  await turnToNextPage(page);
});

test('a teacher edits one of several records on a page, and adds a record to the album that she is reading', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher' });
  const archivesId = await addWinterChapter(world);
  await openAlbum(world, 'teacher');
  await press(page, '目录');
  await webPage(page).getByRole('button', { name: '冬天来了' }).click();
  await sees(page, '此页面内容由老师修改');
  await press(page, '修改');
  await sees(page, '主题内容请在档案设置里修改');
  await press(page, '以后再说');
  await expect(page.getByRole('alertdialog')).toBeHidden();

  await turnToNextPage(page);
  await sees(page, '此页面内容由老师修改');
  await press(page, '修改');
  await webPage(page).getByText('打雪仗').click();
  await page.getByPlaceholder('请输入标题').fill('滑雪橇');
  await press(page, '完成');
  await expect(webPage(page).getByText('滑雪橇')).toBeVisible();
  await expect(webPage(page).getByText('堆雪人')).toBeVisible();

  for (const _ of ['once', 'again']) {
    await webPage(page).getByRole('button', { name: '播放视频' }).last().click();
    await sees(page, '视频预览');
    await press(page, '返回');
    await expect(page.getByText('视频预览')).toBeHidden();
  }

  await test.step("the new record isn't added to another album that was opened on top meanwhile", async () => {
    await host(page, 'open', 'rn://GrowthArchivesStack');
    await press(page, /^小一班/);
    await press(page, /^董安然/);
    await waitForAlbum(page);
    await host(page, 'close');
    await press(page, '添加记录');
    await press(page, '直接记录');
    await page.getByPlaceholder('请输入标题').fill('看冰花');
    await page.getByPlaceholder('请输入内容').fill('窗户上开花了');
    await press(page, /主题/);
    await tap(page, '冬天来了');
    await press(page, '完成');
    await turnToNextPage(page);
    await expect(webPage(page).getByText('看冰花')).toBeVisible();
    const [added] = await world.requests('recordAdd');
    expect(added?.body).toMatchObject({ archivesId, title: '看冰花' });
  });
});

test("a parent can edit only the family's own pages, and no page of a finished album", async ({ page, world }) => {
  await openAlbum(world, 'parent');
  const edit = page.getByRole('button', { name: '修改' });
  await turnTo(page, '我的学校');
  await sees(page, '此页面由园长修改');
  await expect(edit).toBeDisabled();
  await turnTo(page, '健康运动');
  await turnToNextPage(page);
  await sees(page, '此页面内容由老师修改');
  await expect(edit).toBeDisabled();
  await turnTo(page, '家庭介绍');
  await expect(edit).toBeEnabled();
  await expect(page.getByText('导出')).toBeHidden();
  await press(page, '返回');

  await page.getByRole('button', { name: /2026年春/ }).click();
  await expect(webPage(page).getByRole('heading', { name: '成长档案' })).toBeVisible();
  await expect(edit).toBeHidden();
});

test('a teacher shares an album, and gets the link to its PDF once the platform has created the file', async ({
  page,
  world,
}) => {
  await openAlbum(world, 'teacher');
  await press(page, '分享');
  const [card] = await world.hostCalls('share');
  expect(card?.args[0]).toMatchObject({ type: 0, title: '《李沐辰的成长档案》 生成了，快来看看吧' });
  await press(page, '知道了');

  const status = { path: `${growthRecord}/archiveExportStatus`, delay: 1000 }; // she leaves the album before the first answer
  const running = { ...status, body: { data: { mid: 1, status: 3 } } };
  await world.faults(running, { path: `${growthRecord}/archiveExport`, body: {} });
  await press(page, '导出');
  await press(page, '我知道了');
  await press(page, /^\d%$/);
  await press(page, '我知道了');
  await press(page, '返回');

  await test.step('a teacher who returns to the album sees the export progress, and then the link to the file', async () => {
    await press(page, /^李沐辰/);
    const progress = page.getByRole('button', { name: /%$/ });
    await expect(progress).toBeVisible();
    const statusRequests = () => world.requests('archiveExportStatus');
    const before = (await statusRequests()).length;
    await world.faults({ ...running, body: { data: {} } }); // for a moment the platform knows no export
    await expect.poll(async () => (await statusRequests()).length).toBeGreaterThan(before + 1);
    await expect(progress).toBeVisible();

    // A record is being written meanwhile.
    await press(page, '添加记录');
    await press(page, '直接记录');
    await page.getByPlaceholder('请输入标题').fill('看冰花');
    const exported = page.waitForResponse('**/archiveExport?*');
    await world.faults(
      { ...running, body: { data: { mid: 1, status: 1 } } },
      { path: `${growthRecord}/archiveExport`, body: { data: { url: 'https://example.com/album.pdf' } } },
    );
    await exported;
    await page.getByPlaceholder('请输入标题').fill('看雪花');
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await press(page, '返回');
    await press(page, '离开');
    await press(page, '复制链接');
    await sees(page, '复制成功');
    await expect(page.getByRole('button', { name: '导出' })).toBeVisible();
  });

  await test.step('a failed export shows one error message', async () => {
    await world.faults(
      { ...running, body: { data: { mid: 2, status: 1 } } },
      { path: `${growthRecord}/archiveExport`, body: {} },
    );
    await press(page, '导出');
    await sees(page, '导出失败，请稍后再试');
    await expect(page.getByRole('alertdialog')).toHaveCount(0); // the message that the export is running has gone, too
    await expect(page.getByRole('button', { name: '导出' })).toBeVisible();
  });
});

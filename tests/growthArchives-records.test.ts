/*
 * Fills in the forms behind the album's pages, as a mother and as a teacher, and checks that what
 * was saved appears in the album. A form is first sent incomplete or against a failing server,
 * then completed and sent again, so the later steps also prove that the input survived. Pictures
 * and videos go through `pick`, and `holdUploads` keeps an upload open while the buttons are
 * checked.
 */
import type { Page } from '@playwright/test';
import type { RecordForm } from '#/screens/growthArchives/requests/records';
import { crop, photo, pick } from './files';
import { openAlbum, turnTo } from './growthArchives';
import { expect, test } from './preview';
import { button, dragTo, holdUploads, press, sees, tap, webPage } from './userActions';

/**
 * Exact, so that a label which merely contains the name isn't found as well.
 */
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });

test.beforeEach(({ world }) => world.time('2026-12-21 10:00'));

test('a mother adds a record with pictures in her own order, replaces them with a video, and deletes the record', async ({
  page,
  world,
}) => {
  await openAlbum(world, 'parent');
  await tap(page, '添加记录');
  await tap(page, '直接记录');
  await press(page, '完成');
  await sees(page, '请输入标题');
  await field(page, '标题').fill('第一场雪');
  await field(page, '详情').fill('早上一拉开窗帘，外面全白了。'.repeat(4)); // long enough to fill a page
  await pick(page, () => press(page, '上传图片'), photo(30, 20), photo(50, 20), photo(70, 20));
  const pictures = button(page, /^查看图片/);
  await expect(pictures).toHaveCount(3);
  // The addresses are noted before anything is moved, without the part after '?', as the request
  // is expected to contain them bare.
  const addresses = await pictures
    .locator('img')
    .evaluateAll((all) => all.map((each) => each.getAttribute('src')?.split('?')[0]));
  // Moves the third picture to the front: [0, 1, 2] becomes [2, 0, 1]. Deleting picture 3 then
  // removes 1, and [2, 0] is what must be sent.
  await dragTo(page, pictures.nth(2), pictures.nth(0));
  await press(page, '删除图片3');
  await world.faults({ method: 'POST', path: '*/recordAdd', status: 500, times: 1 });
  await press(page, '完成');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '完成');
  await sees(page, '添加完成');
  // The last request is the retry after the error, so the order must have survived the failed
  // save.
  const sent = (await world.requests('/recordAdd')).at(-1)?.body as RecordForm | undefined;
  expect(sent?.archivesMedia.map(({ url }) => url)).toEqual([addresses[2], addresses[0]]);

  const record = webPage(page).locator('[data-record]', { hasText: '第一场雪' });
  await record.scrollIntoViewIfNeeded();
  await world.faults({ path: '*/recordInfo', status: 500 });
  await press(page, '修改');
  await sees(page, '数据获取失败！');
  await expect(button(page, '完成')).toHaveCount(0); // saving would delete what wasn't loaded
  await world.faults();
  await press(page, '点击重试');
  await press(page, '删除图片1');
  // Not a repetition by mistake: once the first picture is gone, the remaining one moves up and is
  // number 1 now. A video can only be added when no picture is left.
  await press(page, '删除图片1');
  const film = await page.request.get('/production/films/kite.mp4');
  const file = { name: 'kite.mp4', mimeType: 'video/mp4', buffer: await film.body() };
  // Keeps the upload unfinished until `finishUpload` is called; otherwise it could be over before
  // the buttons are checked.
  const finishUpload = await holdUploads(page);
  await pick(page, () => press(page, '视频'), file);
  await expect(button(page, /^(上传图片|录音)$/)).toHaveCount(0); // while the video is uploading
  finishUpload();
  await expect(button(page, '播放视频')).toBeVisible();
  // A video excludes further media, so the buttons must stay away after the upload too.
  await expect(button(page, /^(上传图片|视频|录音)$/)).toHaveCount(0);
  await press(page, '完成');
  await sees(page, '修改成功');
  await expect(record.getByRole('button', { name: '播放视频' })).toBeVisible();

  await press(page, '修改');
  await press(page, '删除');
  await press(page, '确定');
  await sees(page, '删除完成');
  await expect(record).toHaveCount(0);
});

test("a parent fills in the family's page, the message to the child and the child's profile", async ({
  page,
  world,
}) => {
  await openAlbum(world, 'parent');
  await turnTo(page, '家庭介绍');
  await press(page, '修改');
  await press(page, '确定');
  // The photo is required, so the form refuses to save without one, before the introduction
  // matters.
  await sees(page, '请上传照片');
  await pick(page, () => press(page, '上传照片'), photo(600, 600));
  await crop(page);
  await expect(button(page, '点击修改')).toBeVisible();
  await field(page, '家庭简介').fill('我们三个都爱吃面。');
  await press(page, '确定');
  await sees(page, '编辑完成');
  await expect(webPage(page).getByText('我们三个都爱吃面。')).toBeVisible();

  await turnTo(page, '家长寄语');
  await press(page, '修改');
  await field(page, '寄语内容').fill('慢慢长大，不着急。');
  await press(page, '完成');
  await sees(page, '编辑完成');
  await expect(webPage(page).getByText('慢慢长大，不着急。')).toBeVisible();

  await turnTo(page, '我的资料');
  await world.faults({ path: '*/recordInfo', status: 500 });
  await press(page, '修改');
  await sees(page, '数据获取失败！');
  await expect(button(page, '保存')).toHaveCount(0); // saving would delete what wasn't loaded
  await world.faults();
  await press(page, '点击重试');
  await tap(page, '姓名');
  await page.getByPlaceholder('请输入').fill('小辰');
  await press(page, '确定');
  await tap(page, '年龄');
  // Confirming the age without choosing a date must be refused, and must not keep the profile from
  // being saved below.
  await press(page, '确定');
  await sees(page, '请选择正确的日期');
  await tap(page, '性别');
  await page.getByRole('menuitem', { name: '女' }).click();
  await press(page, '保存');
  await sees(page, '编辑完成');
});

test('a teacher adds a record to a theme, and chooses a message to the child from the comment library', async ({
  page,
  world,
}) => {
  await openAlbum(world, 'teacher');
  await tap(page, '添加记录');
  await tap(page, '直接记录');
  await field(page, '标题').fill('自己穿鞋');
  await field(page, '详情').fill('左右都对了。');
  await press(page, '完成');
  // A teacher has to choose a theme; the mother's record above was saved without one.
  await sees(page, '请选择主题');
  await press(page, /^选择主题/);
  await page.getByRole('menuitem').nth(1).click();
  await press(page, '完成');
  await sees(page, '添加完成');
  // Exactly one match: the refused attempt must not have left a second record.
  await expect(webPage(page).getByText('左右都对了。')).toHaveCount(1);

  await turnTo(page, '老师寄语');
  await press(page, '修改');
  // Some text has to be in the field first, as the question about replacing it is only expected
  // then.
  await field(page, '寄语内容').fill('一句话');
  await press(page, /从评语库选择/);
  const search = page.getByPlaceholder('关键词搜索');
  await search.fill('蜗牛');
  await search.press('Enter');
  await press(page, '选用');
  await sees(page, '评语会替换已填写的内容，确定选用吗？');
  await press(page, '确定');
  // The pattern is tied to the start of the value, so the comment must have replaced the typed
  // words instead of being added after them.
  await expect(field(page, '寄语内容')).toHaveValue(/^你对小动物特别有爱心/);
  await press(page, '完成');
  await sees(page, '编辑完成');
  await expect(webPage(page).getByText(/^你对小动物特别有爱心/)).toBeVisible();
});

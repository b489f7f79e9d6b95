import type { Page } from '@playwright/test';
import { crop, photo, pick } from './files';
import { expect, test, type World } from './preview';
import { holdUploads, press, pressBackKey, sees, tap, waitForNoToast, webPage } from './userActions';

const home = 'NoticeStack';
const body = (page: Page) => webPage(page).getByRole('textbox', { name: '正文' });
const title = (page: Page) => page.getByPlaceholder('请输入标题');

const sentNotices = async (world: World, method: string) =>
  (await world.requests()).filter((request) => request.method === method && /\/notices(\/\d+)?$/.test(request.path));

async function startBlank(page: Page) {
  await press(page, '发通知');
  await press(page, '新建空白通知');
}

async function write(page: Page, heading: string, text: string) {
  await title(page).fill(heading);
  await body(page).click();
  await page.keyboard.type(text);
}

async function chooseWholeSchool(page: Page) {
  await press(page, '发布范围 请选择发布范围');
  await page.getByRole('radio', { name: '全园可见' }).click();
  await press(page, '完成');
}

test('a teacher writes a notice, adds pictures, a background and music, and publishes it', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: home });
  await startBlank(page);
  await write(page, '周五春游', '请带好水壶');
  await press(page, '保存草稿');
  await sees(page, '保存成功');
  const finishUpload = await holdUploads(page);
  await pick(page, () => webPage(page).getByRole('button', { name: '插入图片' }).click(), photo(60, 40));
  // The preview waits: the notice would be published without the picture.
  await expect(page.getByRole('button', { name: '预览' })).toHaveAttribute('aria-busy', 'true');
  finishUpload();
  await expect(body(page).locator('img')).toBeVisible();

  const cover = page.getByRole('button', { name: '封面图' });
  await pick(page, () => cover.click(), photo(900, 1200));
  await press(page, '取消');
  await pick(page, () => cover.click(), photo(900, 1200));
  await crop(page);
  await expect(cover.locator('img').first()).toHaveAttribute('src', /\/notice\//);

  await press(page, '预览');
  await sees(page, '请选择发布范围');
  await press(page, '发布范围 请选择发布范围');
  await press(page, '选择班级');
  await page.getByRole('checkbox', { name: '小一班' }).click();
  await press(page, '确定(1)');
  await press(page, '完成');
  await expect(page.getByRole('button', { name: '发布范围 小一班' })).toBeVisible();
  await page.getByRole('switch', { name: '是否需要签字' }).click();

  await press(page, '预览');
  await expect(webPage(page).getByRole('heading', { name: '周五春游' })).toBeVisible();
  await expect(webPage(page).getByText('请带好水壶')).toBeVisible();
  await press(page, '欢聚');
  await expect(webPage(page).locator('#head')).toBeVisible();
  await page.getByRole('tab', { name: '选择音乐' }).click();
  await page.getByRole('radio', { name: '新年好' }).click();
  await press(page, '完成');

  await sees(page, '发布成功');
  await expect(page.getByRole('heading', { name: '校园通知' })).toBeVisible();
  const [request, ...others] = await sentNotices(world, 'POST');
  expect(others).toEqual([]);
  expect(request?.body).toMatchObject({
    title: '周五春游',
    content: expect.stringMatching(/^<p>请带好水壶<\/p><img src="[^"]+\/notice\/[^"]+">$/),
    cover: expect.stringContaining('/notice/'),
    scopeType: 1,
    scope: [expect.anything()],
    isSign: 1,
    backgroundId: 3,
    musicId: 2,
  });
  await expect.poll(async () => (await world.hostCalls('showFlowerReward')).length).toBe(1);
  // Nothing is left of the notice: no draft, and no page below.
  await press(page, '知道了');
  await page.getByRole('tab', { name: '草稿' }).click();
  await expect(page.getByText('暂无数据')).toBeVisible();
  await pressBackKey(page);
  await expect.poll(async () => (await world.hostCalls('onBackPressed')).length).toBe(1);
});

test('a notice keeps its text when the connection is lost or the platform refuses it', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: home });
  await startBlank(page);
  await write(page, '停水通知', '明天上午停水');
  await chooseWholeSchool(page);

  await world.faults({ drop: true });
  await body(page).press('End');
  await page.keyboard.type('，请自带饮水');
  await pick(page, () => webPage(page).getByRole('button', { name: '插入图片' }).click(), photo(60, 40));
  await sees(page, '上传失败');
  await press(page, '预览');
  await expect(page.getByText('网页加载失败，请检查网络连接')).toBeVisible();
  await press(page, '返回');
  await waitForNoToast(page);

  await world.faults({ method: 'POST', path: '/v1/interaction/notices', status: 400, body: { message: '含有敏感词' } });
  await press(page, '预览');
  await expect(webPage(page).getByText('明天上午停水，请自带饮水')).toBeVisible();
  await press(page, '完成');
  await sees(page, '含有敏感词');
  await expect(page.getByRole('button', { name: '完成' })).toBeDisabled();
  await press(page, '返回');
  await expect(title(page)).toHaveValue('停水通知');
  await title(page).fill('供水通知');
  await waitForNoToast(page);

  await world.faults();
  await press(page, '预览');
  await press(page, '完成');
  await sees(page, '发布成功');
  expect((await sentNotices(world, 'POST')).at(-1)?.body).toMatchObject({
    title: '供水通知',
    content: '<p>明天上午停水，请自带饮水</p>',
    scopeType: 4,
  });
});

test('a notice that may already be published is not published again without a confirmation', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: home });
  await startBlank(page);
  await write(page, '停水通知', '明天上午停水');
  await chooseWholeSchool(page);
  await world.faults({ method: 'POST', path: '/v1/interaction/notices', lose: true });
  await press(page, '预览');
  await press(page, '完成');
  await sees(page, '网络中断，可能已提交成功');
  await press(page, '返回');
  await press(page, '预览');
  await press(page, '完成');
  await sees(page, '上次提交可能已经成功，仍要再次提交吗？');
  await press(page, '取消');
  await expect(page.getByRole('button', { name: '完成' })).toBeEnabled();
  expect(await sentNotices(world, 'POST')).toHaveLength(1);
});

test('the editor still has the text after its web page was loaded again', async ({ page, world }) => {
  await world.faults({ path: '/notice/editor', drop: true });
  await world.open({ as: 'teacher', open: 'NoticeStack?initialRoute=NoticeCreateScreen' });
  await expect(page.getByText('网页加载失败，请检查网络连接')).toBeVisible();
  await title(page).fill('家长会');
  await world.faults();
  await press(page, '点击重试');
  await write(page, '家长会', '周三下午');

  // A phone that is short of memory ends the process of the web page.
  await body(page).evaluate(() => location.reload());
  await expect(body(page)).toHaveText('周三下午');
});

test('a user who leaves the editor can save a draft, which survives a restart and is deleted once it is published', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: home });
  await startBlank(page);
  await press(page, '返回');
  await expect(page.getByText('是否保存为草稿？')).toBeHidden();

  await press(page, '新建空白通知');
  await write(page, '', '请填写尺码');
  await press(page, '返回');
  await press(page, '取消');
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await press(page, '返回');
  await press(page, '保存');
  await sees(page, '请填写标题');
  await title(page).fill('园服登记');
  await chooseWholeSchool(page);
  await press(page, '预览');
  await expect(webPage(page).getByText('请填写尺码')).toBeVisible();
  await press(page, '返回');
  const finishUpload = await holdUploads(page);
  await pick(page, () => webPage(page).getByRole('button', { name: '插入图片' }).click(), photo(60, 40));
  await press(page, '返回');
  await press(page, '保存');
  await sees(page, '文件正在上传，请稍候');
  finishUpload();
  await expect(body(page).getByRole('img')).toBeVisible();
  await pressBackKey(page);
  await expect(page.getByText('是否保存为草稿？')).toBeVisible();
  await press(page, '保存');
  await sees(page, '保存成功');
  await expect(page.getByRole('heading', { name: '通知模板' })).toBeVisible();

  await world.open({ as: 'teacher', open: home });
  await page.getByRole('tab', { name: '草稿' }).click();
  await tap(page, '园服登记');
  await expect(body(page)).toHaveText('请填写尺码');
  await expect(body(page).getByRole('img')).toBeVisible();
  await title(page).fill('不要了');
  await press(page, '返回');
  await press(page, '不保存');
  await expect(page.getByText('不要了')).toBeHidden();

  await tap(page, '园服登记');
  await title(page).fill('园服尺码登记');
  await press(page, '保存草稿');
  await sees(page, '保存成功');
  await chooseWholeSchool(page);
  await press(page, '预览');
  await press(page, '完成');
  await sees(page, '发布成功');
  await press(page, '知道了');
  await page.getByRole('tab', { name: '草稿' }).click();
  await expect(page.getByText('暂无数据')).toBeVisible();
});

test('a draft is visible only to its author, and is reported as saved only if the phone has stored it', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: home });
  await startBlank(page);
  await write(page, '失物招领', '捡到一只手套');
  await page.evaluate(() => {
    const { setItem } = Storage.prototype;
    Storage.prototype.setItem = () => {
      throw new DOMException('The quota has been exceeded', 'QuotaExceededError');
    };
    Object.assign(window, { freeStorage: () => Object.assign(Storage.prototype, { setItem }) });
  });
  await press(page, '保存草稿');
  await sees(page, '保存失败，请检查手机存储空间');
  await waitForNoToast(page);
  await press(page, '返回');
  await press(page, '保存');
  await sees(page, '保存失败，请检查手机存储空间');
  await expect(title(page)).toHaveValue('失物招领');
  await waitForNoToast(page);
  await page.evaluate(() => (window as unknown as { freeStorage(): void }).freeStorage());
  await press(page, '保存草稿');
  await sees(page, '保存成功');

  await world.open({ as: 'otherTeacher', open: home });
  await startBlank(page);
  await write(page, '园服登记', '请填写尺码');
  await press(page, '保存草稿');
  await sees(page, '保存成功');
  for (const [account, own] of [
    ['teacher', '失物招领'],
    ['otherTeacher', '园服登记'],
  ] as const) {
    await world.open({ as: account, open: home });
    await page.getByRole('tab', { name: '草稿' }).click();
    await expect(page.getByText(own)).toBeVisible();
    await expect(page.getByRole('button', { name: '删除草稿' })).toHaveCount(1);
  }
});

test('changing the title of a notice leaves the rest of the notice as it was', async ({ page, world }) => {
  const before = '亲子运动会邀请函：一起动起来！';
  await world.open({ as: 'principal', open: home });
  await tap(page, before);
  await expect(webPage(page).getByRole('heading', { name: before })).toBeVisible();
  await expect(webPage(page).locator('address')).not.toBeEmpty();
  const sender = await webPage(page).locator('address').textContent();
  await press(page, '编辑');
  await expect(body(page)).toContainText('亲爱的家长朋友们');
  const signature = page.getByRole('switch', { name: '是否需要签字' });
  await signature.click({ force: true }); // it is locked
  await expect(signature).toBeChecked();
  await press(page, '返回');
  await expect(page.getByRole('alertdialog')).toBeHidden();

  await press(page, '编辑');
  await title(page).fill('亲子运动会改期');
  await press(page, '返回');
  await press(page, '继续填写');
  await press(page, '预览');
  await expect(webPage(page).locator('#head')).toBeVisible();
  await press(page, '完成');
  await sees(page, '编辑成功');

  await tap(page, '亲子运动会改期');
  await expect(webPage(page).locator('#head')).toBeVisible();
  await expect(webPage(page).locator('address')).toHaveText(sender ?? '');
  await expect(webPage(page).getByText('亲爱的家长朋友们')).toBeVisible();
  await press(page, '返回');
  await pressBackKey(page);
  await expect.poll(async () => (await world.hostCalls('onBackPressed')).length).toBe(1);
});

test('only one song plays at a time, and the music stops when the preview closes', async ({ page, world }) => {
  await page.addInitScript(() => {
    const players: HTMLAudioElement[] = [];
    const Player = window.Audio;
    window.Audio = function open(...address: [string?]) {
      const player = new Player(...address);
      players.push(player);
      return player;
    } as unknown as typeof Audio;
    Object.assign(window, { countPlaying: () => players.filter(({ paused }) => !paused).length });
  });
  const expectPlaying = (count: number) =>
    expect
      .poll(() => page.evaluate(() => (window as unknown as { countPlaying(): number }).countPlaying()))
      .toBe(count);
  const song = (name: string) => page.getByRole('radio', { name, exact: true });

  await world.open({ as: 'teacher', open: home });
  await startBlank(page);
  await write(page, '放学音乐', '听一听');
  await chooseWholeSchool(page);
  await press(page, '预览');
  await page.getByRole('tab', { name: '选择音乐' }).click();
  await expect(song('无音乐')).toBeChecked();
  await song('铃儿响叮当').click();
  await song('新年好').click();
  await expectPlaying(1);
  await song('新年好').click();
  await expectPlaying(0);
  await song('新年好').click();
  await expectPlaying(1);

  await press(page, '全部音乐');
  await expectPlaying(0);
  await page.getByRole('tab', { name: '欢庆' }).click();
  await page.getByRole('radio', { name: '欢乐颂' }).click();
  await expectPlaying(1);
  await press(page, '完成');
  await expect(page.getByRole('heading', { name: '通知预览' })).toBeVisible();
  await expectPlaying(1);
  await press(page, '完成');
  await sees(page, '发布成功');
  await expectPlaying(0);
  expect((await sentNotices(world, 'POST'))[0]?.body).toMatchObject({ musicId: 7, backgroundId: '0' });
});

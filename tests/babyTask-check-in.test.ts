import type { Page } from '@playwright/test';
import type { ClockinRecord } from '#/screens/babyTask/requests/checkIns';
import { checkIn, publishTask } from './babyTasks';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { button, holdRequests, holdUploads, press, sees, waitForRecording } from './userActions';

const form = 'BabyTaskStack?initialRoute=ParentSubmitScreen';
const field = (page: Page) => page.getByPlaceholder('快来记录宝贝打卡瞬间吧~');
const pictures = (page: Page) => page.getByRole('button', { name: /^查看图片/ });

const checkIns = async (world: World, taskId: number) => {
  const path = `/v1/interaction/familyTask/clockin/list?taskId=${taskId}&type=1`;
  const { data } = await world.as('parent').get<{ data: { clockinList: ClockinRecord[] } }>(path);
  return data.clockinList;
};

test('a parent submits a check-in with pictures, a video and a voice recording, and edits it', async ({
  page,
  world,
}) => {
  const taskId = await publishTask(world);

  await test.step('the parent adds pictures, a video and a voice recording', async () => {
    await world.open({ as: 'parent', open: `${form}&taskId=${taskId}` });
    await field(page).fill('  ');
    await press(page, '提交');
    await sees(page, '请输入内容');
    await field(page).fill('看见了三颗星星');

    const finishUpload = await holdUploads(page);
    await pick(page, () => press(page, '添加图片'), ...[1, 2, 3, 4].map((number) => photo(40 * number, 30)));
    await expect(button(page, '提交')).toHaveAttribute('aria-busy', 'true');
    await press(page, '返回'); // while the pictures are uploading
    await press(page, '继续填写');
    finishUpload();
    await expect(pictures(page)).toHaveCount(4);
    await press(page, '添加语音');
    await press(page, '开始录音');
    await waitForRecording(page);
    await press(page, '暂停');
    await press(page, '发送');
    await expect(button(page, '播放语音')).toBeVisible();
    const film = await page.request.get('/production/films/kite.mp4');
    const file = { name: 'kite.mp4', mimeType: 'video/mp4', buffer: await film.body() };
    await pick(page, () => press(page, '添加视频'), file);
    await expect(button(page, '播放')).toBeVisible();
    await press(page, '添加视频');
    await sees(page, '最多上传1个视频');
  });

  const submitted = await test.step('the parent submits again after the first attempt has failed', async () => {
    await world.faults({ method: 'POST', path: '*/clockin', status: 500, times: 1 });
    await press(page, '提交');
    await sees(page, '系统错误，请稍后再试');
    await press(page, '提交');
    await expect(field(page)).toBeHidden();
    const [submitted] = await checkIns(world, taskId);
    expect(submitted?.clockinResource?.map(({ resourceType }) => resourceType)).toEqual([1, 1, 1, 1, 2, 3]);
    return submitted;
  });

  await test.step("the check-in can't be edited before it has loaded", async () => {
    await world.faults({ path: '*/clockin/info', status: 500 });
    await world.open({ as: 'parent', open: `${form}&clockinId=${submitted?.clockinId}` });
    await expect(page.getByText('数据获取失败！')).toBeVisible();
    await expect(button(page, '提交')).toHaveCount(0); // saving would delete the content that wasn't loaded
    await world.faults();
    await press(page, '点击重试');
    await expect(field(page)).toHaveValue('看见了三颗星星');
  });

  await test.step('playing the video stops the voice recording, and opening another page stops the video', async () => {
    await press(page, '播放语音');
    await expect(button(page, '暂停语音')).toBeVisible();
    await press(page, '播放');
    await expect(button(page, '播放语音')).toBeVisible();
    const isPaused = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.paused);
    await expect.poll(isPaused).toBe(false);
    await press(page, '删除语音1');
    await press(page, '添加语音');
    await expect.poll(isPaused).toBe(true);
    await press(page, '返回');
  });

  await test.step('the parent edits the check-in', async () => {
    await press(page, '删除图片2');
    await field(page).fill('看见了四颗星星');
    await press(page, '提交');
    await expect(field(page)).toBeHidden();
    const [edited, ...others] = await checkIns(world, taskId);
    expect(others).toEqual([]);
    expect(edited).toMatchObject({ content: '看见了四颗星星', clockinTimes: 1 });
    expect(edited?.clockinResource?.map(({ resourceType }) => resourceType)).toEqual([1, 1, 1, 2]);
  });
});

test('a family can check in only once a day, even if a response is lost or both parents write at once', async ({
  page,
  world,
}) => {
  const taskId = await publishTask(world);
  await world.open({ as: 'parent', open: `BabyTaskStack?initialRoute=SubmitListScreen&taskId=${taskId}` });
  await press(page, '去完成第1次');
  await field(page).fill('看见了三颗星星');
  await world.faults({ method: 'POST', path: '*/clockin', lose: true });
  await press(page, '提交');
  await sees(page, '网络中断，可能已提交成功');
  await expect(field(page)).toBeHidden(); // the page knows that the check-in was saved
  await press(page, '关闭');
  await expect(button(page, '今日已打卡')).toBeDisabled();

  await world.faults();
  await world.time('2026-12-02 18:00');
  await press(page, '去完成第2次');
  await field(page).fill('今天有月亮');
  await checkIn(world, 'father', taskId);
  await press(page, '提交');
  await sees(page, '任务已经完成');
  await expect(button(page, '已完成')).toBeDisabled();
  await expect(field(page)).toHaveValue('今天有月亮');
  expect(await checkIns(world, taskId)).toHaveLength(2);
});

test("a voice recording that can't be loaded can be retried, and a video that loads late doesn't play under another page", async ({
  page,
  world,
}) => {
  const taskId = await publishTask(world);
  const voice = { resourceType: 3, url: '/production/films/kite.mp4', fileSize: 1 };
  const film = { resourceType: 2, url: '/production/films/balloon.mp4', fileSize: 1 };
  const id = await checkIn(world, 'parent', taskId, { clockinResource: [film, voice] });
  await page.route('**/kite.mp4', (route) => route.abort());
  await world.open({ as: 'parent', open: `${form}&clockinId=${id}` });
  await expect(page.getByText('audio file error. (Error code : 1)')).toBeVisible();
  await press(page, '确定');
  await press(page, '播放语音');
  await expect(page.getByText('audio file error. (Error code : 2)')).toBeVisible();
  await press(page, '确定');
  await page.unroute('**/kite.mp4');
  await press(page, '播放语音');
  await expect(page.getByText(/^[1-9]s$/)).toBeVisible();

  const releaseVideo = await holdRequests(page, '**/balloon.mp4');
  await press(page, '播放');
  await press(page, '删除语音1');
  await press(page, '添加语音');
  await expect(button(page, '开始录音')).toBeVisible();
  releaseVideo();
  const stateOfFilm = () =>
    page.locator('video').evaluate((video: HTMLVideoElement) => [video.readyState, video.paused]);
  await expect.poll(stateOfFilm).toEqual([4, true]);
});

test('a video also stops a voice recording that is loading at that moment, and would go on later', async ({
  page,
  world,
}) => {
  await page.addInitScript(() => {
    const Player = window.Audio;
    window.Audio = function open(address?: string) {
      const voice = new Player(address);
      voice.loop = true; // or it would end by itself
      const startLoading = () => {
        Object.defineProperty(voice, 'readyState', { value: HTMLMediaElement.HAVE_CURRENT_DATA });
        voice.dispatchEvent(new Event('seeked')); // reports the new state
      };
      Object.assign(window, { voice, startLoading });
      return voice;
    } as unknown as typeof Audio;
  });
  const taskId = await publishTask(world);
  const voice = { resourceType: 3, url: '/production/films/kite.mp4', fileSize: 1 };
  const film = { resourceType: 2, url: '/production/films/balloon.mp4', fileSize: 1 };
  const id = await checkIn(world, 'parent', taskId, { clockinResource: [film, voice] });
  await world.open({ as: 'parent', open: `${form}&clockinId=${id}` });
  await press(page, '播放语音');
  await expect(button(page, '暂停语音')).toBeVisible();
  await page.evaluate(() => (window as unknown as { startLoading(): void }).startLoading());
  await expect(button(page, '播放语音')).toBeVisible();
  await press(page, '播放');
  const isPaused = () => page.evaluate(() => (window as unknown as { voice: HTMLAudioElement }).voice.paused);
  await expect.poll(isPaused).toBe(true);
});

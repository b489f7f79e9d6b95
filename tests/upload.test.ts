/*
 * Checks how pictures, videos, voice recordings and documents get from the phone to the file
 * store. A test lets the user pick or record something, waits until the page lists it as stored,
 * and often compares this with the PUT requests that were really sent. Faults, delays and held
 * requests are set up before the upload starts, so that it fails or is still running when the user
 * does the next thing.
 */
import type { Page } from '@playwright/test';
import { crop, type PickedFile, photo, pick as pickFiles } from './files';
import { expect, test, type World } from './preview';
import { holdUploads, host, press, sees, tap, waitForRecording } from './userActions';

type Stored = { url: string; size: number; type: string; cover?: string };

const opening = { as: 'parent', open: 'ExampleStack?initialRoute=UploadPage' };
/**
 * Its name and type say JPEG, so only reading the content can show that it is no picture.
 */
const broken: PickedFile = { name: 'broken.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('not a picture') };

const pick = (page: Page, name: string, ...files: PickedFile[]) =>
  pickFiles(page, () => page.getByRole('button', { name, exact: true }).first().click(), ...files);

/** Waits until a list has `count` uploaded files, and returns them. */
async function uploadedFiles(page: Page, title: string, count: number): Promise<Stored[]> {
  const items = page.getByRole('list', { name: title }).getByRole('listitem');
  // Exactly this many, so one file too many fails as well. Converting and uploading a video can
  // take longer than the usual wait.
  await expect(items).toHaveCount(count, { timeout: 20_000 });
  return (await items.allTextContents()).map((text) => JSON.parse(text));
}

/**
 * Decodes the stored picture in the browser, so the size is that of the file itself, not one that
 * the page claims.
 */
const sizeOf = (page: Page, url: string) =>
  page.evaluate(async (address) => {
    const { width, height } = await createImageBitmap(await (await fetch(address)).blob());
    return [width, height];
  }, url);

const sentUploads = (world: World) => world.requests('', 'PUT');

test('pictures are resized and stored in order, and a broken one is left out', async ({ page, world }) => {
  await world.time('2030-02-28 23:00'); // the file store has the same time as the phone
  await world.open(opening);
  // The broken file lies between the good ones, so leaving it out must not swap the others. 4000 ×
  // 3000 is halved to 2000 × 1500, while 1000 × 800 stays as it is.
  await pick(page, '选择图片', photo(4000, 3000), broken, photo(1000, 800));
  await sees(page, '图片压缩失败，请重试');
  const [large, small] = await uploadedFiles(page, '图片', 2);
  if (!large || !small) return;
  expect(await sizeOf(page, large.url)).toEqual([2000, 1500]);
  expect(await sizeOf(page, small.url)).toEqual([1000, 800]);
  expect(large.type).toBe('image/jpeg');

  const [put] = await sentUploads(world);
  // The date in the path comes from the time set at the start, and the last part is a name of
  // eight characters that doesn't depend on the name of the picked file.
  expect(put?.path).toMatch(/^\/(test|prod)\/babyTask\/\w+\/parent\/\w+\/2030-02-28\/\w{8}\.jpeg$/);
  expect(put?.headers['content-type']).toBe('image/jpeg');
  expect(put?.query['X-Tos-Expires']).toBe('1800');
});

test('after a lost connection, a refused file or an expired credential only that file is missing, and the next upload works', async ({
  page,
  world,
}) => {
  await world.open(opening);
  const shown = page.getByRole('button', { name: /^查看图片/ });
  await pick(page, '添加图片', photo(40, 30), photo(50, 30));
  await expect(shown).toHaveCount(2);

  for (const fault of [
    { method: 'PUT', drop: true },
    { method: 'PUT', status: 403 },
    { path: '*/temporary_credential', body: { accessKey: 'old', secretKey: 'old', expiresAt: 1, bucket: 'old' } },
  ]) {
    await world.faults(fault);
    await pick(page, '添加图片', photo(60, 30));
    await sees(page, '上传失败');
    await expect(shown).toHaveCount(2);
    await world.faults();
    await expect(page.getByText('上传失败')).toBeHidden();
  }
  // The last round handed out a credential that had already expired. It must not be kept, or this
  // upload would fail too.
  await pick(page, '添加图片', photo(60, 30));
  await expect(shown).toHaveCount(3);
});

test('a phone whose clock is wrong can upload', async ({ page, world }) => {
  // One clock is behind and one is ahead, since a signed upload is accepted only around the time
  // it was signed for.
  for (const ahead of [-45, 45]) {
    await world.open({ ...opening, ahead });
    await pick(page, '选择图片', photo(40, 30));
    await uploadedFiles(page, '图片', 1);
  }
});

test('when two pictures fail for different reasons, the user sees both messages', async ({ page, world }) => {
  await world.faults({ method: 'PUT', status: 500 });
  await world.open(opening);
  await pick(page, '选择图片', broken, photo(40, 30));
  // The first message comes from preparing a picture, the second from sending one. They have to
  // stand together in one text, so that neither replaces the other.
  await sees(page, '图片压缩失败，请重试 上传失败');
});

test('the user is told that the host has no picker, but not that a pick was cancelled', async ({ page, world }) => {
  await world.open(opening);
  await host(page, 'fail', 'openPicker');
  await press(page, '选择图片');
  await host(page, 'remove', 'openPicker');
  for (const button of ['裁剪图片', '选择视频', '上传图片']) {
    await press(page, button);
    await sees(page, '当前版本无法选取图片和视频，请升级App');
    await expect(page.getByRole('alert')).toHaveCount(0);
  }
});

test('the user can delete a picture while another one uploads, but can’t add more until the upload ends', async ({
  page,
  world,
}) => {
  await world.open(opening);
  const shown = page.getByRole('button', { name: /^查看图片/ });
  const add = page.getByRole('button', { name: '添加图片' }).first();
  await pick(page, '添加图片', photo(40, 30));
  await expect(shown).toHaveCount(1);

  const finishUpload = await holdUploads(page);
  await pick(page, '添加图片', photo(50, 30));
  await expect(page.getByText('上传中...')).toBeVisible();
  await expect(add).toBeDisabled();
  const submit = page.getByRole('button', { name: '提交' });
  await expect(submit).toHaveAttribute('aria-busy', 'true');
  await press(page, '删除图片1');
  await expect(shown).toHaveCount(0);
  // The first picture was deleted during the upload. If the end of the upload brought back the
  // older list, two pictures would show here instead of one.
  finishUpload();
  await expect(shown).toHaveCount(1);
  await expect(add).toBeEnabled();
  await expect(submit).toHaveAttribute('aria-busy', 'false');
});

test('a picture grid lets the user pick only as many pictures as still fit', async ({ page, world }) => {
  await world.open(opening);
  // The second click must not open another picker, which would show up as a third call below.
  const doubleClickUpload = () => page.getByRole('button', { name: '上传图片' }).dblclick();
  await pickFiles(page, doubleClickUpload, photo(40, 30), photo(50, 30), photo(60, 30));
  await expect(page.getByRole('button', { name: /^查看图片/ })).toHaveCount(3);
  await press(page, '删除图片2');
  await expect(page.getByRole('button', { name: /^查看图片/ })).toHaveCount(2);
  await pick(page, '上传图片', photo(40, 30));
  // The grid holds nine pictures: at first all 9 places are free, and after three uploads and one
  // deletion 9 - 3 + 1 = 7.
  const calls = await world.hostCalls('openPicker');
  expect(calls.map(({ args: [options] }) => (options as { maxSelectedAssets: number }).maxSelectedAssets)).toEqual([
    9, 7,
  ]);
});

test('pictures that still wait for upload are not sent after the user leaves the page', async ({ page, world }) => {
  await world.open({ as: 'parent', open: 'ExampleStack?initialRoute=GalleryScreen' });
  await tap(page, '上传');
  await world.faults({ method: 'PUT', delay: 1500, times: 1 });
  const first = page.waitForResponse((response) => response.request().method() === 'PUT');
  await pick(page, '选择图片', photo(40, 30), photo(50, 30), photo(60, 30));
  await expect(page.getByText('上传中')).toBeVisible();
  await press(page, '返回');
  // Once the first upload has ended, the other two would be next if the page still sent them.
  await first;

  await tap(page, '上传');
  await pick(page, '选择图片', photo(40, 30));
  await uploadedFiles(page, '图片', 1);
  // One from the page that was left and one from the new visit; a queue that went on would make it
  // four.
  expect(await sentUploads(world)).toHaveLength(2);
});

test('a picture is cropped to the wanted size; a cancel changes nothing', async ({ page, world }) => {
  await world.open(opening);
  await pick(page, '裁剪图片', photo(1000, 2000));
  await press(page, '取消');
  await expect(page.getByRole('button', { name: '取消' })).toBeHidden();
  await pick(page, '裁剪图片', broken);
  await sees(page, '图片裁剪失败，请检查图片格式');
  expect(await sentUploads(world)).toEqual([]);

  await pick(page, '裁剪图片', photo(1000, 2000));
  await crop(page);
  const [picture] = await uploadedFiles(page, '封面', 1);
  expect(await sizeOf(page, picture?.url ?? '')).toEqual([900, 600]);

  // Two pictures are picked for one place: the last one has to stay.
  await world.faults({ method: 'PUT', delay: 2000, times: 1 });
  // The first of these two uploads is delayed by two seconds, so the second would overtake it if
  // both simply ran side by side.
  for (const size of [800, 400]) {
    await pick(page, '裁剪图片', photo(size, size));
    await crop(page);
  }
  const covers = await uploadedFiles(page, '封面', 3);
  const sent = await sentUploads(world);
  // The list must follow the order of sending, not of finishing. An address holds more than the
  // path, so it only has to contain it.
  expect(covers.map(({ url }) => url)).toEqual(sent.map(({ path }) => expect.stringContaining(path)));
});

test('a large video is made smaller, with its progress shown', async ({ page, world }) => {
  await world.open(opening);
  const video = await film(page);
  // The film itself is small, so 11 MB of filler make it large enough to be converted. A result
  // below 1 MB shows that the filler is gone.
  await pick(page, '选择视频', { ...video, buffer: Buffer.concat([video.buffer, emptyBox(11 * 1024 * 1024)]) });
  await expect(page.getByRole('progressbar')).toBeVisible();
  const [stored] = await uploadedFiles(page, '视频', 1);
  await expect(page.getByRole('progressbar')).toBeHidden();
  expect(stored?.size).toBeGreaterThan(0);
  expect(stored?.size).toBeLessThan(1024 * 1024);
  expect(stored?.url).toMatch(/\.mp4$/);
  expect(stored?.cover).toContain(stored?.url);
});

test('a voice recording is uploaded and returned to the page that opened the recorder', async ({ page, world }) => {
  // Has to be in place before the page loads. It wraps getUserMedia and remembers the tracks,
  // because only tracks that have ended show that the microphone was really released.
  await page.addInitScript(() => {
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    const tracks: MediaStreamTrack[] = [];
    Object.assign(window, { isHeard: () => tracks.some((track) => track.readyState === 'live') });
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
  });
  const isHeard = () => page.evaluate(() => (window as unknown as { isHeard(): boolean }).isHeard());

  await world.open(opening);
  await press(page, '录音');
  await press(page, '开始录音');
  await waitForRecording(page);
  await expect(page.getByText('发送')).toBeHidden();
  await press(page, '返回');
  await press(page, '离开');
  await expect.poll(isHeard).toBe(false);
  expect(await sentUploads(world)).toEqual([]);

  await press(page, '录音');
  await press(page, '开始录音');
  await press(page, '暂停');
  await press(page, '重录');
  await press(page, '暂停');
  await world.faults({ method: 'PUT', drop: true });
  await press(page, '发送');
  await expect(page.getByText('录音上传失败，是否重试？')).toBeVisible();
  await world.faults();
  // The recording must survive the failed upload, so that it can be sent without speaking again.
  await press(page, '重试');
  const [voice] = await uploadedFiles(page, '录音', 1);
  expect(voice?.type).toBe('audio/aac');
  expect(await isHeard()).toBe(false);

  await world.open({ as: 'parent', open: 'ExampleStack?initialRoute=GalleryScreen' });
  await tap(page, '上传');
  await press(page, '录音');
  await press(page, '开始录音');
  await press(page, '暂停');
  await world.faults({ method: 'PUT', status: 403, delay: 1500 });
  const refusal = page.waitForResponse((response) => response.status() === 403);
  await press(page, '发送');
  // The button goes away once the sending has begun, so the user leaves during the upload and not
  // before it.
  await expect(page.getByRole('button', { name: '发送' })).toHaveCount(0);
  await press(page, '返回'); // leaves before the upload has failed
  await refusal;
  // Waits a full second and expects that to fail. A check for a hidden text would pass at once,
  // before a late question could appear.
  const question = page.getByText('录音上传失败，是否重试？').waitFor({ timeout: 1000 });
  await expect(question).rejects.toThrow();
});

test('a document is stored as it is, a too large one refused', async ({ page, world }) => {
  await world.open(opening);
  const file = { name: '通知.pdf', mimeType: 'application/pdf' };
  // Just one byte over the limit. The single path at the end shows that nothing of this file was
  // sent.
  await pick(page, '选择文件', { ...file, buffer: Buffer.alloc(20 * 1024 * 1024 + 1) });
  await sees(page, '请选择小于 20MB 的文件');
  await pick(page, '选择文件', { ...file, buffer: Buffer.from('%PDF') });
  const [stored] = await uploadedFiles(page, '文件', 1);
  expect(stored).toMatchObject({ name: '通知.pdf', size: 4, type: 'application/pdf' });
  expect((await sentUploads(world)).map(({ path }) => path)).toEqual([
    expect.stringMatching(/^\/(test|prod)\/babyTask\/[\d-]{10}\/\w{8}\.pdf$/),
  ]);
});

/** A second of film, made by the browser itself. */
async function film(page: Page): Promise<PickedFile> {
  const bytes = await page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 320, height: 240 });
    const context = canvas.getContext('2d');
    const recorder = new MediaRecorder(canvas.captureStream(25), { mimeType: 'video/mp4' });
    // The promise exists before the recording starts. As start gets no interval, the recorder
    // hands over its data once, after stop.
    const data = new Promise<Blob>((done) => {
      recorder.ondataavailable = (event) => done(event.data);
    });
    recorder.start();
    for (let step = 0; step < 25; step++) {
      // The square moves with each step, as an unchanged canvas gives no new frames. 25 steps of
      // 40 ms make one second.
      context?.fillRect(step * 10, step * 8, 40, 40);
      await new Promise((done) => setTimeout(done, 40));
    }
    recorder.stop();
    // A plain array of numbers, because a Blob can't be passed from the page to the test.
    return [...new Uint8Array(await (await data).arrayBuffer())];
  });
  return { name: '运动会.mp4', mimeType: 'video/mp4', buffer: Buffer.from(bytes) };
}

/** A part of an MP4 file that players skip. */
function emptyBox(size: number) {
  const box = Buffer.alloc(size);
  // A box starts with its whole length in four bytes, these included, followed by its type in four
  // more. So size must be at least 8; the rest stays zero.
  box.writeUInt32BE(size);
  box.write('free', 4);
  return box;
}

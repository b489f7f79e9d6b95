import type { Page } from '@playwright/test';
import { Resvg } from '@resvg/resvg-js';
import { expect, test, type World } from './preview';

type Given = { name: string; mimeType: string; buffer: Buffer };
type Stored = { url: string; size: number; type: string; uploadId?: number; cover?: string };

const opening = { as: 'parent', open: 'ExampleStack?initialRoute=UploadPage' };
const photo = (width: number, height: number): Given => {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="50%" height="100%" fill="red"/></svg>`;
  return { name: 'photo.png', mimeType: 'image/png', buffer: new Resvg(svg).render().asPng() };
};
const broken: Given = { name: 'broken.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('not a picture') };

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

/** Presses a button that opens a picker, and gives it files from the computer. */
async function pick(page: Page, name: string, ...files: Given[]) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, name);
  await (await chooser).setFiles(files);
}

/** What has arrived under a title, once there are so many. */
async function arrived(page: Page, title: string, count: number): Promise<Stored[]> {
  const items = page.getByRole('list', { name: title }).getByRole('listitem');
  await expect(items).toHaveCount(count, { timeout: 20_000 });
  return (await items.allTextContents()).map((text) => JSON.parse(text));
}

const sizeOf = (page: Page, url: string) =>
  page.evaluate(async (address) => {
    const { width, height } = await createImageBitmap(await (await fetch(address)).blob());
    return [width, height];
  }, url);

const puts = async (world: World) => (await world.asked()).filter(({ method }) => method === 'PUT');

test('pictures are resized and stored in order, and a broken one is left out', async ({ page, world }) => {
  await world.open(opening);
  await pick(page, '选择图片', photo(4000, 3000), broken, photo(1000, 800));
  await expect(page.getByText('图片压缩失败，请重试')).toBeVisible();
  const [large, small] = await arrived(page, '图片', 2);
  if (!large || !small) return;
  expect(await sizeOf(page, large.url)).toEqual([2000, 1500]);
  expect(await sizeOf(page, small.url)).toEqual([1000, 800]);
  expect([large.uploadId, large.type]).toEqual([3, 'image/jpeg']);

  const [put] = await puts(world);
  expect(put?.path).toMatch(/^\/(test|prod)\/babyTask\/\w+\/parent\/\w+\/\d{4}-\d\d-\d\d\/\w{8}\.jpeg$/);
  expect(put?.headers['content-type']).toBe('image/jpeg');
  expect(put?.query['X-Tos-Expires']).toBe('1800');
});

test('a lost connection, a refused file and an expired credential cost nothing but the file', async ({
  page,
  world,
}) => {
  await world.open(opening);
  const grid = page.getByRole('button', { name: /^查看图片/ });
  const add = () => pick(page, '添加图片', photo(40, 30));
  await page.getByRole('button', { name: '添加图片' }).last().scrollIntoViewIfNeeded();
  await pick(page, '选择图片', photo(40, 30));
  await arrived(page, '图片', 1);

  for (const fault of [
    { method: 'PUT', drop: true },
    { method: 'PUT', status: 403 },
    { path: '*/temporary_credential', body: { accessKey: 'old', secretKey: 'old', expiresAt: 1 } },
  ]) {
    await world.faults(fault);
    await pick(page, '选择图片', photo(40, 30));
    await expect(page.getByText('上传失败')).toBeVisible();
    await expect(page.getByText('上传失败')).toBeHidden();
    await world.faults();
  }
  await pick(page, '选择图片', photo(40, 30));
  await arrived(page, '图片', 2);
  void grid;
  void add;
});

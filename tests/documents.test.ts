import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { button, press, sees, signAndSave, waitForNoToast } from './userActions';

const opening = { as: 'parent', open: 'ExampleStack?initialRoute=DocumentsPage' };

/** Collects the PDF files that are downloaded from the page. */
function filesFrom(page: Page) {
  const files: { name: string; pages: number; pictures: number }[] = [];
  page.on('download', async (download) => {
    const text = (await readFile(await download.path())).toString('latin1');
    const count = (mark: string) => text.split(mark).length - 1;
    files.push({
      name: download.suggestedFilename(),
      pages: count('/Type /Page\n'),
      pictures: count('/Subtype /Image\n'),
    });
  });
  return files;
}

async function signForm(page: Page) {
  await press(page, '去签名');
  await signAndSave(page);
  await expect(page.getByText('家长签名')).toBeHidden();
}

test('a double tap on share creates one PDF, and a signed document can be stored as a PDF and shared from there', async ({
  page,
  world,
}) => {
  const files = filesFrom(page);
  await world.open(opening);
  await button(page, '分享PDF').dblclick();
  await expect.poll(() => files).toEqual([{ name: '李沐辰的春游活动同意书.pdf', pages: 3, pictures: 1 }]);

  await signForm(page);
  await page.getByPlaceholder('孩子姓名').fill(`../<b>${'长'.repeat(80)}`);
  await press(page, '存储PDF');
  await press(page, '分享已存的PDF');
  await expect.poll(() => files.length).toBe(2);
  expect(files[1]?.name).toBe(`__b_${'长'.repeat(56)}.pdf`);
  expect(files[1]?.pictures).toBeGreaterThan(1);
});

test('only the document is printed, not the app around it, and HTML that the user typed is printed as text', async ({
  page,
  world,
}) => {
  type Printer = { printed?: { text: string; pictures: number[] } };
  await page.addInitScript(() => {
    window.print = () => {
      const pictures = Array.from(document.images, (picture) => picture.naturalWidth);
      (window.top as Printer).printed = { text: document.body.textContent, pictures };
      window.dispatchEvent(new Event('afterprint'));
    };
  });
  await world.open(opening);
  await page.getByPlaceholder('孩子姓名').fill('<h1>小明</h1>');
  await press(page, '打印');
  await expect.poll(() => page.evaluate(() => Boolean((window as Printer).printed))).toBe(true);
  const printed = await page.evaluate(() => (window as Printer).printed);
  expect(printed?.text).toMatch(/^\s*春游活动同意书\s*尊敬的<h1>小明<\/h1>家长/);
  expect(printed?.pictures).toEqual([expect.any(Number)]);
  expect(printed?.pictures).not.toContain(0);
  await expect(page.getByTitle('打印')).toHaveCount(0);
});

test("an error message says why a document can't be printed, shared or stored", async ({ page, world }) => {
  const files = filesFrom(page);
  await world.open(opening);
  await page.route('**/photos/tulip.jpg', (route) => route.abort());
  for (const action of ['打印', '分享PDF', '存储PDF']) {
    await press(page, action);
    await sees(page, '图片加载失败，请检查网络后重试');
    await waitForNoToast(page);
  }
  await page.unroute('**/photos/tulip.jpg');

  await world.faults({ path: '/preview/pdf', status: 500, times: 1 });
  await press(page, '分享PDF');
  await sees(page, 'PDF生成失败，请稍后再试');

  await press(page, '存储PDF');
  await expect(button(page, '分享已存的PDF')).toBeEnabled();
  await page.route('**/babyTask/**', (route) => route.fulfill({ status: 404 }));
  await press(page, '分享已存的PDF');
  await sees(page, '文件下载失败，请检查网络后重试');
  expect(files).toEqual([]);
});

import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Locator, Page, Route } from '@playwright/test';
import { expect, test } from './preview';
import { host, press, sees, tap, webPage } from './userActions';

/** Another server, whose files each journey defines. */
const FOLDER = 'https://files.example';
const EMPTY = { headers: { 'access-control-allow-origin': '*', 'content-length': '0' } };
const CORRUPT = '文件无法打开，可能已损坏或没有下载完整';

test('PDF, Word and image files show their content, and an unsupported file says so', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: 'ExampleStack?initialRoute=FilesPage' });
  await tap(page, 'PDF文件');
  await scrollTo(page, pdfPage(page, 3, 3));
  await expect.poll(() => isDrawn(pdfPage(page, 3, 3))).toBe(true);
  await press(page, '返回');

  await tap(page, 'Word文件');
  await expect(webPage(page).getByText('每周一上午，升旗仪式')).toBeVisible();
  await press(page, '返回');

  await tap(page, '图片');
  const picture = webPage(page).getByRole('img');
  await expect.poll(async () => (await picture.boundingBox())?.width).toBe(375); // scaled down from 600
  await press(page, '返回');

  await tap(page, '名字很长的文件');
  await expect.poll(() => isDrawn(pdfPage(page, 1, 3))).toBe(true);
  await press(page, '返回');

  await tap(page, '不能预览的文件');
  await sees(page, '该文件不支持预览，预览失败');
});

test('a file that can not be shown says why, and a tap tries again', async ({ page, world }) => {
  const pdf = { contentType: 'application/pdf', body: pdfOf(2) };
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="90" height="60"><rect width="90" height="60"/></svg>';
  const picture = { contentType: 'image/svg+xml', body: drawing };
  const kinds = [
    { file: '合同.PDF?sign=a.b', validAnswer: pdf, content: () => pdfPage(page, 1, 2) },
    { file: 'scan', fileType: 'image', validAnswer: picture, content: () => webPage(page).getByRole('img') },
  ];
  const faults: [Answer, string][] = [
    [{ status: 404 }, '文件不存在或已被删除'],
    [{ status: 403 }, '没有权限查看此文件，或链接已失效'],
    [{ status: 503 }, '文件暂时无法打开，请稍后再试'],
    [EMPTY, '文件是空的，没有内容'],
    [{ body: '%PDF-1.4 and nothing more' }, CORRUPT],
    ['cut', '网络连接失败，请检查网络'],
  ];
  await world.open({ as: 'parent' });
  for (const { file, fileType, validAnswer, content } of kinds)
    for (const [fault, message] of faults) {
      await serve(page, fault);
      await open(page, file, fileType);
      await sees(page, message);
      await serve(page, validAnswer);
      await press(page, '点击重试');
      await expect(content()).toBeVisible();
      await host(page, 'close');
    }

  await serve(page, { status: 404 });
  await open(page, '旧通知.doc');
  await sees(page, '文件不存在或已被删除');
});

test('a slow file shows its loading progress, and offers a retry when the download stalls', async ({ page, world }) => {
  const stalling = createServer(({ url = '' }, res) => {
    res.writeHead(200, { 'access-control-allow-origin': '*', 'content-length': 400_000 }).flushHeaders();
    if (url.endsWith('.pdf')) res.write(pdfOf(1).padEnd(100_000));
  }).listen(0);
  const { port } = stalling.address() as AddressInfo;
  await page.clock.install();
  await world.open({ as: 'parent' });
  for (const [type, loading] of [
    ['pdf', '加载中... 25%'],
    ['png', '加载中...'],
  ] as const) {
    await open(page, `http://localhost:${port}/开放日.${type}`);
    await sees(page, loading);
    await expect(page.getByText('网络较慢')).toBeHidden();
    await page.clock.fastForward(10_000);
    await sees(page, '网络较慢，请继续等待或重试');
    await host(page, 'close');
  }
  stalling.closeAllConnections();
  stalling.close();
});

test('a long PDF draws only the pages in view', async ({ page, world }) => {
  await serve(page, { contentType: 'application/pdf', body: pdfOf(500) });
  await world.open({ as: 'parent' });
  await open(page, '园史.pdf');
  await expect.poll(() => isDrawn(pdfPage(page, 1, 500))).toBe(true);
  await scrollTo(page, pdfPage(page, 30, 500));
  await expect.poll(() => isDrawn(pdfPage(page, 30, 500))).toBe(true);
  expect(await page.locator('canvas').count()).toBeLessThan(30);
});

test('other servers never receive the login token, and only a PDF loads the PDF viewer', async ({ page, world }) => {
  const sent: { url: URL; headers: object }[] = [];
  const viewers: string[] = [];
  page.on('request', async (request) => {
    const url = new URL(request.url());
    if (/\/pdf[-.][\w.-]*js$/.test(url.pathname)) viewers.push(url.pathname);
    if (/^(files\.example|127\.0\.0\.1)$/.test(url.hostname)) sent.push({ url, headers: await request.allHeaders() });
  });
  await serve(page, { body: 'no such file' });
  await world.open({ as: 'teacher' });
  const spreadsheet = '报价 & 对比.xlsx?sign=1&time=2';
  await open(page, spreadsheet);
  await expect(webPage(page).getByText('抱歉，无法打开此文档')).toBeVisible();
  const viewer = sent.find(({ url }) => url.pathname.endsWith('/op/embed.aspx'));
  expect(viewer?.url.searchParams.get('src')).toBe(encodeURI(`${FOLDER}/${spreadsheet}`));
  await open(page, 'scan.png');
  await sees(page, CORRUPT);
  expect(viewers).toEqual([]);

  await open(page, 'scan.pdf');
  await expect(page.getByText(CORRUPT)).toHaveCount(2);
  expect(viewers).not.toEqual([]);
  expect(sent.length).toBeGreaterThan(4);
  expect(JSON.stringify(sent)).not.toContain('token-');
});

type Answer = 'cut' | Parameters<Route['fulfill']>[0];

async function serve(page: Page, answer: Answer) {
  await page.unroute(`${FOLDER}/**`);
  await page.route(`${FOLDER}/**`, (route) =>
    answer === 'cut' ? route.abort() : route.fulfill({ headers: { 'access-control-allow-origin': '*' }, ...answer }),
  );
}

function open(page: Page, file: string, fileType = 'file') {
  const address = encodeURIComponent(new URL(file, FOLDER).href);
  return host(page, 'open', `rn://DiscoverStack?initialRoute=FilePrViewScreen&file=${address}&fileType=${fileType}`);
}

const pdfPage = (page: Page, number: number, all: number) =>
  page.getByRole('img', { name: `第${number}页，共${all}页` }).last();

/** Whether anything is drawn on the canvas. */
const isDrawn = (canvas: Locator) =>
  canvas.evaluate((element: HTMLCanvasElement) => {
    const { data } = element.getContext('2d')?.getImageData(0, 0, element.width, element.height) ?? { data: [] };
    return Array.from(data).some((value, index) => index % 4 === 0 && value > 0 && value < 128);
  });

/** Scrolls until the item is in view. */
const scrollTo = (page: Page, item: Locator) =>
  expect(async () => {
    await page.mouse.move(187, 400);
    await page.mouse.wheel(0, 600);
    await expect(item).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });

/** A PDF whose pages show their numbers. It has no table of its parts: viewers search for them then. */
function pdfOf(count: number) {
  const pages = Array.from({ length: count }, (_, index) => 10 + index * 2);
  const text = (number: number) => `BT /F 40 Tf 100 700 Td (Page ${number}) Tj ET`;
  return [
    '%PDF-1.4',
    '1 0 obj <</Type/Catalog/Pages 2 0 R>> endobj',
    `2 0 obj <</Type/Pages/Count ${count}/MediaBox[0 0 595 842]/Kids[${pages.map((id) => `${id} 0 R`).join(' ')}]>> endobj`,
    '3 0 obj <</Type/Font/Subtype/Type1/BaseFont/Helvetica>> endobj',
    ...pages.flatMap((id, index) => [
      `${id} 0 obj <</Type/Page/Parent 2 0 R/Resources<</Font<</F 3 0 R>>>>/Contents ${id + 1} 0 R>> endobj`,
      `${id + 1} 0 obj <</Length ${text(index + 1).length}>> stream\n${text(index + 1)}\nendstream endobj`,
    ]),
    'trailer <</Root 1 0 R>>',
  ].join('\n');
}

import { readFile } from 'node:fs/promises';
import type { Locator } from '@playwright/test';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { expect, test } from './preview';
import { host, press, sees, tap, webPage } from './userActions';

test('a form from a template is shared by QR code, submitted by two families, edited, counted and exported as a PDF', async ({
  page: principal,
  context,
  world,
}) => {
  await world.open({ as: 'principal', open: 'FormStack?initialRoute=FormManageScreen', scene: 'empty' });
  await press(principal, '新建台账');
  await press(principal, '聚会带什么');
  await webPage(principal).getByLabel('台账名称').fill('新年聚会');
  await webPage(principal).getByRole('button', { name: '发布' }).click();
  await press(principal, '新年聚会');
  await press(principal, '停用');
  await expect(principal.getByRole('button', { name: '分享' })).toHaveCount(0);
  await press(principal, '返回');
  await press(principal, '新年聚会 已停用');
  await press(principal, '启用');
  await press(principal, '分享');
  const download = principal.waitForEvent('download');
  await press(principal, '下载二维码');
  expect((await download).suggestedFilename()).toMatch(/^校园台账-新年聚会-邀请填写-\d{13}\.png$/);
  const code = JSON.parse(await scan(principal.getByRole('img', { name: '二维码' })));
  expect(code).toMatchObject({ message: '请使用栖果智校APP扫码', fid: '20002' });

  const mother = await world.open({ as: 'parent', open: code.router.replace('rn://', '') }, await context.newPage());
  await webPage(mother).getByLabel('我带什么').fill('水果');
  await webPage(mother).getByLabel('几人参加').fill('3');
  await webPage(mother).getByRole('button', { name: '提交' }).click();
  await tap(mother, '水果'); // not the form's name, which is also the title of its page
  await press(mother, '编辑');
  await webPage(mother).getByLabel('我带什么').fill('蛋糕');
  await webPage(mother).getByRole('button', { name: '提交' }).click();
  await sees(mother, '蛋糕');

  await world.open({ as: 'siblings', open: 'FormStack' }, mother);
  await expect(mother.getByRole('button', { name: /^新年聚会/ })).toContainText('例如：一盘水果');
  await press(mother, /^新年聚会/);
  await webPage(mother).getByLabel('我带什么').fill('饼干');
  await webPage(mother).getByLabel('几人参加').fill('2');
  await webPage(mother).getByRole('button', { name: '提交' }).click();
  await sees(mother, '饼干');

  await principal.bringToFront();
  await world.open({ as: 'principal', open: 'FormStack?initialRoute=StatisticsScreen' }, principal);
  await press(principal, '新年聚会 已提交： 2');
  await press(principal, /^李沐辰妈妈于 .* 提交$/);
  await expect(webPage(principal).getByText('蛋糕')).toBeVisible();
  await expect(principal.getByRole('button', { name: '编辑' })).toHaveCount(0);
  await world.faults({ path: '/api/form/pdf', body: {}, times: 1 });
  await press(principal, '下载PDF');
  await sees(principal, '系统错误，请稍后再试');
  await expect(principal.getByRole('button', { name: '下载PDF' })).toHaveAttribute('aria-busy', 'false');
  await host(principal, 'renewLogin'); // the page that is printed also needs the new login
  await press(principal, '下载PDF');
  const file = context.waitForEvent('response', (answer) => answer.url().endsWith('.pdf'));
  await press(principal, '下载');
  expect((await file).headers()['content-type']).toBe('application/pdf');
  // Otherwise the browser takes five seconds to close a window with a PDF file and its context.
  for (const page of context.pages()) await page.close();
});

/** Reads a code as the app's own scanner does. */
async function scan(code: Locator) {
  const wasm = await readFile('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm');
  prepareZXingModule({ overrides: { wasmBinary: wasm.buffer as ArrayBuffer } });
  const [found] = await readBarcodes(await code.page().screenshot(), { formats: ['QRCode'] });
  return found?.text ?? '';
}

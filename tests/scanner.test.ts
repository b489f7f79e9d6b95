import type { Page } from '@playwright/test';
import { denyCamera } from './camera';
import { expect, test } from './preview';
import { host, pressBackKey, sees, tap } from './userActions';

const BOOK = '9787532150120';
const OTHER_BOOK = '0012345678905';
const CUP = 'CUP-0012';

/** Waits until the scanner has checked what is held before the camera now, whether that is a code or not. */
const waitForScan = (page: Page) =>
  page.evaluate(async () => {
    const detector = Reflect.get(window, 'BarcodeDetector').prototype;
    const { detect } = detector;
    let scans = 0;
    await new Promise<void>((done) => {
      detector.detect = async function (...args: unknown[]) {
        const found = await detect.apply(this, args);
        scans += 1;
        if (scans === 2) done(); // the first one may still see what was there before
        return found;
      };
    });
    detector.detect = detect;
  });

test('the scanner reads several codes in turn, each once, and ignores unwanted kinds', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: 'ExampleStack?initialRoute=ScannerPage' });
  await expect(page.locator('video')).toBeVisible();
  await host(page, 'hold', CUP);
  await waitForScan(page);
  await host(page, 'hold', BOOK, 0.5);
  await waitForScan(page);
  await host(page, 'hold', BOOK);
  await sees(page, `扫到 ${BOOK}`);
  await waitForScan(page);
  await host(page, 'hold', OTHER_BOOK);
  await sees(page, `扫到 ${BOOK} ${OTHER_BOOK}`);

  await tap(page, '小窗，也扫二维码');
  await host(page, 'hold', CUP);
  await sees(page, new RegExp(`${CUP}$`));
  await host(page, 'hold', BOOK);
  await sees(page, new RegExp(`${CUP} ${BOOK}$`));
});

test('a scanner without camera access says so, starts once it has access, and releases the camera under another page', async ({
  page,
  world,
}) => {
  const allowCamera = await denyCamera(page);
  await world.open({ as: 'teacher', open: 'ExampleStack?initialRoute=ScannerPage' });
  await sees(page, '请打开相机权限');
  await allowCamera();
  await host(page, 'hold', BOOK);
  await sees(page, `扫到 ${BOOK}`);

  await host(page, 'open', 'rn://ExampleStack');
  await expect(page.locator('video')).toHaveCount(0);
  await host(page, 'hold', OTHER_BOOK);
  await pressBackKey(page);
  await sees(page, `扫到 ${BOOK} ${OTHER_BOOK}`);
});

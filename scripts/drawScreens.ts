import { chromium } from '@playwright/test';
import { liveBundle } from '../preview/bundle.ts';
import { startPreview } from '../preview/server.ts';
import { chromium as executablePath } from './chromium.ts';

/** Draws `docs/screens.png`, the picture in the README: some screens of the preview, side by side. */
const PICTURE = 'docs/screens.png';
const TIME = '2026-11-30 10:30';

/** `shows` is a text that each screen has once it has loaded. */
const screens = [
  { as: 'parent', open: 'RecipeStack', shows: '早餐' },
  { as: 'parent', open: 'BookStack', shows: '绘本音频' },
  { as: 'parent', open: 'PointStack', shows: '邀请亲友助力' },
  { as: 'teacher', open: 'AttendanceTab', shows: '统计' },
  { as: 'teacher', open: 'NoticeStack', shows: '小一班家长会通知' },
];

const phone = (address: string) => `<iframe src="${address}"></iframe>`;
const style = `<!doctype html><style>
  body { display: flex; gap: 32px; width: fit-content; margin: 0; padding: 32px; background: #eef0f4 }
  iframe { width: 375px; height: 760px; border: 0; border-radius: 32px; box-shadow: 0 8px 24px #0003 }
</style>`;

const preview = await startPreview(await liveBundle());
const browser = await chromium.launch({ executablePath });
const page = await browser.newPage({ reducedMotion: 'reduce', locale: 'zh-CN', timezoneId: 'Asia/Shanghai' });
page.setDefaultTimeout(120_000); // the first page waits for Metro

const addresses = screens.map(({ as, open }) => `${preview.url}?${new URLSearchParams({ as, open, time: TIME })}`);
await page.goto(preview.url, { waitUntil: 'commit' }); // browsers allow the camera only below a page of the same address
await page.setContent(style + addresses.map(phone).join(''), { waitUntil: 'commit' });
for (const [place, { shows }] of screens.entries())
  await page.frameLocator('iframe').nth(place).getByText(shows).filter({ visible: true }).first().waitFor();
await page.waitForTimeout(5000); // until the pictures have loaded
await page.locator('body').screenshot({ path: PICTURE });
console.log(PICTURE);
process.exit(0);

import { defineConfig } from '@playwright/test';
import { chromium } from './scripts/chromium';

process.env.TZ = 'Asia/Shanghai'; // as the phones and the preview have it

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.test.ts',
  testIgnore: 'tests/phone/**',
  globalSetup: './tests/startPreview.ts',
  fullyParallel: true,
  workers: '100%', // the phones' walks run at the same time, but with a lower priority
  // Long enough for a slow machine that is busy with something else. Only a test that fails takes that long.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  retries: 1, // for a browser that stalls; a test that passes only then is listed as flaky
  reporter: 'list',
  outputDir: 'test-results',
  use: {
    // Reusing the browser context opens the app in half the time. Journeys don't disturb each other, since each has a world of
    // its own. A journey that changes the browser itself, such as its permissions, has to undo that.
    reuseContext: true,
    baseURL: process.env.PREVIEW,
    viewport: { width: 375, height: 667 },
    hasTouch: true,
    reducedMotion: 'reduce',
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    permissions: ['camera', 'microphone', 'clipboard-read', 'clipboard-write'],
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: chromium,
      args: [
        '--disable-background-networking',
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
        '--js-flags=--no-maglev,--no-turbofan', // no page lives long enough to gain from optimised code
      ],
    },
  },
});

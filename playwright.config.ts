import { defineConfig } from '@playwright/test';
import { chromium } from './scripts/chromium';

process.env.TZ = 'Asia/Shanghai'; // as the phones and the preview have it

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.test.ts',
  testIgnore: 'tests/phone/**',
  globalSetup: './tests/startPreview.ts',
  fullyParallel: true,
  workers: '100%', // the phones' walks beside them take only what they leave
  timeout: 60_000,
  expect: { timeout: 10_000 }, // a busy machine is no fault
  retries: 1, // nor is a browser that stalls; what passes only then is listed as flaky
  reporter: 'list',
  outputDir: 'test-results',
  use: {
    // A context that stays opens the app in half the time, and a world of its own keeps each journey apart. What one
    // changes in the browser itself, such as its rights, it takes back.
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
        '--js-flags=--no-maglev,--no-turbofan', // no page lives long enough to gain from code that is made faster
      ],
    },
  },
});

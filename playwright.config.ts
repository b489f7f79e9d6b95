import { defineConfig } from '@playwright/test';
import { chromium } from './scripts/chromium';

process.env.TZ = 'Asia/Shanghai'; // as the phones and the preview have it

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.test.ts',
  testIgnore: 'tests/phone/**',
  globalSetup: './tests/startPreview.ts',
  fullyParallel: true,
  workers: '65%', // with more of them each waits longer, and all end hardly sooner
  timeout: 60_000,
  expect: { timeout: 10_000 }, // a busy machine is no fault
  retries: 1, // nor is a browser that stalls; what passes only then is listed as flaky
  reporter: 'list',
  outputDir: 'test-results',
  use: {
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
      args: ['--disable-background-networking', '--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
    },
  },
});

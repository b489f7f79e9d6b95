import { spawnSync } from 'node:child_process';

/**
 * The machine's own Chromium, for journeys and measurements. If it is undefined, Playwright uses its own. The headless shell is
 * preferred, because it takes little more than half the time.
 */
export const chromium =
  process.env.CHROMIUM ??
  (spawnSync('which', ['chromium-headless-shell', 'chromium'], { encoding: 'utf8' }).stdout.split('\n')[0] ||
    undefined);

import { spawnSync } from 'node:child_process';

/**
 * The browser of the machine for journeys and measurements; where it has none, Playwright takes its own. The one that has no
 * windows to draw takes little more than half the time.
 */
export const chromium =
  process.env.CHROMIUM ??
  (spawnSync('which', ['chromium-headless-shell', 'chromium'], { encoding: 'utf8' }).stdout.split('\n')[0] ||
    undefined);

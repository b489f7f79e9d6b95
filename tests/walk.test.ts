import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { front, host } from './userActions';
import { wayTo } from './walkParameters';

/**
 * Opens every screen of every stack with a usual, an empty, a failing and a slow platform. A new screen joins by being
 * in its stack's table. The pictures of a stack stand together in tests/pictures/<stack>.html: look through them
 * before a feature is done.
 */
const stacks = [...readFileSync('src/app/stacks.ts', 'utf8').matchAll(/^ {2}(\w+(?:Stack|Tab)):/gm)].map(
  (match) => match[1] as string,
);
const platforms = {
  usual: {},
  empty: { scene: 'empty' },
  failing: { faults: [{ status: 403, body: { message: '暂时无法使用' } }] }, // which, unlike a 500, is not asked again
  slow: { faults: [{ delay: 60_000 }] },
};
const PICTURES = 'tests/pictures';

for (const stack of stacks)
  for (const [platform, { scene, faults }] of Object.entries<{ scene?: string; faults?: object[] }>(platforms))
    test(`${stack}, ${platform}`, async ({ world, page }) => {
      test.setTimeout(180_000);
      mkdirSync(`${PICTURES}/${stack}`, { recursive: true });
      const isQuiet = watchRequests(page);
      const failed = watchDrawing(page);
      await world.open({ as: 'teacher', scene });
      const routes = await routesOf(page, stack);
      let account = 'teacher';

      for (const route of routes) {
        const { as, link } = wayTo(stack, route, page.url());
        if (as !== account) {
          await world.faults();
          await world.open({ as, scene });
          account = as;
        }
        if (faults) await world.faults(...faults);
        await host(page, 'open', link);
        const screen = front(page);
        const something = screen.getByText(/\S/).or(screen.locator('iframe')).filter({ visible: true }).first();
        await expect(something, `${route} is blank`).toBeVisible();
        if (platform === 'slow') await page.waitForTimeout(300);
        else await expect.poll(isQuiet, { message: `${route} never comes to rest`, intervals: [50] }).toBe(true);
        await expect(something, `${route} is blank`).toBeVisible();
        await page.screenshot({ path: `${PICTURES}/${stack}/${route}-${platform}.png`, animations: 'disabled' });
        await host(page, 'close');
      }
      writeFileSync(`${PICTURES}/${stack}.html`, pictures(stack, routes));
      expect(failed, 'screens that could not be drawn').toEqual([]);
    });

async function routesOf(page: Page, stack: string) {
  type Loaded = { screenLayer?: { routesOf(stack: string): string[] } };
  await page.waitForFunction(() => (window as Loaded).screenLayer);
  return page.evaluate((name) => (window as Loaded).screenLayer?.routesOf(name) ?? [], stack);
}

/** Collects what React says of a screen that fails to draw: the user is shown an error block, which is no blank page. */
function watchDrawing(page: Page) {
  const failed: string[] = [];
  page.on('console', (message) => {
    if (message.type() === 'error' && /^\w*Error: /.test(message.text())) failed.push(message.text());
  });
  return failed;
}

/** Answers whether nothing has been loading for a while. */
function watchRequests(page: Page) {
  let open = 0;
  let last = 0;
  const count = (change: number) => () => {
    open += change;
    last = Date.now();
  };
  page.on('request', count(1));
  page.on('requestfinished', count(-1));
  page.on('requestfailed', count(-1));
  return () => open <= 0 && Date.now() - last > 250;
}

function pictures(stack: string, routes: string[]) {
  const row = (route: string) =>
    `<h2>${route}</h2>${Object.keys(platforms)
      .map((platform) => `<img src="${stack}/${route}-${platform}.png" alt="${platform}" title="${platform}">`)
      .join('')}`;
  return `<!doctype html><meta charset="utf-8"><title>${stack}</title><style>body{font:15px sans-serif;background:#e9ecf3}img{width:270px;margin:6px}</style>${routes.map(row).join('')}`;
}

import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { expect, test, type World } from './preview';
import { parameters } from './walkParameters';

/**
 * Opens every screen of every stack with a usual, an empty, a failing and a slow platform. A new screen joins by being
 * in its stack's table. The pictures of a stack stand together in tests/pictures/<stack>.html: look through them
 * before a feature is done.
 */
const stacks = [...readFileSync('src/app/stacks.ts', 'utf8').matchAll(/^ {2}(\w+(?:Stack|Tab)):/gm)].map(
  (match) => match[1] as string,
);
const PICTURES = 'tests/pictures';
const SLOW = 60_000;

type Visit = (world: World, page: Page, opening: { as: string; open: string }) => Promise<void>;
const platforms: Record<string, Visit> = {
  usual: async (world, page, opening) => {
    await world.open(opening, page);
    await settled(page);
  },
  empty: async (world, page, opening) => {
    await world.open({ ...opening, scene: 'empty' }, page);
    await settled(page);
  },
  failing: async (world, page, opening) => {
    await world.faults({ status: 500, body: { message: '服务器开小差了' } });
    await world.open(opening, page);
    await settled(page);
  },
  slow: async (world, page, opening) => {
    await world.faults({ delay: SLOW });
    await world.open(opening, page);
    await page.waitForTimeout(600); // nothing else will come
  },
};

for (const stack of stacks)
  for (const [platform, visit] of Object.entries(platforms))
    test(`${stack}, ${platform}`, async ({ world, page }) => {
      test.setTimeout(180_000);
      mkdirSync(`${PICTURES}/${stack}`, { recursive: true });
      await world.open({ as: 'teacher' });
      const routes = await routesOf(page, stack);
      for (const route of routes) {
        const { as = 'teacher', link = '' } = parameters[`${stack}/${route}`] ?? parameters[stack] ?? {};
        await visit(world, page, { as, open: `${stack}?initialRoute=${route}${link}` });
        await expect(page.locator('.root'), `${route} is blank`).toContainText(/\S/);
        await page.screenshot({ path: `${PICTURES}/${stack}/${route}-${platform}.png` });
      }
      writeFileSync(`${PICTURES}/${stack}.html`, pictures(stack, routes));
    });

async function routesOf(page: Page, stack: string) {
  type Loaded = { screenLayer?: { routesOf(stack: string): string[] } };
  await page.waitForFunction(() => (window as Loaded).screenLayer);
  return page.evaluate((name) => (window as Loaded).screenLayer?.routesOf(name) ?? [], stack);
}

/** Nothing is being loaded any more. */
async function settled(page: Page) {
  await page.waitForLoadState('networkidle');
}

function pictures(stack: string, routes: string[]) {
  const row = (route: string) =>
    `<h2>${route}</h2>${Object.keys(platforms)
      .map((platform) => `<img src="${stack}/${route}-${platform}.png" alt="${platform}" title="${platform}">`)
      .join('')}`;
  return `<!doctype html><meta charset="utf-8"><title>${stack}</title><style>body{font:15px sans-serif;background:#e9ecf3}img{width:270px;margin:6px}</style>${routes.map(row).join('')}`;
}

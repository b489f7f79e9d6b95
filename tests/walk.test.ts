import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import type { Locator, Page } from '@playwright/test';
import type { Fault } from '../preview/platform/core/faults.ts';
import { expect, test, type World } from './preview';
import { front, host } from './userActions';
import { anyContent, controlOf, emptyOrFailed, hasPrefetch, screensOf, shownScreen } from './walkPage';
import { watchErrors, watchRequests } from './walkWatch';
import { showsErrors, TIME, wayTo } from './walkWays';

/**
 * Opens every screen of every stack with a usual, an empty, a failing and a slow platform. It fails if another screen is shown;
 * on the usual platform, if there is any error; on the slow one, if the screen repeats a request that was sent ahead for its
 * link, with other parameters. A new screen in its stack's table is opened too. If a link with the screen's name isn't enough,
 * its feature's `feature.ts` says how to get there. The screenshots of a stack are in tests/pictures/<stack>.html: look through
 * them before a feature is done.
 */
const PICTURES = 'tests/pictures';
const platforms: Record<string, { scene?: string; faults?: Fault[] }> = {
  usual: {},
  empty: { scene: 'empty' },
  failing: { faults: [{ status: 403, body: { message: '暂时无法使用' } }] }, // a 403 isn't retried, unlike a 500
  slow: { faults: [{ delay: 60_000 }] },
};

for (const [, stack = ''] of readFileSync('src/app/stacks.ts', 'utf8').matchAll(/^ {2}(\w+): /gm))
  for (const platform of showsErrors(stack) ? ['usual'] : Object.keys(platforms))
    test(`${stack}, ${platform}`, ({ page, world }) => walk(page, world, stack, platform));

test.use({ actionTimeout: 30_000, viewport: { width: 390, height: 844 } });
// The phone has a notch and a home indicator: the pictures show what lies behind them.
test.beforeEach(({ setInsets }) => setInsets({ top: 47, bottom: 34 }));
const check = expect.configure({ soft: true }); // a fault in one screen doesn't end the walk

async function walk(page: Page, world: World, stack: string, platform: string) {
  test.setTimeout(180_000);
  const { scene, faults = [] } = platforms[platform] ?? {};
  /** No request may be refused, and no page may be empty. */
  const isUsual = platform === 'usual' && !showsErrors(stack);
  const requests = watchRequests(page);
  const errors = watchErrors(page, isUsual);
  let account = 'teacher';
  await world.time(TIME);
  await world.open({ as: account, scene });

  const screens = await screensOf(page, stack);
  writeOverview(stack, screens);
  // Grouped by account, the current one first: each change of account reloads the preview.
  const { [account]: own = [], ...others } = Object.groupBy(screens, (screen) => wayTo(stack, screen, page.url()).as);
  for (const screen of [own, ...Object.values(others)].flatMap((some = []) => some)) {
    const picture = `${PICTURES}/${stack}/${screen}-${platform}.png`;
    rmSync(picture, { force: true });
    errors.length = 0;
    const way = wayTo(stack, screen, page.url());
    await goTo(way);
    await check(anyContent(page), `${screen} should not be blank`).toBeVisible();
    if (platform === 'slow') {
      await page.waitForTimeout(300);
      // No answer has come yet that would lead to further requests.
      if (way.opening < 0 && (await hasPrefetch(page, stack, screen)))
        check(requests.repeated(), `${screen} should not repeat prefetched requests`).toEqual([]);
    } else
      await check.poll(requests.areDone, { message: `${screen} should finish loading`, intervals: [50] }).toBe(true);
    // In a new school there may be no way to the screen, or it may go on to another one.
    if (platform !== 'empty' || (await shownScreen(page)) === screen) {
      await check.poll(() => shownScreen(page), `${screen} should be shown`).toBe(screen);
      check(errors, `${screen} should have no errors`).toEqual([]);
      await page.screenshot({ path: picture, animations: 'disabled' });
      if (isUsual)
        for (const part of await emptyOrFailed(page).all())
          await check(part, `${screen} should be neither empty nor failed`).not.toBeInViewport({ timeout: 500 });
    }
    await host(page, 'close');
  }

  async function goTo({ as, link, steps, opening }: ReturnType<typeof wayTo>) {
    // Only this screen gets the faults. The screens before it load without them, and without earlier failures.
    const isOpenedByLink = opening < 0;
    await world.faults(...(isOpenedByLink ? faults : []));
    if (as !== account || (!isOpenedByLink && faults.length > 0)) await world.open({ as, scene });
    account = as;
    requests.forget();
    await host(page, 'open', link);
    for (const [index, step] of steps.entries()) {
      if (typeof step === 'object') {
        await front(page).getByRole('textbox').fill(step.type);
        await page.keyboard.press('Enter');
        await page.waitForTimeout(300); // a list that searches while the user types waits until the typing has stopped
        continue;
      }
      // A step may close what covers the screen, which may appear only with the screen's contents.
      const control = await find(step, platform === 'empty' || (platform !== 'usual' && index > opening));
      if (!control) return;
      // The control may have been on the page before, which has closed since: then it is looked for again. It is
      // missing if the click has worked, but took too long on a busy machine.
      const click = (options?: { trial: boolean }) =>
        control.click({ timeout: 5000, ...options }).catch(async () => (await find(step, true))?.click(options));
      if (index === opening && faults.length > 0) {
        await click({ trial: true }); // waits until the control stands still
        await expect.poll(requests.areDone, { intervals: [50] }).toBe(true); // a refused reload would remove the control
        await world.faults(...faults);
      }
      requests.forget();
      await click();
    }
  }

  /** Finds the control with these words. If it may be missing, looks only after everything has loaded. */
  async function find(words: string, mayMiss: boolean) {
    let control: Locator | undefined;
    const look = async () => {
      if (mayMiss && platform !== 'slow' && !requests.areDone()) return false;
      control = await controlOf(page, words);
      return control !== undefined || mayMiss;
    };
    await expect.poll(look, `there should be a control "${words}"`).toBe(true);
    return control;
  }
}

/** Writes a page with the screenshots of a stack, a row for each screen. */
function writeOverview(stack: string, screens: string[]) {
  const style = 'body{font:15px sans-serif;background:#e9ecf3}img{width:270px;margin:6px}';
  const image = (name: string) => `<img src="${stack}/${name}.png" alt="">`;
  const rows = screens.map(
    (screen) =>
      `<h2>${screen}</h2>${Object.keys(platforms)
        .map((platform) => image(`${screen}-${platform}`))
        .join('')}`,
  );
  mkdirSync(`${PICTURES}/${stack}`, { recursive: true });
  writeFileSync(
    `${PICTURES}/${stack}.html`,
    `<!doctype html><meta charset="utf-8"><title>${stack}</title><style>${style}</style>${rows.join('')}`,
  );
}

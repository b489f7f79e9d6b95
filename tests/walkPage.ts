import type { Page } from '@playwright/test';
import { front, webPage } from './userActions';

/** Finds the control with this name, or else the text, on the screen or on the web page that it shows. */
export async function controlOf(page: Page, name: string) {
  for (const shown of [front(page), webPage(page)]) {
    const words = shown.getByText(name, { exact: true }).filter({ visible: true });
    const role = (role: 'button' | 'tab' | 'link' | 'checkbox') => shown.getByRole(role, { name, exact: true });
    const off = shown.getByRole('switch', { name, exact: true, checked: false }); // a switch that is on isn't pressed
    const controls = role('button')
      .or(role('tab'))
      .or(role('link'))
      .or(role('checkbox'))
      .or(off)
      .filter({ visible: true });
    if ((await words.or(controls).count()) === 0) continue;
    const found = (await controls.count()) > 0 ? controls : words;
    // The last match in view, as a list may remove rows far below. One that is cut off at the edge counts if its middle is
    // visible. Matches beside the screen belong to the next tab.
    const place = await found.evaluateAll((all) => {
      const places = all.map((one) => one.getBoundingClientRect());
      const isOnPage = ({ left, right }: DOMRect) => left >= 0 && right <= innerWidth;
      const middle = ({ top, bottom }: DOMRect) => (top + bottom) / 2;
      const seen = places.findLastIndex((one) => isOnPage(one) && middle(one) >= 0 && middle(one) <= innerHeight);
      return seen < 0 ? places.findLastIndex(isOnPage) : seen;
    });
    return found.nth(place);
  }
  return undefined;
}

/** Any text or web page. */
export const anyContent = (page: Page) =>
  front(page).getByText(/\S/).or(front(page).locator('iframe')).filter({ visible: true }).first();

/** What the app tells about its screens. */
type Loaded = {
  screenLayer?: { routesOf(stack: string): string[]; hasPrefetch(stack: string, screen: string): boolean };
};

export async function screensOf(page: Page, stack: string) {
  await page.waitForFunction(() => (window as Loaded).screenLayer);
  return page.evaluate((name) => (window as Loaded).screenLayer?.routesOf(name) ?? [], stack);
}

/** Whether a link to the screen sends requests ahead. */
export const hasPrefetch = (page: Page, stack: string, screen: string) =>
  page.evaluate((names) => (window as Loaded).screenLayer?.hasPrefetch(...names), [stack, screen] as const);

/** The screen in front, as the last analytics event names it. */
export const shownScreen = (page: Page) =>
  page.evaluate(() => {
    const analyticsCalls = window.host.calls.filter(({ method }) => method === 'sendSensorsAnalytics');
    const events = analyticsCalls.map(({ args }) => JSON.parse(String(args[0])));
    return events.findLast(({ type }) => type === 'viewScreen')?.properties.$screen_name;
  });

/** What a page shows when it is empty or has failed. */
export const emptyOrFailed = (page: Page) => front(page).getByText('点击重试').or(front(page).getByTestId('empty'));

import { test as base, expect, type Page } from '@playwright/test';
import type { Call } from '../preview/host/calls.ts';
import type { Fault } from '../preview/platform/core/faults.ts';
import type { PlatformRequest } from '../preview/platform/core/request.ts';
import { host } from './userActions';

type Opening = {
  as?: string;
  app?: 'parent' | 'teacher';
  brand?: 1 | 2;
  os?: 'ios';
  scene?: string;
  /** How many minutes the phone's clock is ahead of the platform's; below 0 it is behind. */
  ahead?: number;
  /** A deep link without "rn://". */
  open?: string;
};

/** Sends what the app would send: `post<NoticeForm>('/v1/interaction/notices', { … })`. */
type Send = <Body extends object, Answer = unknown>(path: string, body?: Body) => Promise<Answer>;
type Client = { get<Answer>(path: string): Promise<Answer>; post: Send; put: Send; patch: Send; delete: Send };

/** A school of the test's own, and the phones in it. */
export type World = {
  name: string;
  /**
   * Opens the preview in this world. A second account needs a second page. Call `bringToFront` on the page to go on with: a
   * browser renders the others only once a second.
   */
  open(opening?: Opening, page?: Page): Promise<Page>;
  /** Makes the platform fail or answer late from now on: see preview/README.md. Without arguments, it works normally again. */
  faults(...faults: Fault[]): Promise<void>;
  /** Sends requests as one of the accounts, to prepare the school. Faults don't affect them, and `requests` doesn't list them. */
  as(account: string): Client;
  /** The id of a class, a child, a parent or a colleague of the school. */
  id(name: string): Promise<number>;
  /** Sets the time of the platform and all phones, such as "2026-12-01 08:00"; it runs on from there. */
  time(time: string): Promise<void>;
  /** Pays an order without the host's knowledge, as in another app. The platform learns of it after `delay` ms. */
  pay(orderNo: unknown, delay?: number): Promise<void>;
  /** The requests that the platform got, oldest first, filtered by the end of the path and by a method such as "POST". */
  requests(path?: string, method?: string): Promise<PlatformRequest[]>;
  /** The calls of a host method by this page. */
  hostCalls(method: string, page?: Page): Promise<Call[]>;
  /** Uncaught errors on the pages. A journey that expects one removes it. */
  errors: Error[];
};

/** When each journey begins, a Monday: it passes on any day. A journey that depends on the date sets the time itself. */
const SCHOOL_DAY = '2026-11-30 18:00';

/** Sets the insets of the phone, such as a notch or a home indicator. */
type SetInsets = (insets: { top?: number; bottom?: number }) => Promise<unknown>;

export const test = base.extend<{ world: World; setInsets: SetInsets }>({
  setInsets: async ({ page }, use) => {
    const browser = await page.context().newCDPSession(page);
    await use((insets) => browser.send('Emulation.setSafeAreaInsetsOverride', { insets }));
    await browser.detach(); // or the next journey would have them as well
  },
  world: async ({ page, request }, use, info) => {
    const name = `${info.testId}-${info.retry}-${Date.now()}`; // a preview that runs on keeps the worlds of earlier runs
    const address = `/preview/worlds/${name}`;
    const errors: Error[] = [];
    const phones = new Set<Page>();
    const prepare = async (phone: Page) => {
      phone.on('pageerror', (error) => errors.push(error));
      await shortenArrivalCover(phone);
      await removeIdleTransforms(phone);
      await recordToasts(phone);
    };
    await prepare(page);

    const askPreview = async <Answer>(method: string, path: string, data?: unknown): Promise<Answer> => {
      const answer = await request.fetch(`${address}/${path}`, { method, data });
      expect(answer.ok(), `${method} ${path}: ${await answer.text()}`).toBe(true);
      return answer.json();
    };
    await askPreview('post', 'time', { time: SCHOOL_DAY });

    await use({
      name,
      errors,
      async open(opening = {}, phone = page) {
        if (phone !== page && !phones.has(phone)) await prepare(phone);
        phones.add(phone);
        const { open, ...rest } = opening;
        const query = new URLSearchParams({ world: name, ...(rest as Record<string, string>) });
        await phone.goto(`/?${query}${open === undefined ? '' : `&open=${encodeURIComponent(open)}`}`);
        return phone;
      },
      as(account) {
        const send =
          (method: string) =>
          <Answer>(path: string, body?: object) =>
            askPreview<Answer>(method, account + path, body);
        return { get: send('get'), post: send('post'), put: send('put'), patch: send('patch'), delete: send('delete') };
      },
      id: (name) => askPreview('get', `id?name=${encodeURIComponent(name)}`),
      async time(time) {
        await askPreview('post', 'time', { time });
        for (const phone of phones) if (!phone.isClosed()) await host(phone, 'time');
      },
      faults: (...faults) => askPreview('post', 'faults', faults),
      pay: (orderNo, delay) => askPreview('post', 'payments', { orderNo, delay }),
      async requests(path = '', method) {
        const all = await askPreview<PlatformRequest[]>('get', 'requests');
        return all.filter((request) => request.path.endsWith(path) && request.method === (method ?? request.method));
      },
      hostCalls: (method, phone = page) =>
        phone.evaluate((name) => window.host.calls.filter((call) => call.method === name), method),
    });
    expect(errors, 'uncaught errors on the page').toEqual([]);
  },
});

/**
 * On a phone, content that has just appeared ignores taps for as long as a double tap takes. Here it does so for 50 ms only, as
 * journeys would have to wait for it again and again. After a `doubleTap` the page behaves as on a phone.
 */
const shortenArrivalCover = (page: Page) =>
  addStyle(
    page,
    `:root:not([data-double-tapped]) [data-testid="arriving"] { animation: uncover 0s 50ms forwards }
    @keyframes uncover { to { visibility: hidden } }`,
  );

/**
 * Workaround: Playwright waits until nothing covers what it clicks, but not in a web page within an element that has a transform,
 * even one that moves nothing. The app's pages are such elements: a click on a web page that had just appeared was lost. Remove
 * this when Playwright's `_checkFrameIsHitTarget` no longer makes that exception.
 */
const removeIdleTransforms = (page: Page) =>
  addStyle(page, '[style*="translateX(0px) translateX(0px)"] { transform: none !important }');

const addStyle = (page: Page, css: string) =>
  page.addInitScript((text) => {
    const style = document.createElement('style');
    style.textContent = text;
    addEventListener('DOMContentLoaded', () => document.head.append(style));
  }, css);

/** Lists in `window.toasts` the toasts since the last tap, for `sees`, but none that was gone at once: nobody could read it. */
const recordToasts = (page: Page) =>
  page.addInitScript(() => {
    const toasts: { text: string | null; element: Element; start: number }[] = [];
    const known = new WeakSet<Element>();
    const update = () => {
      const now = performance.now();
      for (const element of document.querySelectorAll('[role=alert][aria-live]')) {
        if (!known.has(element)) toasts.push({ text: element.textContent, element, start: now });
        known.add(element);
      }
      const unread = toasts.filter(({ element, start }) => !element.isConnected && now - start < 300);
      for (const toast of unread) toasts.splice(toasts.indexOf(toast), 1);
    };
    new MutationObserver(update).observe(document, { childList: true, subtree: true });
    addEventListener('pointerdown', () => toasts.splice(0), true);
    Object.assign(window, { toasts });
  });

export { expect };

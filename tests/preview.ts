import { test as base, expect, type Page } from '@playwright/test';
import type { Call } from '../preview/host/calls.ts';
import type { Fault } from '../preview/platform/core/faults.ts';
import type { Asked } from '../preview/platform/core/request.ts';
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
type Phone = { get<Answer>(path: string): Promise<Answer>; post: Send; put: Send; patch: Send; delete: Send };

/** A school of the test's own, and the phones in it. */
export type World = {
  name: string;
  /**
   * Opens the preview in this world. A second account needs a second page. Call `bringToFront` on the page to go on with: a
   * browser renders the others only once a second.
   */
  open(opening?: Opening, page?: Page): Promise<Page>;
  faults(...faults: Fault[]): Promise<void>;
  /** Sends requests as one of the accounts, to prepare the school. Faults don't affect them, and `asked` doesn't list them. */
  as(account: string): Phone;
  /** The id of a class, a child, a parent or a colleague of the school. */
  id(name: string): Promise<number>;
  /** Sets the time of the platform and all phones, such as "2026-11-30 18:00"; it runs on from there. */
  time(time: string): Promise<void>;
  /** The requests that the platform got, oldest first, filtered by the end of the path and by a method such as "POST". */
  asked(path?: string, method?: string): Promise<Asked[]>;
  /** The calls of a host method by this page. */
  hostCalls(method: string, page?: Page): Promise<Call[]>;
  /** Uncaught errors on the pages. A journey that expects one removes it. */
  errors: Error[];
};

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
    const watch = async (each: Page) => {
      each.on('pageerror', (error) => errors.push(error));
      await liftCovers(each);
    };
    await watch(page);

    const tell = async <Answer>(method: string, path: string, data?: unknown): Promise<Answer> => {
      const answer = await request.fetch(`${address}/${path}`, { method, data });
      expect(answer.ok(), `${method} ${path}: ${await answer.text()}`).toBe(true);
      return answer.json();
    };

    await use({
      name,
      errors,
      async open(opening = {}, on = page) {
        if (on !== page && !phones.has(on)) await watch(on);
        phones.add(on);
        const { open, ...rest } = opening;
        const query = new URLSearchParams({ world: name, ...(rest as Record<string, string>) });
        await on.goto(`/?${query}${open === undefined ? '' : `&open=${encodeURIComponent(open)}`}`);
        return on;
      },
      as(account) {
        const send =
          (method: string) =>
          <Answer>(path: string, body?: object) =>
            tell<Answer>(method, account + path, body);
        return { get: send('get'), post: send('post'), put: send('put'), patch: send('patch'), delete: send('delete') };
      },
      id: (name) => tell('get', `id?name=${encodeURIComponent(name)}`),
      async time(time) {
        await tell('post', 'time', { time });
        for (const phone of phones) if (!phone.isClosed()) await host(phone, 'time');
      },
      faults: (...faults) => tell('post', 'faults', faults),
      async asked(path = '', method) {
        const all = await tell<Asked[]>('get', 'requests');
        return all.filter((each) => each.path.endsWith(path) && each.method === (method ?? each.method));
      },
      hostCalls: (method, on = page) =>
        on.evaluate((name) => window.host.calls.filter((call) => call.method === name), method),
    });
    expect(errors, 'uncaught errors on the page').toEqual([]);
  },
});

/**
 * Content that has just appeared blocks taps for as long as a double tap takes. Journeys needn't wait for that, except on pages
 * where `tapBoth` was used.
 */
const liftCovers = (page: Page) =>
  page.addInitScript(() => {
    const style = document.createElement('style');
    style.textContent = `
      :root:not([data-tapped-twice]) [data-testid="arriving"] { animation: lift 0s 50ms forwards }
      @keyframes lift { to { visibility: hidden } }`;
    addEventListener('DOMContentLoaded', () => document.head.append(style));
  });

export { expect };

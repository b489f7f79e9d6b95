import { test as base, expect, type Page } from '@playwright/test';
import type { Call } from '../preview/host/calls.ts';
import type { Fault } from '../preview/platform/core/faults.ts';
import type { Asked } from '../preview/platform/core/request.ts';

type Opening = {
  as?: string;
  app?: 'parent' | 'teacher';
  brand?: 1 | 2;
  os?: 'ios';
  scene?: string;
  /** A deep link without "rn://". */
  open?: string;
};

/** A school of the test's own, and the phones in it. */
export type World = {
  name: string;
  /** Opens the preview in this world; a second account takes a second page. */
  open(opening?: Opening, page?: Page): Promise<Page>;
  faults(...faults: Fault[]): Promise<void>;
  /** What the platform was asked, oldest first; `path` picks by the end of the path. */
  asked(path?: string): Promise<Asked[]>;
  /** What the host was asked on this page. */
  hostCalls(method: string, page?: Page): Promise<Call[]>;
};

export const test = base.extend<{ world: World }>({
  world: async ({ page, request }, use, info) => {
    const name = `${info.testId}-${info.retry}`;
    const address = `/preview/worlds/${name}`;
    const errors: Error[] = [];
    const listen = (each: Page) => each.on('pageerror', (error) => errors.push(error));
    listen(page);

    await use({
      name,
      async open(opening = {}, on = page) {
        if (on !== page) listen(on);
        const { open, ...rest } = opening;
        const query = new URLSearchParams({ world: name, ...(rest as Record<string, string>) });
        await on.goto(`/?${query}${open === undefined ? '' : `&open=${encodeURIComponent(open)}`}`);
        return on;
      },
      async faults(...faults) {
        const answer = await request.post(`${address}/faults`, { data: faults });
        expect(answer.ok()).toBe(true);
      },
      async asked(path = '') {
        const all: Asked[] = await (await request.get(`${address}/requests`)).json();
        return all.filter((each) => each.path.endsWith(path));
      },
      hostCalls: (method, on = page) =>
        on.evaluate(
          (name) =>
            (window as unknown as { host: { calls: Call[] } }).host.calls.filter((call) => call.method === name),
          method,
        ),
    });
    expect(errors, 'uncaught errors on the page').toEqual([]);
  },
});

export { expect };

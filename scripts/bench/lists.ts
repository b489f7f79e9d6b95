import type { Browser, Page } from '@playwright/test';

/** After this time, in ms, the client for crash reports has loaded. It always loads a while after the start. */
const CRASH_REPORTS_LOADED = 4000;

type Event = { name: string; pid: number; tid: number; tdur?: number; args: { name?: string } };

/**
 * The longest task of the page's main thread, in ms, for each thing that a teacher does in a class of 2,000 children. Counts
 * only the thread's CPU time, so that a busy machine changes little.
 */
export async function longestTasks(browser: Browser, address: string, slowdown: number) {
  const longest: Record<string, number> = {};
  for (const [open, actions] of Object.entries(lists)) {
    const page = await browser.newPage({ viewport: { width: 375, height: 667 }, locale: 'zh-CN' });
    await page.goto(`${address}?as=teacher&scene=large&world=lists&open=${encodeURIComponent(open)}`);
    await page.getByRole('checkbox').nth(5).waitFor();
    await page.waitForTimeout(CRASH_REPORTS_LOADED);
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

    for (const [name, act] of Object.entries(actions)) {
      await browser.startTracing(page, { categories: ['toplevel', 'disabled-by-default-devtools.timeline'] });
      await act(page);
      await page.waitForTimeout(500); // for what follows, such as rendering rows further down
      longest[name] = longestIn(await browser.stopTracing());
    }
    await page.close();
  }
  return longest;
}

/** The measured actions on each page, by its link. */
const lists: Record<string, Record<string, (page: Page) => Promise<void>>> = {
  'CommonStack?initialRoute=SelectStudentScreen': {
    async scrolling(page) {
      await page.mouse.move(150, 400);
      for (let turn = 0; turn < 60; turn++) {
        await page.mouse.wheel(0, 300);
        await page.waitForTimeout(16);
      }
    },
    async 'jumping to a letter'(page) {
      for (const letter of ['Z', 'C', 'S']) {
        await page.getByLabel('字母索引').getByText(letter, { exact: true }).click({ force: true });
        await page.waitForTimeout(800);
      }
    },
    async 'ticking a row'(page) {
      for (const y of [350, 400, 450]) {
        await page.mouse.click(150, y);
        await page.waitForTimeout(200);
      }
    },
  },
  'TavrelStack?initialRoute=ProxyOpenScreen': {
    async 'ticking one of 5,000 parents'(page) {
      await page.mouse.click(150, 240);
    },
    async 'ticking them all'(page) {
      await page.mouse.click(45, 634);
    },
  },
};

function longestIn(trace: Buffer) {
  const { traceEvents } = JSON.parse(trace.toString()) as { traceEvents: Event[] };
  const thread = ({ pid, tid }: Event) => `${pid} ${tid}`;
  const pages = new Set(
    traceEvents.filter(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain').map(thread),
  );
  const tasks = traceEvents.filter((event) => event.name === 'RunTask' && pages.has(thread(event)));
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur / 1000));
}

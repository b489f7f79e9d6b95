import type { Browser } from '@playwright/test';
import { watchModules } from '../../tests/evaluatedModules.ts';

export type Opening = {
  /** From the address being entered to the frame that shows the text, in ms. */
  firstContent: number;
  scriptTime: number;
};

const phone = { viewport: { width: 375, height: 667 }, locale: 'zh-CN' };

/** Opens an address in a fresh phone-sized page and measures until a text shows. */
export async function openingOf(browser: Browser, url: string, text: string, slowdown: number): Promise<Opening> {
  const page = await browser.newPage(phone);
  const devtools = await page.context().newCDPSession(page);
  // The page's own CPU time, which a busy machine changes little.
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.addInitScript((expectedText) => {
    const shown = new Promise((done) => {
      const observer = new MutationObserver((changes) => {
        const isShown = changes.some(({ addedNodes }) =>
          Array.from(addedNodes).some((node) => node.textContent?.includes(expectedText)),
        );
        if (!isShown) return;
        observer.disconnect();
        requestAnimationFrame(() => done(performance.now()));
      });
      observer.observe(document, { childList: true, subtree: true });
    });
    Object.assign(window, { shown });
  }, text);

  await page.goto(url, { waitUntil: 'commit' });
  const firstContent = await page.evaluate(() => (window as unknown as { shown: Promise<number> }).shown);
  const { metrics } = await devtools.send('Performance.getMetrics');
  await page.close();
  const scriptTime = (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0) * 1000;
  return { firstContent, scriptTime };
}

/** The bytes of JavaScript sent and modules evaluated until a text shows. Counting is slow, so times are measured elsewhere. */
export async function weightOf(browser: Browser, url: string, text: string) {
  const page = await browser.newPage(phone);
  let sent = 0;
  page.on('response', async (response) => {
    if (response.request().resourceType() === 'script') sent += (await response.body()).length;
  });
  await watchModules(page);
  await page.goto(url);
  await page.getByText(text).waitFor();
  const modules = await page.evaluate(() => (window as unknown as { evaluated: unknown[] }).evaluated.length);
  await page.close();
  return { sent, modules };
}

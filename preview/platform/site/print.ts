import type { Page } from '@playwright/test';

type Size = Parameters<Page['pdf']>[0];

/** Prints a page of the site to a PDF file; undefined if there is no such page. */
export const print = (address: string, size: Size): Promise<Buffer | undefined> =>
  onPage(async (page) => {
    const answer = await page.goto(address);
    return answer?.ok() ? page.pdf({ ...size, printBackground: true }) : undefined;
  });

/** Prints HTML to a PDF file on A4, without background colours, as phones do. */
export const printHtml = (html: string) =>
  onPage(async (page) => {
    await page.setContent(html);
    return page.pdf({ format: 'A4' });
  });

async function onPage<Answer>(work: (page: Page) => Promise<Answer>): Promise<Answer> {
  // Imported here because only printing needs a browser: `npm start` works without one.
  const { chromium } = await import('@playwright/test');
  const { chromium: executablePath } = await import('../../../scripts/chromium.ts');
  const browser = await chromium.launch({ executablePath });
  try {
    return await work(await browser.newPage());
  } finally {
    await browser.close();
  }
}

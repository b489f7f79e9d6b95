import type { Page } from '@playwright/test';

type Size = Parameters<Page['pdf']>[0];

/** A page of the site as a PDF file; nothing where there is no such page. */
export const print = (address: string, size: Size): Promise<Buffer | undefined> =>
  onPage(async (page) => {
    const answer = await page.goto(address);
    return answer?.ok() ? page.pdf({ ...size, printBackground: true }) : undefined;
  });

/** HTML as a PDF file on A4, without colours behind it, as phones print it. */
export const printHtml = (html: string) =>
  onPage(async (page) => {
    await page.setContent(html);
    return page.pdf({ format: 'A4' });
  });

async function onPage<Answer>(work: (page: Page) => Promise<Answer>): Promise<Answer> {
  // Only this needs a browser: `npm start` does without.
  const { chromium } = await import('@playwright/test');
  const { chromium: executablePath } = await import('../../../scripts/chromium.ts');
  const browser = await chromium.launch({ executablePath });
  try {
    return await work(await browser.newPage());
  } finally {
    await browser.close();
  }
}

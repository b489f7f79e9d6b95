import type { Page } from '@playwright/test';

/** A page of the site as a PDF file; nothing where there is no such page. */
export async function print(address: string, size: Parameters<Page['pdf']>[0]): Promise<Buffer | undefined> {
  // Only this needs a browser: `npm start` does without.
  const { chromium } = await import('@playwright/test');
  const { chromium: executablePath } = await import('../../../scripts/chromium.ts');
  const browser = await chromium.launch({ executablePath });
  try {
    const page = await browser.newPage();
    const answer = await page.goto(address);
    return answer?.ok() ? await page.pdf({ ...size, printBackground: true }) : undefined;
  } finally {
    await browser.close();
  }
}

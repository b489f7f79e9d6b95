import type { Page } from '@playwright/test';

/** Where a parent writes to the teachers. */
export const noteField = (page: Page) => page.getByPlaceholder('请输入需要嘱托的内容～');

/** What was written, in the list. */
export const note = (page: Page, text: string) => page.getByRole('button').filter({ hasText: text });

import type { Page } from '@playwright/test';

/** The field in which a parent writes a note to the teachers. */
export const noteField = (page: Page) => page.getByPlaceholder('请输入需要嘱托的内容～');

/** A note in the list, by a part of its text. */
export const note = (page: Page, text: string) => page.getByRole('button').filter({ hasText: text });

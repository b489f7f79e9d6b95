import type { Page } from '@playwright/test';
import { expect } from './preview';
import { front } from './userActions';

/** A card, or a banner, of the page in front. */
export const card = (page: Page, title: string | RegExp) => front(page).getByRole('link', { name: title }).last();

/** Opens an article from the feed, whose cards take no tap while banners and ads still move them. */
export const openArticle = (page: Page, title: string | RegExp) => {
  const article = front(page).getByText('详情', { exact: true }).last();
  return expect(async () => {
    if (!(await article.isVisible())) await card(page, title).click({ timeout: 1000 });
    await expect(article).toBeVisible({ timeout: 1000 });
  }).toPass();
};

import type { Locator, Page } from '@playwright/test';
import { expect } from './preview';
import { pressBackKey } from './userActions';

/** Closes the coupons that come up once a day. */
export async function leaveCoupons(page: Page) {
  await expect(page.getByRole('dialog', { name: /领取立减金|恭喜获得/ })).toBeVisible();
  await pressBackKey(page);
}

/** The page with the packages has closed, as it does once one of them is paid. */
export const hasClosed = (page: Page) => expect(page.getByText('选择套餐')).toHaveCount(0);

/** The whole phone, or one of several pages that sell memberships. */
type Place = Page | Locator;

export const payButton = (page: Place) => page.getByRole('button', { name: /立即(开通|续费)/ });

export const agree = (page: Place) => page.getByRole('checkbox', { name: '我已经阅读并同意' }).click();

/** Presses the pay button of a membership, and confirms the dialog that follows. */
export async function startPaying(page: Place) {
  await payButton(page).click();
  await page.getByRole('button', { name: '确认开通' }).last().click();
}

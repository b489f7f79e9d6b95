import type { Page } from '@playwright/test';
import type { WalletBalance } from '../src/services/requests/wallet';
import { expect, type World } from './preview';
import { press, pressBackKey, sees, waitForNoToast } from './userActions';

/** The balance of a school's wallet, in fen. */
export const balanceOf = (world: World) => world.as('principal').get<WalletBalance>('/v1/base/account/balance');

export const yuan = (fen: number) => (fen / 100).toFixed(2);

/** Fills in the form of a bank card. `card` has the texts by placeholder, without the code that is sent. */
export async function fillCard(page: Page, card: Record<string, string>) {
  for (const [placeholder, text] of Object.entries(card)) await page.getByPlaceholder(placeholder).last().fill(text);
  await press(page, '获取验证码');
  await sees(page, '验证码已发送');
  await waitForNoToast(page);
  await page.getByPlaceholder('请输入验证码').fill('1234');
  await page.getByRole('checkbox', { name: '我已经阅读' }).click();
}

/** Opens the withdrawal form from the wallet's home, and closes the notice in front of it. */
export async function startWithdrawal(page: Page) {
  await press(page, '去提现');
  const notice = page.getByRole('heading', { name: '税费说明' });
  await expect(notice).toBeVisible();
  await pressBackKey(page);
  await expect(notice).toBeHidden();
}

export const amountField = (page: Page) => page.getByRole('textbox', { name: '提现金额' });

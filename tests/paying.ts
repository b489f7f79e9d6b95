import type { Page } from '@playwright/test';
import { photo, pick } from './files';
import { expect } from './preview';
import { button, press } from './userActions';

/** The host's dialog in which orders are paid. */
export const cashier = (page: Page) => page.getByRole('dialog', { name: '支付' });

/** The buttons of the cashier. */
type End = '取消' | '支付后出错' | '支付后无应答' | '支付后到账较慢' | '确认支付';

/** Presses a button of the cashier. Returns the number of the order. */
export async function finishPayment(page: Page, end: End) {
  const text = (await cashier(page).getByText(/订单/).textContent()) ?? '';
  await cashier(page).getByRole('button', { name: end }).click();
  await expect(cashier(page)).toHaveCount(0);
  return text.replace(/.*订单 /, '');
}

/** Adds the picture that proves an offline transfer. */
export async function proveTransfer(page: Page) {
  await pick(page, () => press(page, '添加图片'), photo(300, 400));
  await expect(button(page, '查看图片1')).toBeVisible();
}

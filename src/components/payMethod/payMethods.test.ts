import { expect, test, vi } from 'vitest';
import { payMethodsFor } from './payMethods';

vi.mock('#/assets/images/common', () => ({ commonImages: {} }));

test.each([
  [undefined, true, [1, 2, 4, 3]],
  [undefined, false, [1, 2, 3]],
  [[1, 2, 3], true, [1, 2, 3]],
  [[4], false, []],
])('the payment methods that are shown of %j, with the wallet allowed: %s', (offered, hasWallet, shown) => {
  expect(payMethodsFor({ offered }, hasWallet).map(({ payMethod }) => payMethod)).toEqual(shown);
});

test('when a school orders for itself, the payment methods have the same names as on its orders', () => {
  const titles = payMethodsFor({ isSchoolOrder: true }, true).map(({ title }) => title);
  expect(titles).toEqual(['微信支付', '支付宝支付', '钱包支付', '线下支付']);
});

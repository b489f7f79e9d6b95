import { expect, test, vi } from 'vitest';
import { payMethodsFor } from './payMethods';

vi.mock('#/assets/images/common', () => ({ commonImages: {} }));

test.each([
  [undefined, true, [1, 2, 4, 3]],
  [undefined, false, [1, 2, 3]],
  [[1, 2, 3], true, [1, 2, 3]],
  [[4], false, []],
])('of %j, where spending from the wallet is allowed: %s', (offered, hasWallet, shown) => {
  expect(payMethodsFor({ offered }, hasWallet).map(({ payMethod }) => payMethod)).toEqual(shown);
});

test('where a school orders for itself, the methods have the names that its orders show', () => {
  const titles = payMethodsFor({ isSchoolOrder: true }, true).map(({ title }) => title);
  expect(titles).toEqual(['微信支付', '支付宝支付', '钱包支付', '线下支付']);
});

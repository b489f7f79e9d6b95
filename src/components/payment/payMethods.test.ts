import { expect, test, vi } from 'vitest';
import { payMethodsOn } from './payMethods';

vi.mock('#/assets/images/common', () => ({ commonImages: {} }));

test.each([
  ['ProxyOpenPayScreen', true, [1, 2, 4, 3]],
  ['ProxyOpenPayScreen', false, [1, 2, 3]],
  ['TopUpScreen', true, [1, 2, 3]],
  ['ParentIndexScreen', false, [1, 2]],
])('on %s, where spending from the wallet is allowed: %s', (screen, hasWallet, offered) => {
  expect(payMethodsOn(screen, hasWallet).map(({ payMethod }) => payMethod)).toEqual(offered);
});

test('where a school orders for itself, the methods have the names that its orders show', () => {
  const titles = payMethodsOn('OrderSubmitScreen', true).map(({ title }) => title);
  expect(titles).toEqual(['微信支付', '支付宝支付', '钱包支付', '线下支付']);
});

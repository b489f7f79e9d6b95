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

import { expect, it } from 'vitest';
import { totalOf } from './totalOf';

it.each([
  [
    'their quantities',
    [
      { price: '12.5', quantity: 2 },
      { price: 3, quantity: 1 },
    ],
    '28.00',
  ],
  [
    'the discount price, if there is one',
    [
      { price: '99.90', discount_price: '0.10', quantity: 3 },
      { price: '0.20', discount_price: '0.00', quantity: 1 },
      { price: '1.00', discount_price: null, quantity: 1 },
    ],
    '1.50',
  ],
  ['nothing', [], '0'],
])('the total price counts %s', (_, products, total) => {
  expect(totalOf(products)).toBe(total);
});

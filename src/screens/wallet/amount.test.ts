import { expect, test } from 'vitest';
import { isAmount, typedAmount } from './amount';

test.each([
  ['05', '5'],
  ['0.5', '0.5'],
  ['0', '0'],
  ['12.', '12.'],
  ['1.239', '1.23'],
  ['1.2.3', '1.2'],
  ['¥1,234.5元', '1234.5'],
  ['12。5', '12.5'],
  ['12,5', '12.5'],
  ['12，5', '12.5'],
  ['1，234', '1234'],
  ['１2．５', '12.5'],
  ['1234567891', '123456789'],
  ['', ''],
])('typing %s into an amount field gives %s', (text, typed) => {
  expect(typedAmount(text, 9)).toBe(typed);
});

test.each([
  ['12.', true],
  ['0.07', true],
  ['0.00', false],
  ['.5', false],
  ['.', false],
  ['', false],
])('%s is a valid amount: %s', (text, is) => {
  expect(isAmount(text)).toBe(is);
});

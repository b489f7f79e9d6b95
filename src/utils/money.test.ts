import { expect, test } from 'vitest';
import * as money from './money';
import { moneyToChinese } from './moneyToChinese';

test('sums are exact and have two decimals', () => {
  expect(money.convertPriceFromCentToYuan(1005)).toBe('10.05');
  expect(money.convertPriceFromCentToYuan('1999')).toBe('19.99');
  expect(money.convertPriceFromCentToFen('0.1')).toBe(10);
  expect(money.convertPriceFromCentToFen(19.99)).toBe(1999);
  expect(money.addYPrices(0.1, 0.2)).toBe('0.30');
  expect(money.subtractPrices(1000, '1')).toBe('9.99');
  expect(money.subtractPrices(0, 250)).toBe('-2.50');
  expect(money.calculatePrice(1999, 3)).toBe('59.97');
  expect(money.calculateYPrices('19.99', 3)).toBe('59.97');
  expect(money.dividePrices(10000, 3)).toBe('33.33');
});

test.each([0, '0', '', null, undefined, '.', '1.2.3', Number.NaN])('%j counts as 0', (nothing) => {
  expect(money.convertPriceFromCentToYuan(nothing)).toBe(0);
  expect(money.convertPriceFromCentToFen(nothing)).toBe(0);
  expect(money.addYPrices(nothing, 2)).toBe('2.00');
  expect(money.dividePrices(100, nothing)).toBe('0.00');
});

test.each([
  ['12.34', '壹拾贰元叁角肆分'],
  ['100.00', '壹佰元整'],
  ['1001.00', '壹仟零壹元整'],
  ['123456789.12', '壹亿贰仟叁佰肆拾伍万陆仟柒佰捌拾玖元壹角贰分'],
  ['1,234.5', '壹仟贰佰叁拾肆元伍角整'],
  ['￥ 1,000', '壹仟元整'],
  ['10.00', '壹拾元整'],
  ['12.30', '壹拾贰元叁角整'],
  ['1.239', '壹元贰角叁分'],
  ['1000000.00', '壹佰万元整'],
  ['100000001', '壹亿零壹元整'],
  ['9000000000', '玖拾亿元整'],
  [1e-7, '零元整'],
  [0, '零元整'],
  [0.05, '零元伍分'],
  [-5, '负伍元整'],
  ['-1,234.5', '负壹仟贰佰叁拾肆元伍角整'],
  ['12345678901', ''],
  ['abc', undefined],
  [undefined, undefined],
])('%j in Chinese words is %s', (amount, text) => {
  expect(moneyToChinese(amount)).toBe(text);
});

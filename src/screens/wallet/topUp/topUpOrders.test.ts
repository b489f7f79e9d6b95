import { expect, test } from 'vitest';
import { proofPictures, topUpStatus } from './topUpOrders';

test.each([
  [0, true, '待支付', '#999999'],
  [0, false, '待审核', '#FF7B7B'],
  [3, true, '已发货', '#999999'],
  [6, false, '已取消', '#E2B42A'],
  [9, true, '', '#E2B42A'],
])('the status of a top-up order in state %i, paid online: %s', (orderStatus, isOnline, text, color) => {
  expect(topUpStatus({ orderStatus }, isOnline)).toEqual({ text, color });
});

test.each([
  ['[{"url":"a","name":"image.jpg"},{"name":"b"},null]', ['a']],
  ['', []],
  ['{}', []],
  ['[{"url', []],
])('the stored proof of payment %s has the pictures %o', (text, pictures) => {
  expect(proofPictures(text)).toEqual(pictures);
});

import { expect, test } from 'vitest';
import { openStateText } from './openState';

const end = new Date('2026-12-01T18:00:00').getTime() / 1000;

test.each([
  [undefined, end, '未开通'],
  [0, end, '未开通'],
  [end, end, '已过期'],
  [end, end - 1, '到期日期：2026-12-01'],
])('a service until %s, seen at %s, is %s', (expireTime, now, text) => {
  expect(openStateText(expireTime, now * 1000)).toBe(text);
});

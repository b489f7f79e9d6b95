import { expect, test } from 'vitest';
import { parseUrl } from './links';

test.each([
  ['NoticeStack', 'NoticeStack', {}],
  ['NoticeStack?', 'NoticeStack', {}],
  ['HTTPS://NoticeStack?id=1', 'NoticeStack', { id: '1' }],
  ['rn://NoticeStack', 'rn://NoticeStack', {}],
  ['A?id=1&id=2', 'A', { id: '2' }],
  ['A?a=1=2&b&&c=', 'A', { a: '1', b: undefined, '': undefined, c: '' }],
  ['A?a=1?b=2', 'A', { a: '1' }],
  ['A?name=%E5%B0%8F+%20', 'A', { name: '%E5%B0%8F+%20' }],
])('%s', (link, initialRoute, params) => {
  expect(parseUrl(link)).toStrictEqual({ initialRoute, params });
});

test.each(['', null, undefined, 5 as unknown as string])('%j names nothing', (link) => {
  expect(parseUrl(link)).toEqual({});
});

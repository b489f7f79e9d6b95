import { expect, test } from 'vitest';
import { isTrue, notByLink, parseUrl, parseValues, readLink, stackLink } from './links';

test.each([
  ['NoticeStack', 'NoticeStack', {}],
  ['NoticeStack?', 'NoticeStack', {}],
  ['HTTPS://NoticeStack?id=1', 'NoticeStack', { id: '1' }],
  ['rn://NoticeStack', 'rn://NoticeStack', {}],
  ['A?id=1&id=2', 'A', { id: '2' }],
  ['A?a=1=2&b&&c=', 'A', { a: '1', b: undefined, '': undefined, c: '' }],
  ['A?a=1?b=2', 'A', { a: '1' }],
  ['A?name=%E5%B0%8F+%20', 'A', { name: '%E5%B0%8F+%20' }],
])('parses the link %s', (link, initialRoute, params) => {
  expect(parseUrl(link)).toStrictEqual({ initialRoute, params });
});

test.each(['', null, undefined, 5 as unknown as string])('the link %j names no screen', (link) => {
  expect(parseUrl(link)).toEqual({});
});

test('the values of a link are decoded, and stay unchanged if they can’t be', () => {
  expect(readLink('A?name=%E5%B0%8F%26&off=100%&id=007&b&title=null&type=undefined').params).toEqual({
    name: '小&',
    off: '100%',
    id: '007',
    b: undefined,
  });
  expect(readLink(undefined)).toEqual({ params: {} });
});

test('only values with a parser are converted, and those that aren’t a valid number are dropped', () => {
  const parse = { type: Number, page: Number, status: Number, isNew: isTrue, isOld: isTrue, update: notByLink };
  const texts = { id: '007', type: '2', page: 'two', status: '', isNew: 'true', isOld: 'false', update: 'alert' };
  expect(parseValues(texts, parse)).toEqual({ id: '007', type: 2, isNew: true, isOld: false });
  expect(parseValues({ type: 3, isNew: false }, parse)).toEqual({ type: 3, isNew: false });
});

test('special characters in the values of a link reach the screen unchanged', () => {
  const params = {
    title: '请假 & 报到?=100%',
    url: 'https://a.example/b?c=d&e=f#g',
    id: 7,
    note: undefined,
    empty: '',
  };
  const link = stackLink('CommonStack', 'VideoPlayerScreen', params).replace('rn://', '');
  const { note, ...given } = params;
  expect(readLink(link)).toEqual({
    initialRoute: 'CommonStack',
    params: { initialRoute: 'VideoPlayerScreen', ...given, id: '7' },
  });
});

import { expect, test, vi } from 'vitest';
import { debounce } from './debounce';
import { isEmpty } from './isEmpty';
import { formatNumber, percentage } from './numbers';
import { PinyinUtil } from './pinyin';
import { generateString, isRichText, isUrl } from './text';

test('isEmpty', () => {
  const empty = [null, undefined, 0, Number.NaN, '', [], {}, Object.create(null), new Error(), new Map(), new Set()];
  expect(empty.filter((value) => !isEmpty(value))).toEqual([]);
  expect(isEmpty(new File([], 'a'))).toBe(true);
  const full = [false, true, 1, ' ', [0], { a: undefined }, new Error('a'), new Set([0]), new File(['a'], 'a')];
  expect([...full, new Date(), () => {}].filter(isEmpty)).toEqual([]);
});

test.each([
  ['<p>一行</p>', true],
  ['前<h2 style="color:red">标题</h2>后', true],
  ['<p>两\n行</p>', false],
  ['<p>一行</P>', false],
  ['<pre>一行</p>', false],
  ['<br/>3 < 5 > 2', false],
  [undefined, false],
])('isRichText(%j)', (text, expected) => {
  expect(isRichText(text)).toBe(expected);
});

test('isUrl', () => {
  expect(['http://a', 'https://1.cn/x', 'https://_'].every(isUrl)).toBe(true);
  expect(['HTTP://a', 'ftp://a', ' http://a', 'https://', 'javascript:"http://a"', ''].some(isUrl)).toBe(false);
});

test('large numbers are shortened, and a percentage of nothing is 0', () => {
  expect([12345, 10001, 10000, '99999', 7, 0, null].map(formatNumber)).toEqual([
    '1.2万',
    '1.0万',
    10000,
    '10.0万',
    7,
    '',
    '',
  ]);
  expect(percentage(1, 3)).toBeCloseTo(33.333333, 5);
  expect([percentage(3, 0), percentage(undefined, 3), percentage(0, 0)]).toEqual([0, 0, 0]);
});

test('generateString', () => {
  expect(generateString(2000)).toMatch(/^[A-Za-z0-9]{2000}$/);
  expect(new Set(generateString(2000)).size).toBeGreaterThan(55);
  expect([generateString(0), generateString().length]).toEqual(['', 16]);
});

test('the first pinyin letters of texts and names', () => {
  expect(PinyinUtil.getFirstLetter('一丁七万丈三上下不与')).toBe('YDQWZSSXBY');
  expect(PinyinUtil.getFirstLetter('上下a')).toBe('SXa');
  expect(PinyinUtil.getFirstLetter('   ')).toBe('');
  expect(['张三', '欧阳', 'Amy', '龥', '😀', '', undefined].map(PinyinUtil.getFirstLetterStr)).toEqual([
    'Z',
    'O',
    'A',
    'Y',
    '😀',
    '',
    '',
  ]);
});

test('debounce runs the last call once', () => {
  vi.useFakeTimers();
  const run = vi.fn();
  const later = debounce(run, 100);
  later('a');
  vi.advanceTimersByTime(99);
  later('b');
  vi.advanceTimersByTime(99);
  expect(run).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(run.mock.calls).toEqual([['b']]);
  vi.useRealTimers();
});

import { afterEach, expect, test, vi } from 'vitest';
import { createCodeFilter } from './codeFilter';

afterEach(() => vi.useRealTimers());

test.each([
  ['a code that stays in the picture', 'AAAAAAAA', 'A'],
  ['another code beside it', 'ABABABABAB', 'A'],
  ['the next code at once', 'AABB', 'A'],
  ['the next code after a pause', 'AAABBBBB', 'AB'],
  ['the same code after a pause', 'AA....AA', 'AA'],
  ['a short time without the code', 'AA.A..AA', 'A'],
  ['the code of the previous page, until it has left the picture', 'AAAA....A', 'A', 'A'],
  ['another code after that of the previous page', 'AABBBBB', 'B', 'A'],
  ['another code, without that of the previous page', 'BB', 'B', 'A'],
])('%s: the camera sees %s and reports %s', (_, seen, expected, previousCode?: string) => {
  vi.useFakeTimers();
  const reported: string[] = [];
  const onRead = createCodeFilter((code) => reported.push(code), previousCode);
  for (const code of seen) {
    if (code !== '.') onRead(code);
    vi.advanceTimersByTime(300);
  }
  expect(reported.join('')).toBe(expected);
});

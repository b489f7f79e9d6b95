import { afterEach, expect, test, vi } from 'vitest';
import { firstSight } from './firstSight';

afterEach(() => vi.useRealTimers());

test.each([
  ['one that stays', 'AAAAAAAA', 'A'],
  ['another one beside it', 'ABABABABAB', 'A'],
  ['the next one at once', 'AABB', 'A'],
  ['the next one', 'AAABBBBB', 'AB'],
  ['the same after a while', 'AA....AA', 'AA'],
  ['a picture in which it is not found', 'AA.A..AA', 'A'],
])('%s: of %s is heard %s', (_, seen, expected) => {
  vi.useFakeTimers();
  const heard: string[] = [];
  const see = firstSight((code) => heard.push(code));
  for (const code of seen) {
    if (code !== '.') see(code);
    vi.advanceTimersByTime(300);
  }
  expect(heard.join('')).toBe(expected);
});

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
  ['what the page before has read, until it has left', 'AAAA....A', 'A', 'A'],
  ['the next one after that', 'AABBBBB', 'B', 'A'],
  ['the next one where that has left', 'BB', 'B', 'A'],
])('%s: the camera sees %s and reports %s', (_, seen, expected, last?: string) => {
  vi.useFakeTimers();
  const heard: string[] = [];
  const see = firstSight((code) => heard.push(code), last);
  for (const code of seen) {
    if (code !== '.') see(code);
    vi.advanceTimersByTime(300);
  }
  expect(heard.join('')).toBe(expected);
});

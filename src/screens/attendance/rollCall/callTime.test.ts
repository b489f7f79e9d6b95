import { expect, test } from 'vitest';
import { isInWindow, type Window } from './callTime';

const morning: Window = ['07:30:00', '09:00:00'];

test.each([
  { time: '07:29:00', window: morning, isIn: false },
  { time: '07:30:00', window: morning, isIn: true },
  { time: '08:59:00', window: morning, isIn: true },
  { time: '09:00:00', window: morning, isIn: false },
  { time: '23:30:00', window: ['22:00:00', '02:00:00'] as const, isIn: false },
])('a roll call at $time within $window: $isIn', ({ time, window, isIn }) => {
  expect(isInWindow('2026-12-02', time, window)).toBe(isIn);
});

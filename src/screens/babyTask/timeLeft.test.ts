/*
 * Pins down how the time left is rounded and where a task changes its state, with noon passed in
 * as the current time so that the real clock plays no part.
 */
import { expect, it } from 'vitest';
import { deadline, phaseOf, secondsUntil } from './timeLeft';

// Half a unit rounds up: midnight is 12 hours away, 0.5 days, so "1天"; one minute less falls back
// to hours.
it.each([
  ['2026-12-04 17:00:00', '3天后截止'],
  ['2026-12-02 00:00:00', '1天后截止'],
  ['2026-12-01 23:59:00', '12小时后截止'],
  ['2026-12-01 12:30:00', '1小时后截止'],
  ['2026-12-01 12:29:40', '30分钟后截止'],
  ['2026-12-01 12:00:20', '20秒后截止'],
  ['2026-12-01 12:00:00', '已截止'],
  ['2026-11-30 08:00:00', '已截止'],
])('shows at noon on 2026-12-01 how much time is left for a task that ends on %s', (end, text) => {
  expect(deadline(secondsUntil(end, new Date('2026-12-01T12:00:00').getTime()))).toBe(text);
});

// At its exact start a task still waits; at its exact end it has ended.
it.each([
  ['2026-12-03 00:00:00', '2026-12-09 12:00:00', 'waiting', '2 天后开始'],
  ['2026-12-01 12:00:20', '2026-12-09 12:00:00', 'waiting', '1 分钟后开始'],
  ['2026-12-01 12:00:00', '2026-12-09 12:00:00', 'waiting', '1 分钟后开始'],
  ['2026-12-01 11:59:59', '2026-12-01 23:59:00', 'running', '12 小时后截止'],
  ['2026-12-01 08:00:00', '2026-12-01 12:00:01', 'running', '1 分钟后截止'],
  ['2026-12-01 08:00:00', '2026-12-01 12:00:00', 'ended', '已截止'],
])('tells at noon on 2026-12-01 the state of a task from %s to %s', (startDate, endDate, name, text) => {
  expect(phaseOf({ startDate, endDate }, new Date('2026-12-01T12:00:00').getTime())).toEqual({ name, text });
});

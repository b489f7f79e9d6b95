/*
 * Pins down the edges of `phaseOf` at a fixed noon: a start at this very second still waits, an
 * end at this very second is over.
 */
import { expect, it } from 'vitest';
import { phaseOf } from './taskPhase';

// 36 hours read as 2 days, and one second as a minute.
it.each([
  ['2026-12-03 00:00:00', '2026-12-09 12:00:00', 'waiting', '2 天后开始'],
  ['2026-12-01 12:00:20', '2026-12-09 12:00:00', 'waiting', '1 分钟后开始'],
  ['2026-12-01 12:00:00', '2026-12-09 12:00:00', 'waiting', '1 分钟后开始'],
  ['2026-12-01 11:59:59', '2026-12-01 23:59:00', 'running', '12 小时后截止'],
  ['2026-12-01 08:00:00', '2026-12-01 12:00:01', 'running', '1 分钟后截止'],
  ['2026-12-01 08:00:00', '2026-12-01 12:00:00', 'ended', '已截止'],
])('knows at noon how a task from %s to %s stands', (startDate, endDate, name, text) => {
  expect(phaseOf({ startDate, endDate }, new Date('2026-12-01T12:00:00').getTime())).toEqual({ name, text });
});

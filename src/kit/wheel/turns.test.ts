import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createTurns } from './turns';

const scrollTo = vi.fn();
const onTurn = vi.fn();
const reportedRows = () => onTurn.mock.calls.map(([row]) => row);

function wheelAt(row: number) {
  const turns = createTurns({ scrollTo, onTurn });
  turns.update(row, 31);
  scrollTo.mockClear();
  return turns;
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
});
afterEach(() => {
  vi.useRealTimers();
});

it('reports every row that passes, and doesn’t scroll back to an outdated row of its parent', () => {
  const turns = wheelAt(3);
  for (const position of [3.4, 3.6, 4.7]) turns.follow(position);
  turns.update(4, 31);
  turns.follow(5);
  turns.update(5, 31);
  vi.runAllTimers();
  expect(reportedRows()).toEqual([4, 5]);
  expect(scrollTo).not.toHaveBeenCalled();
});

it('scrolls to the row that its parent sets, without reporting it', () => {
  const turns = wheelAt(30);
  turns.update(27, 28);
  expect(scrollTo).toHaveBeenCalledWith(27);
  turns.follow(27);
  vi.runAllTimers();
  expect(reportedRows()).toEqual([]);
});

it('scrolls to a row that its parent sets during a turn only after the turn has ended', () => {
  const turns = wheelAt(3);
  turns.follow(3.6);
  turns.update(9, 31);
  expect(scrollTo).not.toHaveBeenCalled();
  turns.follow(4);
  vi.runAllTimers();
  expect(scrollTo).toHaveBeenCalledWith(9);
});

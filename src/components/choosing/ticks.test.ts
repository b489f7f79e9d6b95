import { expect, test } from 'vitest';
import { createTicks, hasAll, stillTicked, type Ticks, toggled, untickMissing } from './ticks';

test('ticking a class ticks its children, unticking a child unticks the class, and other classes stay as they are', () => {
  const small = [1, 2, 3];
  let ticks: Ticks = toggled(new Set([9]), [2]);
  expect(hasAll(ticks, small)).toBe(false);
  ticks = toggled(ticks, small);
  expect([...ticks]).toEqual([9, 2, 1, 3]);
  expect(hasAll(ticks, small)).toBe(true);
  expect(hasAll(toggled(ticks, [3]), small)).toBe(false);
  expect([...toggled(ticks, small)]).toEqual([9]);
  expect(hasAll(ticks, [])).toBe(false);
});

test('an action leaves out people who have left meanwhile, unless nobody else remains', () => {
  const ticks = createTicks([1, 2]);
  untickMissing(ticks, [1, 3]);
  expect(stillTicked(ticks, [1, 2])).toEqual([1]);
  expect(stillTicked(ticks, [2])).toEqual([2]);
});

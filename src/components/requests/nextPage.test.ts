import { expect, test } from 'vitest';
import { nextPage } from './nextPage';

type Row = { id?: number };
const after = (...pages: Row[][]) =>
  nextPage(
    (_, last?: Row) => [last?.id ?? 0],
    2,
    pages.map((rows) => ({ rows })),
  )?.args;
const behind = (next?: string) => nextPage(({ cursor = '-1' }) => [cursor], 1, [{ rows: ['a'], next }])?.args;

test('the next page starts after the last row, and the list ends if a page is short or repeated, or that row has no id', () => {
  expect(after([{ id: 7 }, { id: 5 }])).toEqual([5]);
  expect(after([{ id: 7 }, { id: 5 }], [{ id: 4 }, { id: 2 }])).toEqual([2]);
  expect(after([{ id: 7 }, { id: 5 }], [{ id: 4 }])).toBeUndefined();
  expect(after([{ id: 7 }, { id: 5 }], [{ id: 7 }, { id: 5 }])).toBeUndefined();
  expect(after([{ id: 7 }, {}])).toBeUndefined();
});

test('if responses name the next page, that page is loaded, and the list ends when none is named', () => {
  expect(behind('x7')).toEqual(['x7']);
  expect(behind()).toBeUndefined();
  expect(behind('')).toBeUndefined();
  expect(behind('-1')).toBeUndefined();
});

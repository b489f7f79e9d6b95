import { expect, test } from 'vitest';
import { generatePastMonths } from './generatePastMonths';

test('the last twelve months are listed without a gap, across New Year and on the 31st', () => {
  const months = generatePastMonths(new Date(2027, 0, 31).getTime());
  expect(months.slice(0, 3)).toEqual(['2027-01', '2026-12', '2026-11']);
  expect([months.length, months.at(-1)]).toEqual([12, '2026-02']);
});

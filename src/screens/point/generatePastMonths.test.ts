import { expect, test } from 'vitest';
import { generatePastMonths } from './generatePastMonths';

test('the months go back past New Year, also on the last day of a long month', () => {
  const months = generatePastMonths(new Date(2027, 0, 31).getTime());
  expect(months.slice(0, 3)).toEqual(['2027-01', '2026-12', '2026-11']);
  expect([months.length, months.at(-1)]).toEqual([12, '2026-02']);
});

import { expect, test } from 'vitest';
import { semesterToShow } from './semesterToShow';

const semester = (semesterId: number, startDate: string, endDate: string) => ({
  ...{ semesterId, startDate, endDate },
  semesterName: '',
});
const semesters = [
  semester(1, '2025-09-01', '2026-01-31'),
  semester(2, '2026-02-20', '2026-07-10'),
  semester(3, '2026-09-01 00:00:00', '2027-01-31 00:00:00'),
];

test.each([
  ['the chosen semester stays, whichever is the current one', 1, '2026-03-01', 1],
  ['a chosen semester that the school no longer has is replaced by the current one', 9, '2026-03-01', 2],
  ['a semester is the current one until the end of its last day', '', '2026-07-10 23:00', 2],
  ['in the holidays the last semester is shown', '', '2026-08-01', 3],
])('%s', (_, chosenId, time, shown) => {
  expect(semesterToShow(semesters, chosenId, new Date(time).getTime())?.semesterId).toBe(shown);
});

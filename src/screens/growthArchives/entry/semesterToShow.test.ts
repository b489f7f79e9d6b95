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
  ['what is held stays, whatever runs', 1, '2026-03-01', 1],
  ['what the school no longer has gives way to what runs', 9, '2026-03-01', 2],
  ['a semester runs until the end of its last day', '', '2026-07-10 23:00', 2],
  ['in the holidays it is the last one', '', '2026-08-01', 3],
])('%s', (_, heldId, time, shown) => {
  expect(semesterToShow(semesters, heldId, new Date(time).getTime())?.semesterId).toBe(shown);
});

import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { exceeds } from './duration';

const unix = (time: string) => dayjs(time).unix();

test.each([
  [0, 1, '2026-11-30 18:00', false],
  [0, 2, '2026-11-30 18:00', true],
  [0, 6, '2026-12-05 00:00', false],
  [1, 1, '2026-12-28 23:59', true],
  [1, 1, '2026-12-29 00:00', false],
])('package type %i for %i ends after the school’s service (%s): %s', (packageType, packageDuration, end, isLate) => {
  const person = {
    parentId: 7,
    parentName: '',
    studentId: 1,
    studentName: '',
    expirationTime: unix('2026-11-29 18:00'),
  };
  const duration = { packageId: 1, name: '', price: 0, packageType, packageDuration };
  expect(exceeds(person, duration, unix(end))).toBe(isLate);
});

import { expect, test } from 'vitest';
import { isOpenOn, openUserOf } from './videoSale';

const at = (day: string) => new Date(`${day}T09:00:00`).getTime() / 1000;

test.each([
  ['its last day', { isOpen: 1, openEndDate: at('2026-12-01') }, true],
  ['the day after', { isOpen: 1, openEndDate: at('2026-11-30') }, false],
  ['no last day', { isOpen: 1, openEndDate: 0 }, true],
  ['a closed service', { isOpen: 0, openEndDate: at('2027-12-01') }, false],
])('whether the school’s video service is open (%s): %j', (_, status, isOpen) => {
  expect(isOpenOn(status, '2026-12-01')).toBe(isOpen);
});

test.each([
  ['chosen parents', 2, false, 0, [7, 8]],
  ['the child', 1, false, 0, [521]],
  ['the child', 3, true, 1, [521]],
  ['the buyer alone', 2, true, 0, [525]],
  ['chosen parents of a joint membership', 2, true, 1, [7, 8]],
])('a package is bought for %s: charge type %i, joint package %s', (_, chargeType, isJoint, jointMode, openUser) => {
  expect(openUserOf(chargeType, isJoint, { userId: 525, studentId: 521, jointMode }, [7, 8])).toEqual(openUser);
});

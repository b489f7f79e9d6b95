import { expect, test } from 'vitest';
import type { CheckInSlot, SlotPerson } from '#/screens/attendance/requests/types';
import { rowsOf, slotFor, stillOpen, withoutCall } from './slots';

const person = (userId: number, status: number) => ({ userId, status, recordId: `r${userId}` }) as SlotPerson;
const people = [person(1, 1), person(2, 0), person(3, 2), person(4, 4)];
const counts = { checkedNum: 2, needCheckNum: 4, exceptionNum: 1 };
const slot = { signTime: '08:30', timeSlotNum: 1, ...counts, userList: people } as CheckInSlot;
const closed = rowsOf([slot], []);
const open = closed.map(({ slotKey }) => slotKey);

test('an open slot first lists the people without a punch; a person whose roll call was cancelled keeps their place', () => {
  expect(closed).toHaveLength(1);
  const [head, ...rows] = rowsOf([withoutCall(slot, 'r3')], open);
  expect(head).toMatchObject({ isOpen: true, slot: { checkedNum: 1, exceptionNum: 0 } });
  expect(rows.map((row) => [row.person?.userId, row.person?.status])).toEqual([
    [2, 0],
    [4, 4],
    [1, 1],
    [3, 4],
  ]);
});

test('an open slot without people has a row that says so; a slot whose counts have changed closes, except after a reload', () => {
  expect(rowsOf([{ ...slot, userList: [] }], open)).toMatchObject([{}, { person: null }]);
  const later = [{ ...slot, checkedNum: 3 }];
  expect(rowsOf(later, open)).toHaveLength(1);
  expect(rowsOf(later, stillOpen(open, [slot], later))).toHaveLength(5);
});

test('the chosen slot stays chosen after a reload; if the day no longer has it, the first slot is shown', () => {
  const later = { ...slot, signTime: '13:30', timeSlotNum: 3 };
  expect(slotFor([slot, later], { ...later, checkedNum: 9 })).toBe(later);
  expect(slotFor([slot], later)).toBe(slot);
  expect(slotFor([], later)).toBeUndefined();
});

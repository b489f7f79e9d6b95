import type { CheckInSlot, SlotPerson } from '#/screens/attendance/requests/types';
import type { Id } from '#/services/serviceAddresses';

/** Whether the person has punched for the slot, or was called. */
export const hasSigned = ({ status }: SlotPerson) => status !== 0 && status !== 4;

const isException = ({ status }: SlotPerson) => status === 2 || status === 3;

/** Whoever is on leave is not called with the others, and counted as present: the leave has to be taken back first. */
export const canBeCalled = (person: SlotPerson) => !hasSigned(person) && person.isLeave !== 1;

/** Of a slot or a roll call: 1 coming, 2 leaving. */
export type Kind = 1 | 2;
export const kindOf = ({ isInOut }: CheckInSlot): Kind => (isInOut === 1 ? 2 : 1);

/** A line of the day: a slot, or one of its people under it; `null` where it has none. */
export type SlotRow = { slot: CheckInSlot; slotKey: string } & (
  | { person: SlotPerson | null }
  | { person?: undefined; isOpen: boolean }
);

/** The row stays the same one when its numbers change. */
export const keyOf = ({ slot: { signTime, timeSlotNum }, person }: SlotRow) =>
  [signTime, timeSlotNum, person === undefined ? 'slot' : person?.userId].join(' ');

/** The source of those whose roll call was taken back since the platform has answered. */
const TAKEN_BACK = 7;
const isTakenBack = ({ sourceType }: SlotPerson) => sourceType === TAKEN_BACK;

/** The slot once somebody's roll call, by its record, has been taken back. */
export function withoutCall(slot: CheckInSlot, recordId: Id): CheckInSlot {
  const person = slot.userList?.find((each) => each.recordId === recordId);
  if (!person || isTakenBack(person)) return slot;
  const now = { ...person, status: 4, sourceType: TAKEN_BACK };
  return {
    ...slot,
    checkedNum: slot.checkedNum - 1,
    exceptionNum: slot.exceptionNum - (isException(person) ? 1 : 0),
    userList: slot.userList.map((each) => (each === person ? now : each)),
  };
}

/** Under another search a slot with other numbers is another one to the user: it is closed. */
const slotKeyOf = ({ signTime, timeSlotNum, checkedNum, needCheckNum, userList }: CheckInSlot) =>
  [signTime, timeSlotNum, checkedNum + (userList?.filter(isTakenBack).length ?? 0), needCheckNum].join(' ');

/**
 * The slots, and under each open one its people: first those who haven't signed. Whose roll call was just taken back stays
 * in their place.
 */
export function rowsOf(slots: readonly CheckInSlot[], openKeys: readonly string[]): SlotRow[] {
  return slots.flatMap((slot): SlotRow[] => {
    const slotKey = slotKeyOf(slot);
    const isOpen = openKeys.includes(slotKey);
    const people = slot.userList ?? [];
    const head = { slot, slotKey, isOpen };
    if (!isOpen) return [head];
    if (people.length === 0) return [head, { slot, slotKey, person: null }];
    const isBelow = (person: SlotPerson) => hasSigned(person) || isTakenBack(person);
    const sorted = [...people.filter((person) => !isBelow(person)), ...people.filter(isBelow)];
    return [head, ...sorted.map((person) => ({ slot, slotKey, person }))];
  });
}

/** The open ones of the slots once the same question has been answered again: who has signed meanwhile closes none. */
export const stillOpen = (openKeys: readonly string[], before: readonly CheckInSlot[], now: readonly CheckInSlot[]) =>
  now.filter((slot) => before.some((old) => isSameSlot(slot, old) && openKeys.includes(slotKeyOf(old)))).map(slotKeyOf);

/** Which slot of a kind is looked at: the one that was chosen, or the first where the day has none like it. */
export const slotFor = (slots: readonly CheckInSlot[], wanted: CheckInSlot | undefined) =>
  slots.find((slot) => wanted && isSameSlot(slot, wanted)) ?? slots[0];

/** Whether the two are one slot, asked for at different times. */
export const isSameSlot = (one: CheckInSlot, other: CheckInSlot) =>
  one.signTime === other.signTime && one.timeSlotNum === other.timeSlotNum;

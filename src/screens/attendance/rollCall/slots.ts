import type { CheckInSlot, SlotPerson } from '#/screens/attendance/requests/types';
import type { Id } from '#/services/serviceAddresses';

/** Whether there is a punch of the person for the slot: their own, or one by a roll call. */
export const hasPunched = ({ status }: SlotPerson) => status !== 0 && status !== 4;

const isException = ({ status }: SlotPerson) => status === 2 || status === 3;

/** Whether a batch roll call includes the person. People on leave are left out: their leave has to be cancelled first. */
export const canBeCalled = (person: SlotPerson) => !hasPunched(person) && person.isLeave !== 1;

/** Of a slot or a roll call: 1 coming, 2 leaving. */
export type Kind = 1 | 2;
export const kindOf = ({ isInOut }: CheckInSlot): Kind => (isInOut === 1 ? 2 : 1);

/** A row of the list: a slot, or one of its people below it. `person` is `null` if the slot has no people. */
export type SlotRow = { slot: CheckInSlot; slotKey: string } & (
  | { person: SlotPerson | null }
  | { person?: undefined; isOpen: boolean }
);

/** The key of a row. It doesn't contain the slot's counts, so that the row stays the same when they change. */
export const keyOf = ({ slot: { signTime, timeSlotNum }, person }: SlotRow) =>
  [signTime, timeSlotNum, person === undefined ? 'slot' : person?.userId].join(' ');

/** The `sourceType` of people whose roll call was cancelled after the list was loaded. Only `withoutCall` sets it. */
const CANCELLED_CALL = 7;
const isCallCancelled = ({ sourceType }: SlotPerson) => sourceType === CANCELLED_CALL;

/** The slot after the roll call with this record has been cancelled. */
export function withoutCall(slot: CheckInSlot, recordId: Id): CheckInSlot {
  const person = slot.userList?.find((each) => each.recordId === recordId);
  if (!person || isCallCancelled(person)) return slot;
  const now = { ...person, status: 4, sourceType: CANCELLED_CALL };
  return {
    ...slot,
    checkedNum: slot.checkedNum - 1,
    exceptionNum: slot.exceptionNum - (isException(person) ? 1 : 0),
    userList: slot.userList.map((each) => (each === person ? now : each)),
  };
}

/** Marks a slot as open. It contains the counts, so that the slot is closed if another search changes them. */
const slotKeyOf = ({ signTime, timeSlotNum, checkedNum, needCheckNum, userList }: CheckInSlot) =>
  [signTime, timeSlotNum, checkedNum + (userList?.filter(isCallCancelled).length ?? 0), needCheckNum].join(' ');

/**
 * The slots, and below each open slot its people, first those without a punch. A person whose roll call has just been
 * cancelled keeps their place.
 */
export function rowsOf(slots: readonly CheckInSlot[], openKeys: readonly string[]): SlotRow[] {
  return slots.flatMap((slot): SlotRow[] => {
    const slotKey = slotKeyOf(slot);
    const isOpen = openKeys.includes(slotKey);
    const people = slot.userList ?? [];
    const head = { slot, slotKey, isOpen };
    if (!isOpen) return [head];
    if (people.length === 0) return [head, { slot, slotKey, person: null }];
    const isListedLast = (person: SlotPerson) => hasPunched(person) || isCallCancelled(person);
    const sorted = [...people.filter((person) => !isListedLast(person)), ...people.filter(isListedLast)];
    return [head, ...sorted.map((person) => ({ slot, slotKey, person }))];
  });
}

/** The keys of the open slots after a reload: a slot stays open although its counts have changed. */
export const stillOpen = (openKeys: readonly string[], before: readonly CheckInSlot[], now: readonly CheckInSlot[]) =>
  now.filter((slot) => before.some((old) => isSameSlot(slot, old) && openKeys.includes(slotKeyOf(old)))).map(slotKeyOf);

/** The slot to show: `selected`, or the first one if the list doesn't contain it. */
export const slotFor = (slots: readonly CheckInSlot[], selected: CheckInSlot | undefined) =>
  slots.find((slot) => selected && isSameSlot(slot, selected)) ?? slots[0];

/** Whether both are the same slot, loaded at different times. */
export const isSameSlot = (one: CheckInSlot, other: CheckInSlot) =>
  one.signTime === other.signTime && one.timeSlotNum === other.timeSlotNum;

import { randomFrom } from '../../core/random.ts';
import { type Person, type Punch, type Slot, sources } from './records.ts';
import { slotsOf, timeAfter } from './shifts.ts';

/** One person's random punches of one day: mostly on time, with one mistake at most. */
export function randomPunches(person: Person, date: string): (Punch | undefined)[] {
  const random = randomFrom('attendance', person.role, person.id, date);
  const number = random.below(100);
  return slotsOf(person.role).map((slot, index, { length }) => {
    const [isFirst, isLast] = [index === 0, index === length - 1];
    const wasAbsent = number < 3;
    const forgot = isLast && number > 9 && number < 12;
    if (wasAbsent || forgot) return undefined;
    const wasLateOrEarly = (isFirst && number < 8) || (isLast && number === 8);
    const minutes = random.between(1, 25) * (slot.isEnd === wasLateOrEarly ? -1 : 1);
    return { time: timeAfter(slot.time, minutes), ...sourceOf(person, slot, random.below(350)) };
  });
}

/** Where a punch comes from: children arrive through the morning check and leave through the gate; staff also use the app. */
function sourceOf({ role, avatar }: Person, slot: Slot, number: number): Omit<Punch, 'time'> {
  if (role === 1) return number < 50 ? { source: sources.app } : { source: sources.machine, machine: '人脸考勤机' };
  if (slot.isEnd) return { source: sources.machine, machine: '人脸考勤机', photo: avatar };
  const temperature = (number < 3 ? 37.5 : 36.2 + (number % 9) / 10).toFixed(1);
  return { source: sources.morningCheck, machine: '晨检机', temperature, photo: avatar };
}

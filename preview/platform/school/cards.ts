import { refuse } from '../core/reply.ts';
import type { World } from '../core/world.ts';
import type { Staff, Student } from './records.ts';
import { school } from './school.ts';

/** Refuses card numbers that belong to someone else: an attendance terminal recognises people by them. */
export function checkCards(world: World, cardNumbers: string[], owner?: Staff | Student) {
  const { students, staff } = school(world);
  for (const other of [...students.values(), ...staff.values()]) {
    const taken = other !== owner && other.cardList.find((card) => cardNumbers.includes(card));
    if (taken) refuse(400, `考勤卡号${taken}已被${other.name}使用`);
  }
}

import { counter } from '../../core/counter.ts';
import type { World } from '../../core/world.ts';
import { randomApplications } from './randomApplications.ts';
import { type Punch, recordIdOf, sources } from './records.ts';
import { dueTimeOf } from './shifts.ts';

/**
 * A school begins with random punches from the first day of last month until the end of today. Later days only hold what is
 * sent. A new school begins today and has no random punches.
 */
export function makeAttendance(world: World) {
  const today = world.now();
  const isNew = world.scene === 'empty';
  const { leaves, fillCards } = isNew ? { leaves: [], fillCards: [] } : randomApplications(world);
  return {
    firstDay: (isNew ? today : today.subtract(1, 'month').startOf('month')).format('YYYY-MM-DD'),
    lastRandomDay: isNew ? '' : today.format('YYYY-MM-DD'),
    /** Punches that replace the random ones, by the id of the record; `undefined` if nobody punched. */
    punches: new Map<string, Punch | undefined>(
      fillCards.map((card) => [
        recordIdOf(card.role, card.userId, card.signDate, card.timeSlotNum),
        card.state === 'approved' ? { time: dueTimeOf(card), source: sources.fillCard } : undefined,
      ]),
    ),
    leaves,
    fillCards,
    nextId: counter(1_000_000_001),
  };
}

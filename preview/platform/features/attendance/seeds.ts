import { counter } from '../../core/counter.ts';
import type { World } from '../../core/world.ts';
import type { FillCard, Leave, Punch } from './records.ts';

/**
 * A school begins with its last month and the one that runs: chance tells who came when, up to the end of the first day.
 * Later days hold what is sent. A new school begins today, and nobody comes by chance.
 */
export function makeAttendance(world: World) {
  const today = world.now();
  const isNew = world.scene === 'empty';
  return {
    firstDay: (isNew ? today : today.subtract(1, 'month').startOf('month')).format('YYYY-MM-DD'),
    lastDayByChance: isNew ? '' : today.format('YYYY-MM-DD'),
    /** What is known past chance, by the id of its record; `undefined` where nobody punched. */
    punches: new Map<string, Punch | undefined>(),
    leaves: [] as Leave[],
    fillCards: [] as FillCard[],
    nextId: counter(1_000_000_001),
  };
}

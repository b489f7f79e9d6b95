import { perWorld } from '../core/world.ts';

type Device = 'face terminal' | 'water dispenser' | 'check-up station';

/** What stands in the school and reports to the platform. A new school has nothing yet. */
export const devices = perWorld(
  ({ scene }) => new Set<Device>(scene === 'empty' ? [] : ['face terminal', 'water dispenser', 'check-up station']),
);

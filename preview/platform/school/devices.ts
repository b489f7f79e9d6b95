import { perWorld } from '../core/world.ts';

type Device = 'face terminal' | 'water dispenser' | 'check-up station';

/** The school's devices that report to the platform. A new school has none yet. */
export const devices = perWorld(
  ({ scene }) => new Set<Device>(scene === 'empty' ? [] : ['face terminal', 'water dispenser', 'check-up station']),
);

import { stayAwake } from './stayAwake';

/** How often it is looked at, in ms, and how many looks it may stand still. */
const GLANCE = 5000;
const PATIENCE = 12;

/**
 * For long work, which a phone that locks itself would stop, and which may never end: `onStill` hears, perhaps more than once,
 * that nothing has moved for a minute.
 */
export function watchProgress(onStill: () => void) {
  let still = 0; // looks, not time: a locked phone takes none, and hears of its progress later
  const letSleep = stayAwake();
  const glances = setInterval(() => {
    still += 1;
    if (still > PATIENCE) onStill();
  }, GLANCE);
  return {
    moved() {
      still = 0;
    },
    end() {
      clearInterval(glances);
      letSleep();
    },
  };
}

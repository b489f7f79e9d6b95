import { stayAwake } from './stayAwake';

/** How often the progress is checked, in ms, and how many checks may find none. */
const GLANCE = 5000;
const PATIENCE = 12;

/**
 * For long tasks, such as an upload. Keeps the phone awake, because a locked phone would stop them, and calls `onStill` when
 * there has been no progress for a minute, perhaps more than once.
 */
export function watchProgress(onStill: () => void) {
  let still = 0; // counts checks, not time: a locked phone makes none, and reports the progress later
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

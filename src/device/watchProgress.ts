import { stayAwake } from './stayAwake';

/** How often the progress is checked, in ms, and how many checks may find none. */
const CHECK_INTERVAL = 5000;
const MAX_CHECKS = 12;

/**
 * For long tasks, such as an upload. Keeps the phone awake, because a locked phone would stop them, and calls `onStuck` when
 * there has been no progress for a minute, perhaps more than once.
 */
export function watchProgress(onStuck: () => void) {
  let checks = 0; // counts checks, not time: a locked phone makes none, and reports the progress later
  const allowSleep = stayAwake();
  const timer = setInterval(() => {
    checks += 1;
    if (checks > MAX_CHECKS) onStuck();
  }, CHECK_INTERVAL);
  return {
    reportProgress() {
      checks = 0;
    },
    end() {
      clearInterval(timer);
      allowSleep();
    },
  };
}

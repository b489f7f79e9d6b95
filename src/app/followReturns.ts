import { AppState, DeviceEventEmitter } from 'react-native';
import { readHostAccount } from '#/services/hostAccount';
import { accountKey, userStore } from '#/store/userStore';
import { platformTime } from '#/utils/platformTime';
import { prepareAccount } from './initUserInfo';

/** How long the screens wait for the host to say who is signed in, in ms. */
const HOST_ANSWER_LIMIT = 3000;
/** Shorter absences, in ms, don't count: Android also reports one when a page opens above another. */
const MIN_ABSENCE = 3000;
/** How long the host may take to report that the user has come back from one of its own pages, in ms. */
const HOST_EVENT_DELAY = 500;

/**
 * Emits "user_has_returned" when the user comes back to the screens: `true` from a page of the host, `false` from another app
 * or the lock screen (a page of the host may still be open above the screens then). Asks the host first who is signed in,
 * because the login may have been renewed or another child chosen meanwhile. If the host answers late, the event is emitted
 * twice: after `HOST_ANSWER_LIMIT`, and again after the answer.
 */
export function followReturns() {
  let leftAt: number | undefined;
  let hasHostReported = false;

  DeviceEventEmitter.addListener('activity_on_resume', () => {
    hasHostReported = true;
    void reportReturn(true);
  });
  // "inactive" is ignored: an iPhone reports it for every dialog of the system.
  AppState.addEventListener('change', (state) => {
    if (state === 'background') {
      leftAt = platformTime(); // `performance.now` stops while the phone sleeps
      hasHostReported = false;
    } else if (state === 'active') {
      // The difference is negative if the user has set the phone's clock back: `platformTime` is then wrong until a page reloads.
      const wasAway = leftAt !== undefined && Math.abs(platformTime() - leftAt) >= MIN_ABSENCE;
      leftAt = undefined;
      if (wasAway) setTimeout(() => !hasHostReported && void reportReturn(false), HOST_EVENT_DELAY);
    }
  });
}

async function reportReturn(isFromPage: boolean) {
  const notifyScreens = () => DeviceEventEmitter.emit('user_has_returned', isFromPage);
  const timer = setTimeout(notifyScreens, HOST_ANSWER_LIMIT);
  const previousAccount = accountKey(userStore.getState());
  await readHostAccount().catch(() => {});
  clearTimeout(timer);
  if (accountKey(userStore.getState()) !== previousAccount) prepareAccount().catch(() => {});
  notifyScreens();
}

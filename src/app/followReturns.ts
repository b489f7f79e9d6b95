import { AppState, DeviceEventEmitter } from 'react-native';
import { readHostAccount } from '#/services/hostAccount';
import { accountKey, userStore } from '#/store/userStore';
import { platformTime } from '#/utils/platformTime';
import { prepareAccount } from './initUserInfo';

/** How long the screens wait for the host to say who is signed in, in ms. */
const PATIENCE = 3000;
/** Shorter absences, in ms, don't count: Android also reports one when a page opens above another. */
const ABSENCE = 3000;
/** How long the host may take to report that the user has come back from one of its own pages, in ms. */
const HOST_WORD = 500;

/**
 * Emits "user_has_returned" when the user comes back to the screens: `true` from a page of the host, `false` from another app
 * or the lock screen (a page of the host may still be open above the screens then). Asks the host first who is signed in,
 * because the login may have been renewed or another child chosen meanwhile. If the host answers late, the event is emitted
 * twice: after `PATIENCE`, and again after the answer.
 */
export function followReturns() {
  let leftAt = Number.POSITIVE_INFINITY;
  let hasHostSpoken = false;

  DeviceEventEmitter.addListener('activity_on_resume', () => {
    hasHostSpoken = true;
    void welcome(true);
  });
  // "inactive" is ignored: an iPhone reports it for every dialog of the system.
  AppState.addEventListener('change', (state) => {
    if (state === 'background') {
      leftAt = platformTime(); // `performance.now` stops while the phone sleeps
      hasHostSpoken = false;
    } else if (state === 'active') {
      const isBack = platformTime() - leftAt >= ABSENCE;
      leftAt = Number.POSITIVE_INFINITY;
      if (isBack) setTimeout(() => !hasHostSpoken && void welcome(false), HOST_WORD);
    }
  });
}

async function welcome(isFromPage: boolean) {
  const tell = () => DeviceEventEmitter.emit('user_has_returned', isFromPage);
  const late = setTimeout(tell, PATIENCE);
  const before = accountKey(userStore.getState());
  await readHostAccount().catch(() => {});
  clearTimeout(late);
  if (accountKey(userStore.getState()) !== before) prepareAccount().catch(() => {});
  tell();
}

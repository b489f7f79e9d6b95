import { AppState, DeviceEventEmitter } from 'react-native';
import { readHostAccount } from '#/services/hostAccount';
import { accountKey, userStore } from '#/store/userStore';
import { platformTime } from '#/utils/platformTime';
import { prepareAccount } from './initUserInfo';

/** How long the screens wait to hear who has returned, in ms. */
const PATIENCE = 3000;
/** What is shown outlives a shorter absence, in ms. An Android also reports one when a page opens above another. */
const ABSENCE = 3000;
/** Within this time, in ms, the host says whether the user has come back from a page of its own. */
const HOST_WORD = 500;

/**
 * The screens hear when the user comes back ("user_has_returned"): from a page of the host (true), or from another app or to
 * a phone that was locked (false), where a page of the host may still lie above them. The login may have been renewed
 * meanwhile, or another child chosen, so that they hear it once the host has said who is signed in. One that takes its time
 * doesn't keep them from what is new: they hear it twice then.
 */
export function followReturns() {
  let leftAt = Number.POSITIVE_INFINITY;
  let hasHostSpoken = false;

  DeviceEventEmitter.addListener('activity_on_resume', () => {
    hasHostSpoken = true;
    void welcome(true);
  });
  // "inactive" is any question of an iPhone's.
  AppState.addEventListener('change', (state) => {
    if (state === 'background') {
      leftAt = platformTime(); // `performance.now` sleeps with the phone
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

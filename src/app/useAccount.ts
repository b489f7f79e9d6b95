import { useEffect, useState } from 'react';
import { readHostAccount } from '#/services/hostAccount';
import { accountKey, userStore } from '#/store/userStore';
import type { readLink } from '#/utils/links';
import { prepareAccount, storeFriendsOpen } from './initUserInfo';
import { prepareScreen } from './prepareScreen';

/** How long the loading page is shown before it says that the host doesn't answer. */
const HOST_ANSWER_LIMIT = 3000;

/** Whether an earlier root view of this process has learnt who is signed in. */
let isKnown = false;

/**
 * The account whose screens this root view shows. No screen renders before the account is known, because its first requests
 * would be sent without a login. A later root view renders at once with the stored account; if the host then names another one
 * (the parent has switched to the other child), the screens are mounted again. After that the root view keeps its user and
 * child, whatever the host opens above it, and only takes over their new data, such as a renewed login.
 */
export function useAccount(link: ReturnType<typeof readLink>) {
  const [state, setState] = useState<'waiting' | 'failed' | 'ready'>(() => {
    storeFriendsOpen(link.params);
    if (isKnown) void prepareScreen(link);
    return isKnown ? 'ready' : 'waiting';
  });
  /** Whether the host has said for whom this root view was opened, or has failed to do so. */
  const [isConfirmed, setConfirmed] = useState(false);
  const newest = userStore(); // what the host has reported last: no page is around this hook yet
  const [user, setUser] = useState(newest);
  // Not in an effect: until that ran, the screens of the previous child could send requests, which are refused with a message.
  if (user !== newest && (!isConfirmed || accountKey(user) === accountKey(newest))) setUser(newest);

  // The host is asked during the first render, not after it.
  const [answer, setAnswer] = useState(askHost);
  useEffect(() => {
    const fail = () => {
      setConfirmed(true);
      setState((current) => (current === 'ready' ? current : 'failed'));
    };
    const limit = setTimeout(fail, HOST_ANSWER_LIMIT);
    void answer.then(async (isRead) => {
      clearTimeout(limit);
      if (!isRead) return fail();
      if (!isKnown) await prepareScreen(link);
      isKnown = true;
      setConfirmed(true);
      setUser(userStore.getState());
      setState('ready');
      setTimeout(() => prepareAccount().catch(() => {})); // after the screen has rendered; a failed request says so itself
    });
    return () => clearTimeout(limit);
  }, [answer, link]);

  const retry = () => {
    setState('waiting');
    setAnswer(askHost);
  };
  return { state, user, retry };
}

/** Returns whether the host has said who is signed in. */
const askHost = () =>
  readHostAccount().then(
    () => true,
    () => false,
  );

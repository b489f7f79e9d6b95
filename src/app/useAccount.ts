import { useEffect, useState } from 'react';
import { readHostAccount } from '#/services/hostAccount';
import { accountKey, type UserState, userStore } from '#/store/userStore';
import type { readLink } from '#/utils/links';
import { prepareAccount, storeFriendsOpen } from './initUserInfo';
import { prepareScreen } from './prepareScreen';

/** How long the loading page is shown before it says that the host doesn't answer. */
const HOST_ANSWER_LIMIT = 3000;

/**
 * The account whose screens this root view shows; no `user` until the host has said who is signed in. No screen renders before
 * that: its first requests would be sent without a login, or for the child that the parent had selected before. After that the
 * root view keeps its user and child, whatever the host opens above it, and only takes over their new data, such as a renewed
 * login.
 */
export function useAccount(link: ReturnType<typeof readLink>) {
  const [user, setUser] = useState<UserState>();
  const newest = userStore(); // what the host has reported last: no page is around this hook yet
  if (user && user !== newest && accountKey(user) === accountKey(newest)) setUser(newest);

  const [hasFailed, setFailed] = useState(false);
  // The host is asked during the first render, not after it.
  const [answer, setAnswer] = useState(askHost);
  useEffect(() => {
    const fail = () => setFailed(true);
    const limit = setTimeout(fail, HOST_ANSWER_LIMIT);
    void answer.then(async (isRead) => {
      clearTimeout(limit);
      if (!isRead) return fail();
      storeFriendsOpen(link.params);
      await prepareScreen(link);
      setUser((known) => known ?? userStore.getState()); // an earlier question may be answered after the retry
      setTimeout(() => prepareAccount().catch(() => {})); // after the screen has rendered; a failed request says so itself
    });
    return () => clearTimeout(limit);
  }, [answer, link]);

  const retry = () => {
    setFailed(false);
    setAnswer(askHost);
  };
  return { user, hasFailed, retry };
}

/** Returns whether the host has said who is signed in. */
const askHost = () =>
  readHostAccount().then(
    () => true,
    () => false,
  );

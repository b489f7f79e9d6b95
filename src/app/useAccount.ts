import { useEffect, useState } from 'react';
import { readHostAccount } from '#/services/hostAccount';
import { accountKey, type UserState, userStore } from '#/store/userStore';
import type { readLink } from '#/utils/links';
import { prepareAccount, storeFriendsOpen } from './initUserInfo';
import { prepareScreen } from './prepareScreen';

/** How long the loading page is shown before it says that the host doesn't answer. */
const HOST_ANSWER_LIMIT = 3000;

type Account = { state: 'waiting' | 'failed' } | { state: 'ready'; user: UserState };

/** Whether an earlier root view of this process has learnt who is signed in. */
let isKnown = false;

/**
 * Whose screens this root view draws. No screen is drawn before the account is known, or its first requests would go out
 * without a login. A later root view draws at once with the account that is stored; when the host then names another one
 * (the parent has switched to the other child), its screens start anew. From then on it stays with its user and child,
 * whatever the host opens above it, and takes over what is new about them, such as a renewed login.
 */
export function useAccount(link: ReturnType<typeof readLink>) {
  const [account, setAccount] = useState<Account>(() => {
    storeFriendsOpen(link.params);
    if (isKnown) void prepareScreen(link);
    return isKnown ? { state: 'ready', user: userStore.getState() } : { state: 'waiting' };
  });

  // Asked before the waiting page is drawn.
  const [answer, setAnswer] = useState(askHost);
  useEffect(() => {
    const fail = () => setAccount((now) => (now.state === 'ready' ? now : { state: 'failed' }));
    const limit = setTimeout(fail, HOST_ANSWER_LIMIT);
    void answer.then(async (isRead) => {
      clearTimeout(limit);
      if (!isRead) return fail();
      await prepareScreen(link);
      isKnown = true;
      setAccount({ state: 'ready', user: userStore.getState() });
      setTimeout(() => prepareAccount().catch(() => {})); // after the screen; each step has said its failure, or has none
    });
    return () => clearTimeout(limit);
  }, [answer, link]);
  useEffect(
    () =>
      userStore.subscribe((user) =>
        setAccount((own) =>
          own.state === 'ready' && accountKey(own.user) === accountKey(user) ? { state: 'ready', user } : own,
        ),
      ),
    [],
  );

  const retry = () => {
    setAccount({ state: 'waiting' });
    setAnswer(askHost);
  };
  return { account, retry };
}

/** Returns whether the host has said who is signed in. */
const askHost = () =>
  readHostAccount().then(
    () => true,
    () => false,
  );

import { useEffect, useState } from 'react';
import { readHostAccount } from '#/services/hostAccount';
import { accountKey, type UserState, userStore } from '#/store/userStore';
import type { DeepLinkParams } from '#/utils/links';
import { prepareAccount, storeFriendsOpen } from './initUserInfo';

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
export function useAccount(params: DeepLinkParams | undefined) {
  const [account, setAccount] = useState<Account>(() => {
    storeFriendsOpen(params);
    return isKnown ? { state: 'ready', user: userStore.getState() } : { state: 'waiting' };
  });

  const ask = () => {
    const fail = () => setAccount((now) => (now.state === 'ready' ? now : { state: 'failed' }));
    const limit = setTimeout(fail, HOST_ANSWER_LIMIT);
    readHostAccount()
      .then(() => {
        isKnown = true;
        setAccount({ state: 'ready', user: userStore.getState() });
        prepareAccount().catch(() => {}); // each step has said its failure, or has none that matters
      }, fail)
      .finally(() => clearTimeout(limit));
  };

  useEffect(ask, []);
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
    ask();
  };
  return { account, retry };
}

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
 * The account whose screens this root view shows. No screen renders before the account is known, because its first requests
 * would be sent without a login. A later root view renders at once with the stored account; if the host then names another one
 * (the parent has switched to the other child), the screens are mounted again. After that the root view keeps its user and
 * child, whatever the host opens above it, and only takes over their new data, such as a renewed login.
 */
export function useAccount(link: ReturnType<typeof readLink>) {
  const [account, setAccount] = useState<Account>(() => {
    storeFriendsOpen(link.params);
    if (isKnown) void prepareScreen(link);
    return isKnown ? { state: 'ready', user: userStore.getState() } : { state: 'waiting' };
  });

  // The host is asked during the first render, not after it.
  const [answer, setAnswer] = useState(askHost);
  useEffect(() => {
    const fail = () => setAccount((current) => (current.state === 'ready' ? current : { state: 'failed' }));
    const limit = setTimeout(fail, HOST_ANSWER_LIMIT);
    void answer.then(async (isRead) => {
      clearTimeout(limit);
      if (!isRead) return fail();
      await prepareScreen(link);
      isKnown = true;
      setAccount({ state: 'ready', user: userStore.getState() });
      setTimeout(() => prepareAccount().catch(() => {})); // after the screen has rendered; a failed request says so itself
    });
    return () => clearTimeout(limit);
  }, [answer, link]);
  useEffect(
    () =>
      userStore.subscribe((user) =>
        setAccount((current) =>
          current.state === 'ready' && accountKey(current.user) === accountKey(user)
            ? { state: 'ready', user }
            : current,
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

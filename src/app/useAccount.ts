import { useEffect, useState } from 'react';
import { userStore } from '#/store/userStore';
import type { DeepLinkParams } from '#/utils/links';
import { queryClient } from './APIProvider';
import { forgetMembership, loadHostRecords, prepareAccount, storeFriendsOpen } from './initUserInfo';

/** How long the loading page is shown before it says that the host doesn't answer. */
const HOST_ANSWER_LIMIT = 3000;

type Account = { state: 'waiting' | 'failed' } | { state: 'ready'; key: string };

/** The account that an earlier root view of this process has stored. */
let stored: string | undefined;

/**
 * Whose screens this root view may draw. No screen is drawn before the account is known, or its first requests
 * would go out without a login. A later root view draws at once with the stored account; when the host then names
 * another one (the parent has switched to the other child), `key` changes and the screens start anew.
 */
export function useAccount(params: DeepLinkParams | undefined) {
  const [account, setAccount] = useState<Account>(() => {
    storeFriendsOpen(params);
    return stored === undefined ? { state: 'waiting' } : { state: 'ready', key: stored };
  });

  const ask = () => {
    const fail = () => setAccount((now) => (now.state === 'ready' ? now : { state: 'failed' }));
    const limit = setTimeout(fail, HOST_ANSWER_LIMIT);
    loadHostRecords()
      .then((user) => {
        const key = accountKey();
        if (stored !== undefined && stored !== key) {
          queryClient.clear();
          forgetMembership();
        }
        stored = key;
        setAccount({ state: 'ready', key });
        prepareAccount(user).catch(() => {}); // each step has said its failure, or has none that matters
      }, fail)
      .finally(() => clearTimeout(limit));
  };

  useEffect(ask, []);

  const retry = () => {
    setAccount({ state: 'waiting' });
    ask();
  };
  return { account, retry };
}

function accountKey() {
  const { instId, userId, studentId } = userStore.getState();
  return [instId, userId, studentId].join('/');
}

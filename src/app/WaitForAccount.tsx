import { type Dispatch, type SetStateAction, useEffect, useState } from 'react';
import { FailedPage } from '#/components/page/FailedPage';
import { Fallback } from '#/components/page/Fallback';
import { senderFor } from '#/components/requests/useSender';
import { isOpenRoot, useRootView } from '#/kit';
import { readHostAccount } from '#/services/hostAccount';
import { type UserState, userStore } from '#/store/userStore';
import type { readLink } from '#/utils/links';
import { prepareAccount, storeFriendsOpen } from './initUserInfo';
import { prepareScreen } from './prepareScreen';

/** How long the loading page is shown before it says that the host doesn't answer. */
const HOST_ANSWER_LIMIT = 3000;

type Props = { link: ReturnType<typeof readLink>; setUser: Dispatch<SetStateAction<UserState | undefined>> };

/**
 * Shown until the host has said who is signed in. No screen renders before that: its first requests would be sent without a
 * login, or for the child that the parent had selected before.
 */
export function WaitForAccount({ link, setUser }: Props) {
  const root = useRootView();
  const [hasFailed, setFailed] = useState(false);
  // The host is asked during the first render, not after it.
  const [hostAnswer, setHostAnswer] = useState(askHost);
  useEffect(() => {
    const fail = () => setFailed(true);
    const limit = setTimeout(fail, HOST_ANSWER_LIMIT);
    void hostAnswer.then(async (hasAnswered) => {
      clearTimeout(limit);
      if (!hasAnswered) return fail();
      if (!isOpenRoot(root)) return; // the user has left meanwhile
      const user = userStore.getState();
      storeFriendsOpen(link.params);
      await prepareScreen(link, senderFor(user, root));
      setUser((known) => known ?? user); // after a retry the host may answer twice: its first answer counts
      setTimeout(() => prepareAccount().catch(() => {})); // after the screen has rendered; a failed request says so itself
    });
    return () => clearTimeout(limit);
  }, [hostAnswer, link, root, setUser]);

  const retry = () => {
    setFailed(false);
    setHostAnswer(askHost);
  };
  return hasFailed ? <FailedPage text="暂时无法获取登录信息" onRetry={retry} /> : <Fallback />;
}

/** Returns whether the host has said who is signed in. */
const askHost = () =>
  readHostAccount().then(
    () => true,
    () => false,
  );

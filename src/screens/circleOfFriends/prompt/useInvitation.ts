import { useEffect, useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { getParentUnActive } from '#/screens/circleOfFriends/requests';
import { circleOfdFriendsStore } from '#/store/circleOfdFriendsStore';
import { userStore } from '#/store/userStore';

/**
 * The missing relations for the prompt that replaces the family group: empty for no prompt, undefined while loading. The prompt
 * comes only if the deep link asks for it, and only on the first load in a run of the app. `isChildLoaded`: the child's record
 * has loaded, too.
 */
export function useInvitation(isChildLoaded: boolean) {
  const { studentId, instId } = userStore();
  const [isRequested] = useState(isPromptRequested);
  const missing = useRequest(getParentUnActive, [{ sid: studentId, instId }], { when: isRequested });

  // Only the first answer counts: a later one must not replace the family group that the parent is using.
  const [relations, setRelations] = useState<readonly number[] | undefined>(isRequested ? undefined : []);
  const isAnswered = missing.data !== undefined;
  if (!relations && (isAnswered || (missing.hasFailed && !missing.isLoading)))
    setRelations(relationsToInvite(missing.data));

  const isLoaded = isChildLoaded && (isAnswered || !isRequested);
  useEffect(() => {
    if (isLoaded) circleOfdFriendsStore.getState().setIsFirst(false);
  }, [isLoaded]);

  return { relations, skip: () => setRelations([]) };
}

function isPromptRequested() {
  const { friendsOpen, isFirst } = circleOfdFriendsStore.getState();
  return friendsOpen === 1 && isFirst;
}

/** No prompt if 20 or more relatives are missing: such a family has hardly begun to use the app. */
const relationsToInvite = (missing: readonly number[] = []) => (missing.length < 20 ? missing : []);

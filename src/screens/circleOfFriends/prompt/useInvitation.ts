import { useEffect, useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { getParentUnActive } from '#/screens/circleOfFriends/requests';
import { circleOfdFriendsStore } from '#/store/circleOfdFriendsStore';
import { userStore } from '#/store/userStore';

/**
 * Whom the parent is asked to invite before the family group is shown: the relatives that it lacks, where the host's link
 * wants that. Only the first load in a run of the app asks; `isChildRead` is the other half of that load.
 */
export function useInvitation(isChildRead: boolean) {
  const { studentId, instId } = userStore();
  const [isWanted] = useState(isWantedNow);
  const missing = useRequest(getParentUnActive, [{ sid: studentId, instId }], { when: isWanted });

  // The first answer decides: whoever has begun to invite from the group itself isn't taken away from it.
  const [relations, setRelations] = useState<readonly number[] | undefined>(isWanted ? undefined : []);
  const isAnswered = missing.data !== undefined;
  if (!relations && (isAnswered || (missing.hasFailed && !missing.isLoading))) setRelations(askedFor(missing.data));

  const isLoaded = isChildRead && (isAnswered || !isWanted);
  useEffect(() => {
    if (isLoaded) circleOfdFriendsStore.getState().setIsFirst(false);
  }, [isLoaded]);

  return { relations, skip: () => setRelations([]) };
}

function isWantedNow() {
  const { friendsOpen, isFirst } = circleOfdFriendsStore.getState();
  return friendsOpen === 1 && isFirst;
}

/** A family of which nearly nobody is there has other things to do first. */
const askedFor = (missing: readonly number[] = []) => (missing.length < 20 ? missing : []);

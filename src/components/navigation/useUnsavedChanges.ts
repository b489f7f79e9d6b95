import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { isCurrentRoot, useOverlayRoot } from '#/kit';
import { guardClosing } from '#/services/host';

/**
 * Holds the screen back while it has unsaved changes, whatever is about to remove it: the back button, Android's back
 * key, a swipe, a stack that is replaced, or the host, which closes the root view when its first screen is left.
 * `ask` answers whether to leave after all; it may save a draft first.
 */
export function useUnsavedChanges(isChanged: boolean, ask: () => Promise<boolean>) {
  const navigation = useNavigation();
  const root = useOverlayRoot();
  const isAsking = useRef(false);

  const hold = useEffectEvent((leave: () => void) => {
    if (!isChanged || isLeavingFreely) return false;
    if (!isAsking.current) void decide(leave);
    return true;
  });
  const decide = async (leave: () => void) => {
    isAsking.current = true;
    try {
      if (await ask()) leave();
    } finally {
      isAsking.current = false;
    }
  };

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (hold(() => navigation.dispatch(event.data.action))) event.preventDefault();
      }),
    [navigation],
  );
  useEffect(() => guardClosing((close) => isCurrentRoot(root) && hold(close)), [root]);
}

let isLeavingFreely = false;

/** Leaves without a question: what was typed has been saved. */
export function leaveFreely(leave: () => void) {
  isLeavingFreely = true;
  try {
    leave();
  } finally {
    isLeavingFreely = false;
  }
}

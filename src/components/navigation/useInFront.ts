import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { isCurrentRoot, subscribeToRoots, useRootView } from '#/kit';

/** Whether no other page lies above this one, neither in its own root view nor in another. */
export function useInFront() {
  const root = useRootView();
  const isCurrent = useSyncExternalStore(subscribeToRoots, () => isCurrentRoot(root));
  return useIsFocused() && isCurrent;
}

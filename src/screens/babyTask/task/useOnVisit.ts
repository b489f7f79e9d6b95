import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/**
 * Calls `run` each time the user opens a task's page or comes back to it, once the task has been reloaded. `isFresh`: whether
 * the task has just been loaded, and isn't the cached one from an earlier visit. A page that is covered by others reloads as
 * well, but doesn't call `run`.
 */
export function useOnVisit(isFresh: boolean, run: () => void) {
  const navigation = useNavigation();
  const onVisit = useEffectEvent(() => {
    if (navigation.isFocused()) run();
  });
  useEffect(() => {
    if (isFresh) onVisit();
  }, [isFresh]);
}

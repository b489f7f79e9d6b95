import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/**
 * Runs at each look at a task, once it has been read for it. `isFresh`: it has just been read, and isn't what was kept from
 * an earlier look. A page that lies below others is read as well, and nobody looks at it.
 */
export function useLook(isFresh: boolean, run: () => void) {
  const navigation = useNavigation();
  const look = useEffectEvent(() => {
    if (navigation.isFocused()) run();
  });
  useEffect(() => {
    if (isFresh) look();
  }, [isFresh]);
}

import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** The screen that a component lies in, if any, and whether it is the one that the user sees. */
export function useScreen() {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const subscribe = useCallback(
    (listener: () => void) => {
      const stops = (['focus', 'blur'] as const).map((event) => navigation?.addListener(event, listener));
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [navigation],
  );
  const isFocused = useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
  return { navigation, route, isFocused };
}

/*
 * Reads the surrounding screen from React Navigation's contexts and re-renders the caller when
 * that screen gains or loses focus; without a navigator it counts as focused.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** The screen around a component, if any, and whether the user sees it. */
export function useScreen() {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  // Changes only with `navigation`, because `useSyncExternalStore` subscribes again whenever it
  // gets a new function.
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

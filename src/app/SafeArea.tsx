import { type ReactNode, useEffect } from 'react';
import {
  initialWindowMetrics,
  type Metrics,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';

/** What the latest root view has measured. */
let latest: Metrics | undefined;

/**
 * Tells the screens the insets of their root view. If React Native has started before the first root view, Android doesn't know
 * them yet: the first root view waits until they are measured, and later ones start with those of the latest one.
 */
export const SafeArea = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics ?? latest}>
    <KeepLatest />
    {children}
  </SafeAreaProvider>
);

function KeepLatest() {
  const frame = useSafeAreaFrame();
  const insets = useSafeAreaInsets();
  useEffect(() => {
    latest = { frame, insets };
  }, [frame, insets]);
  return null;
}

import { type ReactNode, useEffect } from 'react';
import { Dimensions } from 'react-native';
import {
  initialWindowMetrics,
  type Metrics,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';

const { width, height } = Dimensions.get('window');

/** What the latest root view has measured. The first one starts without insets. */
let latest: Metrics = { frame: { x: 0, y: 0, width, height }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

/**
 * Tells the screens the insets of their root view. If the system doesn't know them at startup, they start with those of the
 * latest root view: if they waited for their own, the first requests could be sent after the host has named another child.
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

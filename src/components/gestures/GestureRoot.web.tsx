import type { ReactNode } from 'react';
import { View } from 'react-native';

/** A browser recognises gestures anywhere, so that the start goes without the library. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return <View style={{ flex: 1 }}>{children}</View>;
}

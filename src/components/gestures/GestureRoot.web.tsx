import type { ReactNode } from 'react';
import { View } from 'react-native';

/** A browser recognises gestures anywhere, so it doesn't have to load the gesture library at the start. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return <View style={{ flex: 1 }}>{children}</View>;
}

import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type Props = { style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * The last part of a `Container`, if it has its own background or something covers it: both continue behind the home
 * indicator, while the content ends above it.
 */
export function EdgeView({ style, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[style, { marginBottom: -bottom, paddingBottom: bottom }]}>{children}</View>;
}

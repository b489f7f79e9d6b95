import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type Props = { style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * The last part of a `Container`, where it has a ground of its own or something lies over it: both go on below the home
 * indicator, of which its content keeps clear.
 */
export function EdgeView({ style, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[style, { marginBottom: -bottom, paddingBottom: bottom }]}>{children}</View>;
}

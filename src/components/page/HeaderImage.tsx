import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settings } from '#/settings';
import { unitWidth } from '#/theme';

type Props = {
  /** The address of a picture; without it the header is plain. */
  image?: string;
  /** "auto": as high as its children. */
  height?: number | 'auto';
  blurRadius?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The blurred picture behind the top of a screen, with the screen's own header over it. */
export function HeaderImage({ image, height, blurRadius = 4, style, children }: Props) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.block, { height: height || 500 * unitWidth }, style]}>
      {image && (
        <Image source={{ uri: image }} blurRadius={blurRadius} style={[styles.picture, { inset: -2 * blurRadius }]} />
      )}
      <View style={[styles.content, { paddingTop: insets.top }, image && styles.veil]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { overflow: 'hidden', marginTop: settings.os === 'ios' ? -44 : 0 },
  // Larger than the block, because a browser also blurs the edges.
  picture: { position: 'absolute' },
  content: { flex: 1 },
  veil: { backgroundColor: 'rgba(255,255,255,0.2)' },
});

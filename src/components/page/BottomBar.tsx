import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hairlineWidth, px, themeColors } from '#/theme';

/**
 * The bar at the bottom of a screen, last in its `Container`: one to three large buttons or `BarAction`s that share its width,
 * or one row of another kind.
 */
export function BottomBar({ children }: { children: ReactNode }) {
  // The page ends above the home indicator; the bar's white background continues behind it.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { marginBottom: -bottom, paddingBottom: px(8) + bottom }]}>
      {Children.map(children, (child) => child && <View style={styles.share}>{child}</View>)}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    marginTop: 'auto', // at the bottom even if the page is short
    paddingTop: px(8),
    paddingHorizontal: px(16),
    borderTopWidth: hairlineWidth,
    borderColor: themeColors.gray100,
    backgroundColor: '#fff',
  },
  share: { flex: 1, justifyContent: 'center', minHeight: px(48) },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { px, themeColors } from '#/theme';
import { Text } from './Text';

type Props = {
  /** A number above 99 reads "99+" and 0 shows nothing; `true` is a dot. */
  value: number | string | boolean;
  /** Carries the badge at its upper right corner. */
  children?: ReactNode;
};

/** A red mark that shows how many things are new. */
export function Badge({ value, children }: Props) {
  if (!children) return <Mark value={value} />;
  return (
    <View style={styles.carrier}>
      {children}
      <View style={[styles.corner, value === true && styles.dotCorner]}>
        <Mark value={value} />
      </View>
    </View>
  );
}

function Mark({ value }: Pick<Props, 'value'>) {
  if (!value) return null;
  const fill = { backgroundColor: themeColors.dangerColor };
  if (value === true) return <View style={[styles.dot, fill]} />;
  return (
    <View style={[styles.mark, fill]}>
      <Text variant="p5" color="white" fontWeight="bold" numberOfLines={1}>
        {typeof value === 'number' && value > 99 ? '99+' : value}
      </Text>
    </View>
  );
}

/** Wide enough for the longest value. */
const MAX_WIDTH = px(60);

const styles = StyleSheet.create({
  carrier: { alignSelf: 'flex-start' },
  // Workaround: React Native takes the 100% of `left: '100%'` from the room around the carrier, not from its width. So the corner is
  // positioned from the right edge, with a fixed width. Remove it when React Native no longer sets Yoga's
  // `AbsolutePercentAgainstInnerSize`.
  corner: {
    position: 'absolute',
    top: px(-8),
    right: px(10) - MAX_WIDTH,
    width: MAX_WIDTH,
    alignItems: 'flex-start',
    pointerEvents: 'none',
  },
  dotCorner: { top: px(-4), right: px(4) - MAX_WIDTH },
  mark: {
    minWidth: px(18),
    height: px(18),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: px(5),
    borderRadius: px(9),
  },
  dot: { width: px(8), height: px(8), borderRadius: px(4) },
});

import { StyleSheet } from 'react-native';
import { px, unitWidth } from '#/theme';

/** Small pages side by side, three in a row. */
export const pageCard = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 22 * unitWidth, // with 23 the row is exactly full, and a rounding error moves the third card to the next row
    paddingHorizontal: 40 * unitWidth,
    paddingBottom: px(24),
  },
  card: { width: 208 * unitWidth, height: 294 * unitWidth, borderRadius: px(6), overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});

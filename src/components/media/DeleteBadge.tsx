import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable } from '#/kit';
import { unitWidth } from '#/theme';

/** Lies on the upper right corner of a file that can be taken away. */
export const DeleteBadge = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable aria-label={label} hitSlop={aside} onPress={onPress} style={styles.badge}>
    <Image source={commonImages.redDeleteIcon} style={styles.icon} />
  </Pressable>
);

const side = 40 * unitWidth;

/** Not into the next file or that above. */
const aside = { top: 2, right: 2 };

const styles = StyleSheet.create({
  // It takes touches far into its own file, but never in the middle: those open it.
  badge: {
    position: 'absolute',
    top: -side / 2,
    right: -side / 2,
    alignItems: 'flex-end',
    width: '50%',
    height: '50%',
    maxWidth: 2 * side,
    maxHeight: 2 * side,
  },
  icon: { width: side, height: side },
});

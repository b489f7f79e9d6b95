import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable } from '#/kit';
import { unitWidth } from '#/theme';

/** Lies on the upper right corner of a file that can be taken away. */
export const DeleteBadge = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable aria-label={label} hitSlop={reach} onPress={onPress} style={styles.badge}>
    <Image source={commonImages.redDeleteIcon} style={styles.icon} />
  </Pressable>
);

const side = 40 * unitWidth;

/** Far into its own file, and not into the next one or that above. */
const reach = { top: 2, right: 2, bottom: 20, left: 20 };

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: -side / 2, right: -side / 2 },
  icon: { width: side, height: side },
});

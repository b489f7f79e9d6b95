import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable } from '#/kit';
import { unitWidth } from '#/theme';

type Props = { label: string; icon?: ImageSourcePropType; onPress: () => void };

/** The delete button on the upper right corner of a file. */
export const DeleteBadge = ({ label, icon = commonImages.redDeleteIcon, onPress }: Props) => (
  <Pressable aria-label={label} hitSlop={hitSlop} onPress={onPress} style={styles.badge}>
    <Image source={icon} style={styles.icon} />
  </Pressable>
);

const side = 40 * unitWidth;

/** Small, so that it doesn't reach into the files beside and above. */
const hitSlop = { top: 2, right: 2 };

const styles = StyleSheet.create({
  // Larger than the icon, so that it is easy to tap, but never over the middle of the file: a tap there opens the file.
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

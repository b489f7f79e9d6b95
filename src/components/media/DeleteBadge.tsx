import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Icon, Pressable } from '#/kit';
import { unitWidth } from '#/theme';

type Props = {
  label: string;
  /** What to draw instead of the red cross. */
  look?: 'redMinus' | 'darkCross';
  onPress: () => void;
};

/** The delete button on the upper right corner of a file. */
export const DeleteBadge = ({ label, look, onPress }: Props) => (
  <Pressable aria-label={label} hitSlop={hitSlop} onPress={onPress} style={styles.badge}>
    {look === 'darkCross' ? (
      <View style={styles.dark}>
        <Icon name="x" size={20 * unitWidth} color="#fff" />
      </View>
    ) : (
      <Image
        source={look === 'redMinus' ? commonImages.removeCheckedIcon : commonImages.redDeleteIcon}
        style={styles.icon}
      />
    )}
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
  dark: {
    width: 32 * unitWidth,
    height: 32 * unitWidth,
    margin: 4 * unitWidth, // as the larger icon, it has its centre on the corner
    borderRadius: 16 * unitWidth,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.6)',
  },
});

import { Image, StyleSheet } from 'react-native';
import { medicineImages } from '#/assets/images/medicine';
import { Pressable } from '#/kit';
import { px, themeColors } from '#/theme';

/** Floats over a list, and registers one more dose. */
export const AddButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable aria-label="登记服药" onPress={onPress} style={styles.button}>
    <Image source={medicineImages.editIcon} style={styles.icon} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: px(16),
    bottom: px(32),
    alignItems: 'center',
    justifyContent: 'center',
    width: px(56),
    height: px(56),
    borderRadius: px(28),
    boxShadow: '0 4px 12px rgba(0,0,0,.18)',
    backgroundColor: themeColors.primaryColor,
  },
  icon: { width: px(28), height: px(28), tintColor: themeColors.textColor },
});

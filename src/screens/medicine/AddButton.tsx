import { Image, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { medicineImages } from '#/assets/images/medicine';
import { Pressable } from '#/kit';
import { px, themeColors } from '#/theme';

/** A floating button over a list, to register a dose. */
export function AddButton({ onPress }: { onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Pressable aria-label="登记服药" onPress={onPress} style={[styles.button, { bottom: px(32) + bottom }]}>
      <Image source={medicineImages.editIcon} style={styles.icon} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: px(16),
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

import type { ComponentRef, Ref } from 'react';
import { Image, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = { text: string; onPress: () => void; style?: StyleProp<ViewStyle>; ref?: Ref<ComponentRef<typeof View>> };

/** Stands over a list: says what of it is shown, and opens the choice. */
export const ChoiceChip = ({ text, onPress, style, ref }: Props) => (
  <Pressable ref={ref} hitSlop={8} onPress={onPress} style={[styles.chip, style]}>
    <Text variant="p2" numberOfLines={1} style={styles.text}>
      {text}
    </Text>
    <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />
  </Pressable>
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(6),
    height: px(32),
    paddingHorizontal: px(14),
    borderRadius: px(16),
    backgroundColor: themeColors.gray50,
  },
  text: { flexShrink: 1 },
  arrow: { width: px(10), height: px(10) },
});

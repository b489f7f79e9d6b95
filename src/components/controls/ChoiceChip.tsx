import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  text: string;
  /** Shown in grey while `text` is empty. */
  placeholder?: string;
  /** Leave it out if the parent opens the choice, such as a `LocationIndex`. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Shown above a list: says which part of the list is shown, and opens the choice of another part. */
export function ChoiceChip({ text, placeholder, onPress, style }: Props) {
  const chipStyle = [styles.chip, style];
  const content = (
    <>
      <Text variant="p2" numberOfLines={1} color={text ? 'text' : 'gray300'} style={styles.text}>
        {text || placeholder}
      </Text>
      <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />
    </>
  );
  if (!onPress) return <View style={chipStyle}>{content}</View>;
  return (
    <Pressable hitSlop={8} onPress={onPress} style={chipStyle}>
      {content}
    </Pressable>
  );
}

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

/*
 * Draws a filter's value as a one-line box with an icon at its end: a down arrow, or a clear
 * button if `onClear` is given.
 */
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, Text } from '#/kit';
import { px } from '#/theme';

/**
 * Pass `onClear` only while there is a value to clear, as its presence alone swaps the arrow for
 * the button. The button sits beside the opening area, not inside it, so clearing doesn't also
 * call `onPress`.
 */
type Props = { text: string; onPress: () => void; onClear?: () => void };

/** Shows the current value of a filter. A tap opens its picker. */
export function FilterBox({ text, onPress, onClear }: Props) {
  return (
    <View style={styles.box}>
      <Pressable onPress={onPress} style={styles.choice}>
        <Text variant="p2" numberOfLines={1} style={styles.text}>
          {text}
        </Text>
        {!onClear && <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />}
      </Pressable>
      {onClear && (
        <Pressable aria-label="清除时间" hitSlop={12} onPress={onClear}>
          <Image source={commonImages.closeIcon} style={styles.arrow} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * `box`, `choice` and `text` all shrink, so a long value is cut instead of pushing the icon out.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: px(6), flexShrink: 1 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: px(6), height: px(44), flexShrink: 1 },
  text: { flexShrink: 1 },
  arrow: { width: px(10), height: px(10) },
});

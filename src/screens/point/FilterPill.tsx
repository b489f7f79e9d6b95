import type { ComponentRef, Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import { Icon, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

/** Says what is shown, and opens the choice. */
export const FilterPill = ({
  text,
  onPress,
  ref,
}: {
  text: string;
  onPress: () => void;
  ref?: Ref<ComponentRef<typeof View>>;
}) => (
  <Pressable ref={ref} hitSlop={px(6)} onPress={onPress} style={styles.pill}>
    <Text variant="p2" numberOfLines={1} style={styles.text}>
      {text}
    </Text>
    <Icon name="caret-down-fill" size={px(10)} color={themeColors.gray300} />
  </Pressable>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(6),
    height: px(32),
    paddingHorizontal: px(12),
    borderRadius: px(16),
    backgroundColor: '#F1F1F1',
  },
  text: { flexShrink: 1 },
});

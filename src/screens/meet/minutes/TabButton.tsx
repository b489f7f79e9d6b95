/*
 * Draws a tab as a pill whose colours and `aria-selected` follow `active`. It keeps no state, so a
 * press changes its look just when the parent passes a new `active`.
 */
import { StyleSheet } from 'react-native';
import { Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = { title: string; active: boolean; onPress: () => void };

/** A tab of a `TabStrip`. */
export const TabButton = ({ title, active, onPress }: Props) => (
  <Pressable
    role="tab"
    aria-selected={active}
    hitSlop={{ top: 6, bottom: 6 }}
    onPress={onPress}
    style={[styles.pill, { backgroundColor: active ? themeColors.primary200 : themeColors.gray100 }]}
  >
    <Text variant="p2" style={{ color: active ? themeColors.textColor : themeColors.gray500 }}>
      {title}
    </Text>
  </Pressable>
);

/**
 * The radius is half the height, which makes the ends round.
 */
const styles = StyleSheet.create({
  pill: { height: px(32), justifyContent: 'center', paddingHorizontal: px(14), borderRadius: px(16) },
});

import { StyleSheet, View } from 'react-native';
import { px, themeColors } from '#/theme';
import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';

type Props = {
  text: string;
  action?: { text: string; onPress: () => void };
  /** A cross that closes the bar; screen readers say the `label`. */
  close?: { label: string; onPress: () => void };
};

/** A bar above a page that asks the user for something, with a button that leads there. */
export function NoticeBar({ text, action, close }: Props) {
  return (
    <View role="status" style={styles.bar}>
      <Icon name="warning-circle" size={18} color={themeColors.warningColor} />
      <Text variant="p3" color="contentPrimary" numberOfLines={2} style={styles.text}>
        {text}
      </Text>
      {action && (
        <Pressable hitSlop={10} onPress={action.onPress} style={styles.action}>
          <Text variant="p4" style={{ color: themeColors.textColor }}>
            {action.text}
          </Text>
        </Pressable>
      )}
      {close && (
        <Pressable aria-label={close.label} hitSlop={12} onPress={close.onPress}>
          <Icon name="x" size={16} color={themeColors.contentTertiary} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    minHeight: px(44),
    paddingVertical: px(8),
    paddingHorizontal: px(16),
    backgroundColor: themeColors.warningBackground,
  },
  text: { flex: 1 },
  action: {
    paddingVertical: px(4),
    paddingHorizontal: px(10),
    borderRadius: px(12),
    backgroundColor: themeColors.primary200,
  },
});

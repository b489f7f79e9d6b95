import { StyleSheet, View } from 'react-native';
import { px } from '#/theme';
import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { useTheme } from './useTheme';

type Props = { text: string; action?: { text: string; onPress: () => void } };

/** A line above a page that asks for something, with the way there at its end. */
export function NoticeBar({ text, action }: Props) {
  const { colors } = useTheme();
  return (
    <View role="status" style={[styles.bar, { backgroundColor: colors.warningBackground }]}>
      <Icon name="warning-circle" size={18} color={colors.warningColor} />
      <Text variant="p3" color="contentPrimary" numberOfLines={2} style={styles.text}>
        {text}
      </Text>
      {action && (
        <Pressable
          hitSlop={10}
          onPress={action.onPress}
          style={[styles.action, { backgroundColor: colors.primary200 }]}
        >
          <Text variant="p4" style={{ color: colors.textColor }}>
            {action.text}
          </Text>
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
  },
  text: { flex: 1 },
  action: { paddingVertical: px(4), paddingHorizontal: px(10), borderRadius: px(12) },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';

/** The dark front of a week card; `children` are shown below its texts. */
export const WeekCardFace = ({ line, children }: { line: string; children?: ReactNode }) => (
  <View style={styles.card}>
    <Text aria-hidden style={styles.mark}>
      VIP
    </Text>
    <Text variant="h3" style={styles.title}>
      尊享栖果会员周卡✨
    </Text>
    <Text variant="p2" style={styles.line}>
      {line}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: px(6),
    minWidth: px(160),
    minHeight: px(100),
    padding: px(14),
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: '#1A1A2E',
  },
  mark: {
    position: 'absolute',
    left: px(4),
    bottom: px(10),
    fontSize: 44,
    lineHeight: 52,
    fontWeight: 'bold',
    color: 'rgba(240,193,109,.12)',
    transform: [{ rotate: '-45deg' }],
  },
  title: { color: '#F0C16D' },
  line: { color: '#E8DCC6' },
});

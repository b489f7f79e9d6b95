import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = { number: number; title: string; warning?: string; children: ReactNode };

/** One of the numbered steps that lead to a signature. */
export const SigningStep = ({ number, title, warning, children }: Props) => (
  <Card style={styles.step}>
    <View style={styles.head}>
      <View style={styles.badge}>
        <Text variant="p3" style={styles.number}>
          {number}
        </Text>
      </View>
      <Text role="heading" variant="h2">
        {title}
      </Text>
    </View>
    {warning && (
      <Text variant="p3" color="dangerColor">
        {warning}
      </Text>
    )}
    {children}
  </Card>
);

const styles = StyleSheet.create({
  step: { gap: px(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  badge: {
    width: px(22),
    height: px(22),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px(11),
    backgroundColor: themeColors.primary200,
  },
  number: { color: themeColors.textColor },
});

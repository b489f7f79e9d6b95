import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/kit/Card';
import { Text } from '#/kit/Text';
import { px } from '#/theme';

type Props = { title?: string; children: ReactNode };

/** Rows that belong together, on a white card on a page's grey background. */
export function ListSection({ title, children }: Props) {
  return (
    <View style={styles.section}>
      {title && (
        <Text role="heading" variant="p3" color="gray300" style={styles.title}>
          {title}
        </Text>
      )}
      <Card style={styles.card}>{children}</Card>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: px(12), marginHorizontal: px(12) },
  title: { paddingTop: px(4), paddingBottom: px(8), paddingHorizontal: px(16) },
  // Cuts off the first row's separator, which lies above the card.
  card: { overflow: 'hidden', padding: 0 },
});

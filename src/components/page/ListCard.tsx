import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '#/kit';
import { px } from '#/theme';

/** One item of a list; a tap opens it. */
export function ListCard({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  return (
    <Card onPress={onPress} style={styles.card}>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(8), marginBottom: px(12), padding: px(12) },
});

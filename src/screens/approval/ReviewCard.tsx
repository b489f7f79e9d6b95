import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '#/kit';
import { px } from '#/theme';

/** One of those that wait for a review. */
export function ReviewCard({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  return (
    <Pressable onPress={onPress} style={styles.card}>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(8), marginBottom: px(12), padding: px(12), borderRadius: px(12), backgroundColor: '#fff' },
});

import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '#/kit';
import { px } from '#/theme';

/** One thing of a list; a tap opens it. */
export function ListCard({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  return (
    <Pressable onPress={onPress} style={styles.card}>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(8), marginBottom: px(12), padding: px(12), borderRadius: px(12), backgroundColor: '#fff' },
});

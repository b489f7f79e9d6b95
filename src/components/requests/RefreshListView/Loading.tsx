import { StyleSheet, View } from 'react-native';
import { Spinner, Text } from '#/kit';
import { unitWidth } from '#/theme';

type Props = { isVisible?: boolean; TipText?: string };

/** Stands in for content that is loading. */
export function Loading({ isVisible = true, TipText = '加载中...' }: Props) {
  if (!isVisible) return null;
  return (
    <View style={styles.place}>
      <Spinner size={36} />
      <Text fontSize={28 * unitWidth}>{TipText}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 5, paddingVertical: 30 },
});

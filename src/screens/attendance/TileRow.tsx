import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';
import type { Tile } from './tiles';

/** Counts side by side, each above its name. */
export function TileRow({ tiles }: { tiles: readonly Tile[] }) {
  // In a large school a month's count can have five digits.
  const size = tiles.some(({ number }) => Number(number) > 999) ? styles.tight : styles.number;
  return (
    <View style={styles.row}>
      {tiles.map(({ title, number, unit }) => (
        <View key={title} style={styles.tile}>
          <Text numberOfLines={1} style={size}>
            {number}
            <Text variant="p4" color="gray300">
              {unit}
            </Text>
          </Text>
          <Text variant="p4" color="gray300" numberOfLines={1}>
            {title}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tile: { flex: 1, alignItems: 'center', gap: px(4) },
  number: { fontSize: px(15), lineHeight: px(20), fontWeight: '500' },
  tight: { fontSize: px(12), lineHeight: px(20), fontWeight: '500' },
});

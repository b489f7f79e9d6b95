import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { columnWidth, linesFor, px } from '#/theme';
import { Pressable } from './Pressable';
import { Text } from './Text';

/** Equal columns, filled row by row. */
export function Grid({ columns = 4, children }: { columns?: number; children: ReactNode }) {
  return (
    <View style={styles.grid}>
      {Children.map(children, (child) => (
        <View style={{ width: columnWidth(columns) }}>{child}</View>
      ))}
    </View>
  );
}

type EntryProps = { title: string; picture: ReactNode; onPress?: () => void };

/** A picture with its name below. */
export function GridEntry({ title, picture, onPress }: EntryProps) {
  return (
    <Pressable disabled={!onPress} onPress={onPress} style={styles.entry}>
      {picture}
      <Text variant="p4" color="gray500" textAlign="center" numberOfLines={linesFor(1)}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { alignItems: 'center', gap: px(8), paddingVertical: px(12), paddingHorizontal: px(4) },
});

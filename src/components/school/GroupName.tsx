import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';

type Props = {
  name: string;
  /** How many people it has, where that is known. */
  count?: number;
  unit?: string;
  color?: ComponentProps<typeof Text>['color'];
  /** For a row with room for only two lines: the number stays beside a long name. */
  isCompact?: boolean;
};

/** The name of a class or a department with its number of people, which moves below a long name. */
export const GroupName = ({ name, count, unit = '', color = 'gray500', isCompact = false }: Props) => (
  <View style={[styles.line, !isCompact && styles.wrapped]}>
    <Text variant="p1" color={color} numberOfLines={2} style={styles.name}>
      {name}
    </Text>
    {count !== undefined && (
      <Text variant="p1" color={color}>
        {`（${count}${unit}）`}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  wrapped: { flexWrap: 'wrap' },
  name: { flexShrink: 1 },
});

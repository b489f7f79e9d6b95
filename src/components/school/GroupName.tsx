import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';

type Props = {
  name: string;
  /** How many people it has, where that is known. */
  count?: number;
  unit?: string;
  color?: ComponentProps<typeof Text>['color'];
};

/** A class or a department: a long name leaves room for the number of people. */
export const GroupName = ({ name, count, unit = '', color = 'gray500' }: Props) => (
  <View style={styles.line}>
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
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', flexShrink: 1 },
  name: { flexShrink: 1 },
});

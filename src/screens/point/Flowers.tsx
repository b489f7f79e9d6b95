import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';

/** How many flowers somebody has, at the end of a row. */
export const Flowers = ({ count }: { count: number }) => (
  <View style={styles.flowers}>
    <Text variant="p5" color="gray300">
      小红花
    </Text>
    <Text variant="h2" color="warningText">
      {count}
    </Text>
  </View>
);

const styles = StyleSheet.create({ flowers: { minWidth: px(44), alignItems: 'center' } });

import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';

/** Lines such as "请假类型：" and "病假"; the text wraps beside its label. */
export function Facts({ facts }: { facts: readonly (readonly [label: string, text: string])[] }) {
  return (
    <View style={styles.facts}>
      {facts.map(([label, text]) => (
        <View key={label} style={styles.fact}>
          <Text variant="p2" color="gray300">
            {label}
          </Text>
          <Text variant="p2" style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { gap: px(8) },
  fact: { flexDirection: 'row' },
  text: { flex: 1 },
});

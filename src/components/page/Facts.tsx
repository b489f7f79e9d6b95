import { StyleSheet, View } from 'react-native';
import { copy } from '#/components/documents/copy';
import { Pressable, Text } from '#/kit';
import { fontScale, px } from '#/theme';

type Fact = readonly [label: string, text: string | undefined, canBeCopied?: 'canBeCopied'];

type Props = {
  facts: readonly Fact[];
  /** The most lines that a text may take, for use in a list. No limit by default. */
  lines?: number;
};

/** Lines with a label and a text, such as "请假类型：" and "病假". The text wraps beside its label; without a text, no line. */
export function Facts({ facts, lines }: Props) {
  return (
    <View style={styles.facts}>
      {facts.map(
        ([label, text, canBeCopied]) =>
          text != null && (
            <View key={label} style={styles.fact}>
              <Text variant="p2" color="gray300" style={styles.label}>
                {label}
              </Text>
              <Text variant="p2" numberOfLines={lines} style={styles.text}>
                {text}
              </Text>
              {canBeCopied && (
                <Pressable hitSlop={12} onPress={() => copy(text)} style={styles.copy}>
                  <Text variant="p2" color="accentText">
                    复制
                  </Text>
                </Pressable>
              )}
            </View>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { gap: px(8) },
  fact: { flexDirection: 'row' },
  label: { minWidth: 5 * px(14) * fontScale }, // five characters, as most labels have
  text: { flex: 1 },
  copy: { marginLeft: px(8) },
});

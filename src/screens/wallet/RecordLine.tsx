import { StyleSheet, View } from 'react-native';
import { copy } from '#/components/documents/copy';
import { Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  label: string;
  value?: string | number | null;
  color?: string;
  /** If set, a tap copies the value and shows this message. */
  copied?: string;
};

/** One line of a record. Its text wraps, so that a long account number can be read in full. */
export function RecordLine({ label, value, color, copied }: Props) {
  return (
    <Pressable disabled={!copied} onPress={() => copy(String(value), copied)} style={styles.line}>
      <Text variant="p2" color="gray300">
        {label}
      </Text>
      <View style={styles.end}>
        <Text variant="p2" textAlign="right" style={color ? { color } : undefined}>
          {value}
        </Text>
        {copied && (
          <Text variant="p4" color="accentText" style={styles.copy}>
            复制
          </Text>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: px(12), paddingVertical: px(10), paddingHorizontal: px(16) },
  end: { flex: 1, alignItems: 'flex-end', gap: px(4) },
  copy: { paddingHorizontal: px(8), paddingVertical: 2, borderRadius: px(4), backgroundColor: themeColors.gray50 },
});

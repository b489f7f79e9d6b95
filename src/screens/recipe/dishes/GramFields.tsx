import { StyleSheet, View } from 'react-native';
import { Text, TextInput } from '#/kit';
import { px } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import type { useGrams } from './useGrams';

type Props = Pick<ReturnType<typeof useGrams>, 'names' | 'grams' | 'change'> & {
  /** Focuses the first field. */
  autoFocus?: boolean;
};

/** Input fields for the grams of each ingredient in a dish. */
export function GramFields({ names, grams, change, autoFocus = false }: Props) {
  const keys = keysOf(names);
  return names.map((name, index) => (
    <View key={keys[index]} style={styles.row}>
      <Text variant="p1" style={styles.name}>
        {name}
      </Text>
      <GramField
        name={name}
        value={grams[index] ?? ''}
        onChange={(text) => change(index, text)}
        autoFocus={autoFocus && index === 0}
      />
    </View>
  ));
}

type FieldProps = { name: string; value: string; onChange: (text: string) => void; autoFocus?: boolean };

export const GramField = ({ name, value, onChange, autoFocus }: FieldProps) => (
  <>
    <TextInput
      boxed
      aria-label={`${name}用量`}
      keyboardType="decimal-pad"
      maxLength={6}
      textAlign="right"
      autoFocus={autoFocus}
      value={value}
      onChangeText={onChange}
      style={styles.field}
    />
    <Text variant="p1">g</Text>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8), paddingVertical: px(4), paddingHorizontal: px(16) },
  name: { flex: 1 },
  field: { width: px(100) },
});

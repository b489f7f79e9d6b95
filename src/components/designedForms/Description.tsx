import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';
import type { FormFields, FormValues } from './formSchema';
import { summaryOf } from './summaryOf';

type Props = { form?: FormFields | null; formData?: FormValues };

/** A filled form on a card: its first two answers. */
export function Description({ form, formData }: Props) {
  const lines = summaryOf(form, formData);
  if (lines.length === 0) return null;
  return (
    <View style={{ gap: px(4) }}>
      {lines.map(({ title, text }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines have no state, and two may be equal
        <View key={index} style={styles.line}>
          <Text variant="p3" color="gray300" numberOfLines={1} style={styles.title}>
            {title}：
          </Text>
          <Text variant="p3" color="gray400" numberOfLines={1} style={{ flex: 1 }}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  title: { maxWidth: px(150) },
});

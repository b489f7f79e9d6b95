import { StyleSheet, View } from 'react-native';
import type { FormField, FormFields } from '#/components/designedForms/formSchema';
import { Text } from '#/kit';
import { hairlineWidth, linesFor, px, themeColors, unitWidth } from '#/theme';

/** The first two fields of an empty form, with their hints. */
export function Description({ form }: { form?: FormFields | null }) {
  const fields = Object.entries(form ?? {}).sort(([, one], [, other]) => (one.order ?? 0) - (other.order ?? 0));
  return fields
    .slice(0, 2)
    .map(([key, field], index) => <Hint key={key} field={field} isLast={index === fields.length - 1} />);
}

function Hint({ field, isLast }: { field: FormField; isLast: boolean }) {
  const { title = '', widget, placeholder, properties } = field;
  if (widget === 'group' || widget === 'card') return <Description form={properties} />;
  if (widget === 'cardList') return null;
  return (
    <View style={[styles.field, !isLast && styles.divided]}>
      <Text variant="p3" numberOfLines={linesFor(1)}>
        {title}：
      </Text>
      <Text variant="p4" color="gray300" numberOfLines={linesFor(1)}>
        {placeholder || '请填写'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: px(2), maxWidth: 300 * unitWidth },
  divided: { paddingBottom: px(8), borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
});

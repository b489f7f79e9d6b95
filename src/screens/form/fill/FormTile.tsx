import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { FormSchema } from '#/components/designedForms/formSchema';
import { Pressable, Text } from '#/kit';
import type { PendingForm } from '#/screens/form/requests';
import { px } from '#/theme';
import { readRecord } from '#/utils/readRecord';
import { Description } from './Description';

const colours = ['#ECF2FE', '#E6F9EB', '#FDF2DD', '#FCEFE7', '#F0E6F6'];

/** A form to fill in, with its first fields. */
export function FormTile({ form, onPress }: { form: PendingForm; onPress: () => void }) {
  const [backgroundColor] = useState(() => colours[Math.floor(Math.random() * colours.length)]);
  return (
    <Pressable onPress={onPress} style={[styles.tile, { backgroundColor }]}>
      <Text variant="h3" numberOfLines={2}>
        {form.instanceName}
      </Text>
      <Description form={readRecord(form.form)?.properties as FormSchema['properties']} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { width: '48%', gap: px(8), padding: px(12), borderRadius: px(8) },
});

import { StyleSheet, View } from 'react-native';
import { Description } from '#/components/designedForms/Description';
import { FormIcon } from '#/components/designedForms/FormIcon';
import type { FormSchema } from '#/components/designedForms/formSchema';
import { ListCard } from '#/components/page/ListCard';
import { Text } from '#/kit';
import type { FormSubmission } from '#/screens/form/requests';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';
import { readRecord } from '#/utils/readRecord';

type Props = { submission: FormSubmission; onPress: () => void };

/** One submission, with its first answers. */
export function SubmissionCard({ submission, onPress }: Props) {
  const { iconUrl, instanceName, submitTime, form, content } = submission;
  return (
    <ListCard onPress={onPress}>
      <View style={styles.head}>
        <FormIcon uri={iconUrl} size={36} />
        <View style={styles.texts}>
          <Text variant="h3" numberOfLines={1}>
            {instanceName || '未命名'}
          </Text>
          <Text variant="p4" color="gray300">
            提交时间：{parseTime(submitTime, '{y}-{m}-{d} {h}:{i}')}
          </Text>
        </View>
      </View>
      <Description form={readRecord(form)?.properties as FormSchema['properties']} formData={readRecord(content)} />
    </ListCard>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  texts: { flex: 1, gap: px(2) },
});

import { StyleSheet, View } from 'react-native';
import { Picture, Pressable, Text } from '#/kit';
import type { FormSubmission } from '#/screens/form/requests';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = { submission: FormSubmission; onPress: () => void };

/** One form that was handed in, with the first answers. */
export function SubmissionCard({ submission, onPress }: Props) {
  const { iconUrl, instanceName, submitTime } = submission;
  return (
    <Pressable onPress={onPress} style={styles.card}>
      <View style={styles.head}>
        <Picture uri={imageThumbnail(iconUrl, 108, 108)} width={px(36)} height={px(36)} radius={px(8)} />
        <View style={styles.texts}>
          <Text variant="h3" numberOfLines={1}>
            {instanceName || '未命名'}
          </Text>
          <Text variant="p4" color="gray300">
            提交时间：{parseTime(submitTime, '{y}-{m}-{d} {h}:{i}')}
          </Text>
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(12), marginBottom: px(12), padding: px(16), borderRadius: px(12), backgroundColor: '#fff' },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  texts: { flex: 1, gap: px(2) },
});

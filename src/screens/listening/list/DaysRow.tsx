import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { ChoiceChip } from '#/components/controls/ChoiceChip';
import { FormItem, pickDate, Text, toast } from '#/kit';
import { px } from '#/theme';
import type { ListeningFilters } from './filters';

type Props = { filters: ListeningFilters; onChange: (fields: Partial<ListeningFilters>) => void };

/** The filter for the first and the last day. */
export function DaysRow({ filters: { startDate, endDate }, onChange }: Props) {
  const choose = async (end: 'startDate' | 'endDate', title: string, error: string) => {
    const shown = { startDate, endDate }[end];
    const date = await pickDate({ title, value: shown ? dayjs(shown).toDate() : undefined });
    if (!date) return;
    const range = { startDate, endDate, [end]: dayjs(date).format('YYYY-MM-DD') };
    if (range.endDate && range.startDate > range.endDate) toast.middle(error);
    else onChange(range);
  };
  return (
    <FormItem title="日期范围" isStacked>
      <View style={styles.days}>
        <ChoiceChip
          text={startDate}
          placeholder="开始日期"
          onPress={() => choose('startDate', '选择开始日期', '开始时间不能大于结束时间')}
        />
        <Text variant="p2">至</Text>
        <ChoiceChip
          text={endDate}
          placeholder="结束日期"
          onPress={() => choose('endDate', '选择结束日期', '结束时间不能小于开始时间')}
        />
      </View>
    </FormItem>
  );
}

const styles = StyleSheet.create({ days: { flexDirection: 'row', alignItems: 'center', gap: px(12) } });

import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Pressable, pickDate, Text } from '#/kit';
import type { ApprovalFilter } from '#/screens/workflow/requests/listQuery';
import { px, themeColors } from '#/theme';
import { dayOf } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';
import { FilterSection } from './FilterSection';

type Span = Pick<ApprovalFilter, 'startTime' | 'endTime'>;
type Props = Span & { onChange: (span: Span) => void };

/** The filter by time: from the beginning of one day to the end of another. */
export function TimeSpan({ startTime, endTime, onChange }: Props) {
  const start = startTime ? new Date(startTime * 1000) : undefined;
  const end = endTime ? new Date(endTime * 1000) : undefined;

  const limits = () => {
    const now = dayjs(platformTime());
    return { minimum: now.subtract(2, 'year').toDate(), maximum: now.toDate() };
  };
  const pickStart = async () => {
    const day = await pickDate({ title: '开始时间', value: start ?? end, ...limits(), ...(end && { maximum: end }) });
    if (day) onChange({ startTime: dayjs(day).startOf('day').unix() });
  };
  const pickEnd = async () => {
    const day = await pickDate({
      title: '结束时间',
      value: end ?? start,
      ...limits(),
      ...(start && { minimum: start }),
    });
    if (day) onChange({ endTime: dayjs(day).endOf('day').unix() });
  };
  return (
    <FilterSection title="申请时间">
      <View style={styles.field}>
        <Day time={startTime} hint="选择开始时间" onPress={pickStart} />
        <Text variant="p2" color="gray300">
          -
        </Text>
        <Day time={endTime} hint="选择结束时间" onPress={pickEnd} />
      </View>
    </FilterSection>
  );
}

const Day = ({ time, hint, onPress }: { time?: number; hint: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.day}>
    <Text variant="p2" color={time ? 'gray500' : 'gray300'}>
      {dayOf(time) ?? hint}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: px(40),
    borderRadius: px(20),
    backgroundColor: themeColors.gray50,
  },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center', height: px(40) },
});

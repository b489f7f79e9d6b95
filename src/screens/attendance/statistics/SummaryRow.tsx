import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Collapse, Text } from '#/kit';
import type { MonthSummary } from '#/screens/attendance/requests/statistics';
import { px, themeColors } from '#/theme';
import { filterSortWeekday } from '#/utils/dates';

const inDays = ['出勤', '休息', '缺勤'];
const withMinutes = ['迟到', '早退', '请假'];

/** One kind of result in a month, such as "迟到", with its count. A tap shows the days. */
export function SummaryRow({ title, value, addValue, dayList }: MonthSummary) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Collapse
      title={`${title} ${value ?? 0} ${inDays.includes(title) ? '天' : '次'}`}
      value={addValue ? `${addValue}分钟` : undefined}
      isOpen={isOpen}
      onToggle={() => setIsOpen(!isOpen)}
    >
      <View style={styles.days}>
        {(dayList ?? []).map(({ day, week, value: minutes }) => (
          <Text key={day} variant="p2" color="gray400">
            {`${day} (${filterSortWeekday(week)})`}
            {withMinutes.includes(title) && minutes !== 0 && ` ${title}${minutes}分钟`}
          </Text>
        ))}
      </View>
    </Collapse>
  );
}

const styles = StyleSheet.create({
  days: { gap: px(10), paddingVertical: px(12), paddingHorizontal: px(16), backgroundColor: themeColors.gray50 },
});

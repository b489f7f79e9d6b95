import { StyleSheet, View } from 'react-native';
import { push } from '#/components/navigation/navigate';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import type { RequestState } from '#/components/requests/useRequest';
import { Arrow, Pressable, Text } from '#/kit';
import type { MonthCounts } from '#/screens/attendance/requests/records';
import { TileRow } from '#/screens/attendance/TileRow';
import { tilesOf } from '#/screens/attendance/tiles';
import { Analytics } from '#/services/analytics/Analytics';
import { px, themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import type { Person } from './person';

type Props = {
  month: string;
  person: Person;
  request: RequestState<{ counts: MonthCounts }>;
};

/** The totals of a person's month. A tap opens the monthly summary. */
export function MonthCountsRow({ month, person, request }: Props) {
  const { data, hasFailed, isLoading, reload } = request;
  const answers = useAnswerCache();
  if (hasFailed && !isLoading && !data)
    return (
      <Pressable onPress={() => answers.retry(reload)} style={[styles.row, styles.failed]}>
        <Text variant="p2" color="gray300">
          本月统计获取失败，
        </Text>
        <Text variant="p2" color="accentText">
          点击重试
        </Text>
      </Pressable>
    );

  const openSummary = () => {
    if (!isTeacher) Analytics.track('signIn_summarize_click');
    push('AttendanceStack', {
      screen: 'MonthlySummaryScreen',
      params: { userId: person.userId, userType: person.role, date: month, name: person.name },
    });
  };
  return (
    <Pressable onPress={openSummary} style={styles.row}>
      <View style={styles.counts}>
        <TileRow
          tiles={tilesOf(data?.counts, [
            ['出勤', 'attendCount', '天'],
            ['缺勤', 'absenteeismCount', '天'],
            ['请假', 'leaveCount', '次'],
            ['迟到', 'beLateCount', '次'],
            ['早退', 'leaveEarlyCount', '次'],
            ['缺卡', 'missCount', '次'],
          ])}
        />
      </View>
      <Arrow />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: px(68),
    marginHorizontal: px(16),
    marginVertical: px(8),
    paddingHorizontal: px(8),
    borderRadius: px(12),
    backgroundColor: themeColors.gray50,
  },
  failed: { justifyContent: 'center' },
  counts: { flex: 1 },
});

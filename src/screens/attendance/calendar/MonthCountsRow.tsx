import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { push } from '#/components/navigation/navigate';
import type { RequestState } from '#/components/requests/useRequest';
import { Pressable, Text } from '#/kit';
import type { MonthCounts } from '#/screens/attendance/requests/records';
import { TileRow } from '#/screens/attendance/TileRow';
import { Analytics } from '#/services/analytics/Analytics';
import { px, themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import type { Person } from './person';

type Props = {
  month: string;
  person: Person;
  request: RequestState<{ counts?: MonthCounts }>;
};

const counted = [
  { title: '出勤', unit: '天', field: 'attendCount' },
  { title: '缺勤', unit: '天', field: 'absenteeismCount' },
  { title: '请假', unit: '次', field: 'leaveCount' },
  { title: '迟到', unit: '次', field: 'beLateCount' },
  { title: '早退', unit: '次', field: 'leaveEarlyCount' },
  { title: '缺卡', unit: '次', field: 'missCount' },
] as const;

/** What a person's month comes to; it leads to the summary with all days. */
export function MonthCountsRow({ month, person, request }: Props) {
  const { data, hasFailed, isLoading, reload } = request;
  if (hasFailed && !isLoading && !data)
    return (
      <Pressable onPress={reload} style={[styles.row, styles.failed]}>
        <Text variant="p2" color="gray300">
          本月统计获取失败，
        </Text>
        <Text variant="p2" color="primary200">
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
          tiles={counted.map(({ field, ...tile }) => ({ ...tile, number: data ? (data.counts?.[field] ?? 0) : '-' }))}
        />
      </View>
      <Image source={commonImages.rightArrowIcon} style={styles.arrow} />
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
  arrow: { width: px(12), height: px(12), resizeMode: 'contain' },
});

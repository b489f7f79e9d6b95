import { StyleSheet, View } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import { NoData } from '#/components/requests/RefreshListView';
import { useRequest } from '#/components/requests/useRequest';
import { useWaitForRequests } from '#/components/requests/WaitForRequests';
import { Text } from '#/kit';
import { useAdRules } from '#/screens/attendance/calendar/CalendarAd';
import type { Person } from '#/screens/attendance/calendar/person';
import { dayQuery } from '#/screens/attendance/calendar/questions';
import { getPersonalWorkTime, type LeaveEntry, personalCheckinList } from '#/screens/attendance/requests/records';
import { px, themeColors } from '#/theme';
import { leaveTypeFilter } from '#/utils/codeTables';
import { AttendanceRecordItem } from './AttendanceRecordItem';

type Props = {
  date: string;
  person: Person;
  /** False while the user is still tapping through the days: requests wait until it is true. */
  isStable: boolean;
};

/** One person's day: shifts, leaves and punches. */
export function DayNotes({ date, person, isStable }: Props) {
  const query = dayQuery(person, date);
  const shifts = useRequest(getPersonalWorkTime, [query], { isWaiting: !isStable });
  const times = shifts.data ?? [];
  const day = useWaitForRequests(
    [shifts, useAdRules()],
    useRequest(personalCheckinList, [query], { isWaiting: !isStable }),
  );

  return (
    <View style={styles.day}>
      <Loaded request={day} isSmall>
        {({ classes, leave }) => (
          <>
            {classes.length === 0 && <NoData noDataText="暂无没有相关数据" />}
            {times.length > 0 && <ShiftTimes times={times} />}
            {leave.map((entry) => (
              <LeaveLine key={entry.startTime + entry.endTime} leave={entry} />
            ))}
            {classes.map((record) => (
              <AttendanceRecordItem
                key={record.recordId}
                curUserRole={person.role}
                curUserId={person.userId}
                curDate={date}
                recordsItem={record}
              />
            ))}
          </>
        )}
      </Loaded>
    </View>
  );
}

const ShiftTimes = ({ times }: { times: readonly string[] }) => (
  <View style={styles.shifts}>
    <Text variant="p2">当前班次：</Text>
    {times.map((time) => (
      <Text key={time} variant="p2" color="gray400">
        {time}
      </Text>
    ))}
  </View>
);

const LeaveLine = ({ leave: { leaveType, startTime, endTime } }: { leave: LeaveEntry }) => (
  <View style={styles.leave}>
    <View style={styles.dot} />
    <Text variant="p3" color="gray400" style={styles.leaveText}>
      {leaveTypeFilter(leaveType)}：{startTime}——{endTime}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  // Room for the loading state.
  day: { flexGrow: 1, minHeight: px(160), paddingTop: px(8) },
  shifts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: px(8),
    marginHorizontal: px(16),
    marginBottom: px(8),
    padding: px(12),
    borderRadius: px(8),
    backgroundColor: themeColors.gray50,
  },
  leave: { flexDirection: 'row', alignItems: 'center', gap: px(10), paddingHorizontal: px(16), paddingVertical: px(6) },
  dot: { width: px(8), height: px(8), borderRadius: px(4), backgroundColor: themeColors.primaryColor },
  leaveText: { flex: 1 },
});

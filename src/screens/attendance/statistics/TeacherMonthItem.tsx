import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Title } from '#/components/page/Title';
import { Arrow, Card } from '#/kit';
import type { PersonCounts } from '#/screens/attendance/requests/statistics';
import { TileRow } from '#/screens/attendance/TileRow';
import { tilesOf } from '#/screens/attendance/tiles';
import { px } from '#/theme';
import { openMonthOf } from './openStatistics';

type Props = { row: PersonCounts; month: string };

/** One member of staff with their counts for a month. A tap opens their calendar. */
export const TeacherMonthItem = memo(function TeacherMonthItem({ row, month }: Props) {
  return (
    <Card style={styles.card} onPress={() => openMonthOf(1, row, month)}>
      <View style={styles.head}>
        <View style={styles.name}>
          <Title name={row.name} />
        </View>
        <Arrow />
      </View>
      <TileRow
        tiles={tilesOf(row.count, [
          ['已出勤', 'attendance', '天'],
          ['缺勤', 'unAttendance', '天'],
          ['请假', 'leave', '次'],
          ['迟到', 'beLated', '次'],
          ['早退', 'leaveEarly', '次'],
          ['缺卡', 'miss', '次'],
        ])}
      />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { marginBottom: px(12), padding: 0, paddingBottom: px(16) },
  head: { flexDirection: 'row', alignItems: 'center', paddingRight: px(16) },
  name: { flex: 1 },
});

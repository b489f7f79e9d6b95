import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Arrow, Avatar, Card, Text } from '#/kit';
import type { PersonCounts } from '#/screens/attendance/requests/statistics';
import type { Role } from '#/screens/attendance/requests/types';
import { TileRow } from '#/screens/attendance/TileRow';
import { tilesOf } from '#/screens/attendance/tiles';
import { px } from '#/theme';
import { openMonthOf } from './openStatistics';

type Props = { row: PersonCounts; type: Role; month: string };

/** One person's counts for a month. A tap opens their calendar. */
export const MonthStatisticsItem = memo(function MonthStatisticsItem({ row, type, month }: Props) {
  const { name, avatar, count } = row;
  return (
    <Card style={styles.card} onPress={() => openMonthOf(type, row, month)}>
      <View style={styles.person}>
        <Avatar size={px(36)} uri={avatar} fallback={commonImages.babyHeaderIcon} />
        <Text variant="p3" numberOfLines={1}>
          {name}
        </Text>
      </View>
      <View style={styles.tiles}>
        <TileRow
          tiles={tilesOf(count, [
            ['出勤', 'attendance', '天'],
            ['缺勤', 'unAttendance', '天'],
            ['请假', 'leave', '天'],
            ['迟到', 'beLated', '次'],
            ['早退', 'leaveEarly', '次'],
            ['缺卡', 'miss', '次'],
          ])}
        />
      </View>
      <Arrow />
    </Card>
  );
});

const HEIGHT = px(84);
const GAP = px(8);
/** From the top of one row to that of the next. */
export const ROW_STEP = HEIGHT + GAP;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: HEIGHT,
    marginBottom: GAP,
    padding: 0,
    paddingRight: px(10),
  },
  person: { width: px(72), alignItems: 'center', gap: px(6), paddingHorizontal: px(6) },
  tiles: { flex: 1 },
});

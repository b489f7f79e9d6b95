import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Arrow, Card, Text } from '#/kit';
import type { DateType } from '#/screens/attendance/DayMonthSwitch';
import type { ClassCounts } from '#/screens/attendance/requests/statistics';
import { TileRow } from '#/screens/attendance/TileRow';
import { px } from '#/theme';
import { classTotals, rateText } from './counts';
import { openStatistics } from './openStatistics';

type Props = { row: ClassCounts; dateType: DateType; date: string };

/** One class with its counts. A tap opens the list of its children. */
export const ClassStatisticsItem = memo(function ClassStatisticsItem({ row, dateType, date }: Props) {
  const { classId, title, gradeId, gradeName } = row;
  const { rate, tiles } = classTotals(row);
  return (
    <Card
      style={styles.card}
      onPress={() => openStatistics(2, dateType, date, { classId, className: title, gradeId, gradeName })}
    >
      <View style={styles.head}>
        <Text variant="h2" numberOfLines={1} style={styles.name}>
          {title}
        </Text>
        <Text variant="p3" color="gray400">
          出勤率 <Text color="accentText">{rateText(rate)}</Text>
        </Text>
        <Arrow />
      </View>
      <TileRow tiles={tiles} />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: px(16), marginBottom: px(12), paddingHorizontal: px(6) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(8), paddingHorizontal: px(10) },
  name: { flex: 1 },
});

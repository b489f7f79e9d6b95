import { View } from 'react-native';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Pressable, Text } from '#/kit';
import { DateSwitcher } from '#/screens/attendance/DateSwitcher';
import { getDayMonthStatistic, getMonthAttendanceStat } from '#/screens/attendance/requests/statistics';
import { px } from '#/theme';
import { classTotals } from './counts';
import { openStatistics } from './openStatistics';
import { SchoolBlock } from './SchoolBlock';
import type { StatisticsProps } from './StudentStatistics';
import { TeacherMonthItem } from './TeacherMonthItem';

/** How many of the staff came; for a month also the counts of each person. */
export function TeacherStatistics({ dateType, currDateText, isStable, changeDate }: StatisticsProps) {
  const isMonth = dateType === 2;
  const school = useRequest(
    getDayMonthStatistic,
    [isMonth ? 'peopleMonth' : 'peopleDay', { date: currDateText, statisRole: 1 }],
    { isWaiting: !isStable },
  );
  const staff = useRequest(getMonthAttendanceStat, ['staffStat', { isDay: 0, date: currDateText, keyword: '' }], {
    when: isMonth,
    isWaiting: !isStable,
  });
  const reload = () => Promise.all([school.reload(), isMonth && staff.reload()]);

  return (
    <>
      <DateSwitcher dateType={dateType} currDateText={currDateText} changeCurrDate={changeDate} />
      <PagedList
        request={{ ...(isMonth ? staff : school), reload }}
        data={isMonth ? (staff.data ?? []) : []}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <TeacherMonthItem row={item} month={currDateText} />}
        ListHeaderComponent={
          <SchoolBlock
            type={1}
            dateType={dateType}
            request={school}
            totalsOf={([counts = {}]) => classTotals(counts)}
            onPress={() => openStatistics(1, dateType, currDateText)}
          >
            {!isMonth && <MoreLink onPress={() => openStatistics(1, dateType, currDateText)} />}
          </SchoolBlock>
        }
        emptyDataText="暂时没有相关数据"
        // For a day the list has no rows: the block above shows everything, so there is no "empty" text.
        {...(!isMonth && { ListEmptyComponent: <View /> })}
        contentContainerStyle={{ flexGrow: 1, padding: px(12) }}
      />
    </>
  );
}

const MoreLink = ({ onPress }: { onPress: () => void }) => (
  <Pressable hitSlop={8} onPress={onPress} style={{ alignSelf: 'center', paddingTop: px(12) }}>
    <Text variant="p2" color="accentText">
      查看更多
    </Text>
  </Pressable>
);

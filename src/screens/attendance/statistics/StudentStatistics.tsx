import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { DateSwitcher } from '#/screens/attendance/DateSwitcher';
import type { DateType } from '#/screens/attendance/DayMonthSwitch';
import { getDayMonthStatistic, getHomeStatistic } from '#/screens/attendance/requests/statistics';
import { isPrincipal, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { ClassStatisticsItem } from './ClassStatisticsItem';
import { schoolTotals } from './counts';
import { openStatistics } from './openStatistics';
import { SchoolBlock } from './SchoolBlock';

/** The props of both views of the statistics. */
export type StatisticsProps = {
  dateType: DateType;
  /** The day "YYYY-MM-DD", or the month "YYYY-MM", that is shown. */
  currDateText: string;
  /** False while the user is still tapping through the days: requests wait until it is true. */
  isStable: boolean;
  changeDate: (date: string) => void;
};

/** How many children came, by class; for principals also in the whole school. */
export function StudentStatistics({ dateType, currDateText, isStable, changeDate }: StatisticsProps) {
  const showsSchool = userStore(isPrincipal);
  const school = useRequest(getHomeStatistic, [{ date: currDateText, isDay: dateType === 1 ? 1 : 0 }], {
    when: showsSchool,
    isWaiting: !isStable,
  });
  const kind = dateType === 1 ? ('peopleDay' as const) : ('peopleMonth' as const);
  const classes = usePaging(
    getDayMonthStatistic,
    (page) => [kind, { date: currDateText, statisRole: 2 as const, ...page }],
    { isWaiting: !isStable },
  );
  const reload = () => Promise.all([classes.reload(), showsSchool && school.reload()]);

  return (
    <>
      <DateSwitcher dateType={dateType} currDateText={currDateText} changeCurrDate={changeDate} />
      <PagedList
        request={{ ...classes, reload }}
        keyExtractor={({ classId }) => String(classId)}
        renderItem={({ item }) => <ClassStatisticsItem row={item} dateType={dateType} date={currDateText} />}
        ListHeaderComponent={
          showsSchool ? (
            <SchoolBlock
              type={2}
              dateType={dateType}
              request={school}
              totalsOf={schoolTotals}
              onPress={() => openStatistics(2, dateType, currDateText)}
            />
          ) : undefined
        }
        emptyDataText="暂时没有相关数据"
        contentContainerStyle={{ flexGrow: 1, padding: px(12) }}
      />
    </>
  );
}

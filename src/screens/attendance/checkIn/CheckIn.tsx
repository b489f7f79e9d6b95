/*
 * A paged list of one day's punches for one role, with the day switcher, a link to the daily
 * statistics and the filters as its header. The date, the search text and the confirmed selections
 * are state of the component, and together they form the request's arguments. The prefetch builds
 * the arguments of the first page on its own, so the two have to be kept in step.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { useIsStable } from '#/components/controls/useAntiShake';
import { useSearchText } from '#/components/controls/useSearchText';
import { push } from '#/components/navigation/navigate';
import { PagedList } from '#/components/requests/PagedList';
import { prefetchPaging, usePaging } from '#/components/requests/usePaging';
import { ListRow } from '#/kit';
import { PunchRecordItem } from '#/screens/attendance/calendar/day/PunchRecordItem';
import { DateSwitcher } from '#/screens/attendance/DateSwitcher';
import { FilterBar } from '#/screens/attendance/filter/FilterBar';
import { classIdsOf, noClasses, staffIdsOf } from '#/screens/attendance/filter/selection';
import { recordList } from '#/screens/attendance/requests/records';
import type { AttendanceRecord, Role } from '#/screens/attendance/requests/types';
import { today, useDay } from '#/services/useToday';
import { px } from '#/theme';

/**
 * The prefetch and the screen share this size, so that both ask for the same first page. It is
 * also the number of rows in the first render.
 */
const PAGE = 20;

/** For `prefetch` in a stack's table: the first page of today's punches. */
export const prefetchPunches = (type: Role) =>
  prefetchPaging(
    recordList,
    (page) => [{ ...page, keyword: '', classIds: [], userIds: [], roleType: type, date: today() }],
    PAGE,
  );

/** The punches of a day, of all staff or of all children. */
export function CheckIn({ type }: { type: Role }) {
  const [date, setDate] = useDay();
  const search = useSearchText();
  const [classGrade, setClassGrade] = useState(noClasses);
  const [personnel, setPersonnel] = useState({});

  // Paging waits while the date is unstable, so that days which are merely passed through needn't
  // be loaded.
  const isStable = useIsStable(date);
  // The prefetch spells out the unfiltered values of these fields. A field added here has to be
  // added there too, or the two requests differ.
  const filter = { keyword: search.keyword, classIds: classIdsOf(classGrade), userIds: staffIdsOf(personnel) };
  const records = usePaging(recordList, (page) => [{ ...page, ...filter, roleType: type, date }], {
    pageSize: PAGE,
    isWaiting: !isStable,
  });
  // Keeps its identity until the role or date changes, so typing in the search box doesn't hand
  // the list a new row renderer.
  const renderPunch = useCallback(
    ({ item }: { item: AttendanceRecord }) => (
      <View style={{ paddingHorizontal: px(16) }}>
        <PunchRecordItem item={item} type={type} currDateText={date} />
      </View>
    ),
    [type, date],
  );

  return (
    <PagedList
      request={records}
      keyExtractor={({ recordId }) => String(recordId)}
      renderItem={renderPunch}
      emptyDataText="暂时没有相关数据"
      initialNumToRender={PAGE}
      keyboardShouldPersistTaps="handled"
      _ListHeaderComponent={
        <>
          <DateSwitcher currDateText={date} changeCurrDate={setDate} />
          <ListRow
            title={type === 1 ? '老师点名' : '宝贝点名'}
            value="点名、补签"
            onPress={() => push('AttendanceStack', { screen: 'DailyStatisticsScreen', params: { type } })}
          />
          <ListRow title="签到记录" />
          <FilterBar
            search={search}
            classGradeSelection={type === 2}
            classGrade={classGrade}
            personnelSelection={type === 1}
            personnel={personnel}
            confirmHandel={(selection) => {
              // Selections reach the request only on confirmation. Setting both in one handler
              // lets React batch them into one change of the filter.
              setClassGrade(selection.classGrade);
              setPersonnel(selection.personnel);
            }}
          />
        </>
      }
    />
  );
}

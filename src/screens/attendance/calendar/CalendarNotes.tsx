import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsStable } from '#/components/controls/useAntiShake';
import type { FeedAdHandle } from '#/components/media/FeedAd';
import { useRequest } from '#/components/requests/useRequest';
import { ScrollView } from '#/kit';
import { getAttendanceCalendar } from '#/screens/attendance/requests/records';
import { useDay } from '#/services/useToday';
import { px } from '#/theme';
import { isTeacher } from '#/utils/build';
import { AttendanceCalendar } from './AttendanceCalendar';
import { CalendarAd } from './CalendarAd';
import { DayNotes } from './day/DayNotes';
import { MonthCountsRow } from './MonthCountsRow';
import type { CalendarParams } from './person';
import { monthQuery } from './questions';
import { usePerson } from './usePerson';
import { WeeklyReportCard } from './WeeklyReportCard';

type Props = Partial<CalendarParams> & { showWeeklyReport?: boolean };

/** One person's attendance: the month, and what happened on the day that is chosen in it. */
export function CalendarNotes({ showWeeklyReport = false, date: initialDate, ...personParams }: Props) {
  const person = usePerson(personParams);
  const [date, setDate] = useDay(initialDate);
  const [isWeek, setIsWeek] = useState(true);
  const ad = useRef<FeedAdHandle>(null);
  const isStable = useIsStable(date);
  const isMonthStable = useIsStable(date.slice(0, 7));
  const month = useRequest(getAttendanceCalendar, [monthQuery(person, date)], { isWaiting: !isMonthStable });

  const choose = (day: string) => {
    setDate(day);
    ad.current?.reLoadAd();
  };

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <AttendanceCalendar
        startDate={date}
        weekMode={isWeek}
        normalDay={month.data?.calendar ?? []}
        onChangeMonth={choose}
        onChangeDate={choose}
        toggleShowWeek={() => setIsWeek(!isWeek)}
      />
      <MonthCountsRow month={date.slice(0, 7)} person={person} request={month} />
      {showWeeklyReport && <WeeklyReportCard />}
      {!isTeacher && <CalendarAd ref={ad} />}
      <DayNotes date={date} person={person} isStable={isStable} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: px(24) },
});

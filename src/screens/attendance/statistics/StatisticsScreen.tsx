import { useEffect, useState } from 'react';
import { useIsStable } from '#/components/controls/useAntiShake';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderRight } from '#/components/navigation/useHeaderRight';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { type DateType, DayMonthSwitch } from '#/screens/attendance/DayMonthSwitch';
import { TabBarCustom } from '#/screens/attendance/TabBarCustom';
import { hasPermission, reportUMeng } from '#/services/host';
import { useDay } from '#/services/useToday';
import { isPrincipal, userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { dayToOpen } from './counts';
import { StudentStatistics } from './StudentStatistics';
import { TeacherStatistics } from './TeacherStatistics';

/** The attendance of a day or a month, of children and of staff, as far as the user has the permission. */
export function StatisticsScreen({ route }: ScreenProps<'AttendanceTab', { tabIndex: string }>) {
  const [dateType, setDateType] = useState<DateType>(1);
  // Always a day, also while its month is shown: switching back to days shows the same day again.
  const [day, setDay] = useDay();
  useEffect(() => reportUMeng('signIn_statistics'), []);

  const allowed = views.filter(({ permission }) => hasPermission(permission));
  const [first] = allowed;
  const hasOneView = allowed.length === 1;
  useTitle(hasOneView ? first?.pageTitle : first ? undefined : '统计');
  // Without tabs, the day/month switch is in the header.
  useHeaderRight(hasOneView && <DayMonthSwitch type={dateType} onDateType={setDateType} />);

  const currDateText = dateType === 1 ? day : day.slice(0, 7);
  const isStable = useIsStable(currDateText);
  const viewProps = {
    dateType,
    currDateText,
    isStable,
    // Choosing the same month again keeps the day.
    changeDate: (date: string) => date !== currDateText && setDay(dateType === 1 ? date : dayToOpen(date)),
  };
  const initialView = userStore(isPrincipal) ? views[Number(route.params?.tabIndex ?? 0)] : undefined;
  return (
    <Container inTab backgroundColor={themeColors.gray50}>
      {first && hasOneView && <first.View {...viewProps} />}
      {allowed.length > 1 && (
        <TabView
          routes={views}
          initialTab={initialView?.key}
          renderTabBar={(bar) => <TabBarCustom {...bar} hasDate dateType={dateType} onDateType={setDateType} />}
          renderScene={({ View }) => <View {...viewProps} />}
        />
      )}
    </Container>
  );
}

const views = [
  {
    key: 'children',
    title: '宝贝',
    pageTitle: '宝贝统计',
    permission: 'baby_statistics',
    View: StudentStatistics,
  },
  { key: 'staff', title: '老师', pageTitle: '老师统计', permission: 'teacher_statistics', View: TeacherStatistics },
] as const;

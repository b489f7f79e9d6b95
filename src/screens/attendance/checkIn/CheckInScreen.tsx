/*
 * Chooses between a bare calendar and a set of tabs, depending on how many punch lists the user
 * may see. With none, the calendar fills the page; otherwise the lists come first and the same
 * calendar is the last tab.
 */
import { useEffect, useState } from 'react';
import type { ScreenRoute } from '#/components/navigation/featureStack';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { CalendarNotes } from '#/screens/attendance/calendar/CalendarNotes';
import { TabBarCustom } from '#/screens/attendance/TabBarCustom';
import { reportUMeng } from '#/services/host';
import { userStore } from '#/store/userStore';
import { isTeacher } from '#/utils/build';
import { CheckIn } from './CheckIn';
import { type CheckInParams, checkInLists } from './checkInLists';

/** Parents see their child's calendar. Staff see the punches that they have permission for, and their own calendar. */
export function CheckInScreen({ route }: { route: ScreenRoute<CheckInParams> }) {
  // The tab index is split off, so that the calendar gets only its own params.
  const { checkInTabIndex, ...calendarParams } = route.params ?? {};
  const user = userStore();
  // The lazy initializer checks permissions once per mount, so the tabs can't change while the
  // screen is open.
  const [lists] = useState(() => checkInLists(user));
  useEffect(() => reportUMeng('signIn_homepage'), []);

  const calendar = <CalendarNotes {...calendarParams} showWeeklyReport={!isTeacher} />;
  return (
    <Container inTab>
      {lists.length === 0 ? (
        calendar
      ) : (
        <TabView
          routes={[...lists, ownTab]}
          initialTab={checkInTabIndex ? ownTab.key : undefined}
          renderTabBar={(props) => <TabBarCustom {...props} />}
          renderScene={({ role }) => (role ? <CheckIn type={role} /> : calendar)}
        />
      )}
    </Container>
  );
}

/**
 * The undefined `role` is what makes `renderScene` show the calendar. The key must differ from
 * those in `checkInLists`.
 */
const ownTab = { key: 'keys3', title: '我的', role: undefined };

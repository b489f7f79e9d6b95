import { type Prefetch, prefetchRequest } from '#/components/requests/useRequest';
import { getAttendanceCalendar, getPersonalWorkTime, personalCheckinList } from '#/screens/attendance/requests/records';
import { openingDay } from '#/services/useToday';
import { type CalendarParams, type Person, personOf } from './person';

/** The argument of `getAttendanceCalendar` for the month of `day`. */
export const monthQuery = ({ userId, role }: Person, day: string) => ({
  month: day.slice(0, 7),
  statisUser: userId,
  statisRole: role,
});

/** The argument of the requests for one day. */
export const dayQuery = ({ userId, role }: Person, day: string) => ({ date: day, userId, userRole: role });

/** For `prefetch` in a stack's table: the first requests of `CalendarNotes`. */
export const prefetchCalendar =
  (params: Partial<CalendarParams>): Prefetch =>
  async (cache, sender) => {
    const person = personOf(sender.user, params);
    const day = openingDay(params.date);
    const requests = [
      prefetchRequest(getAttendanceCalendar, [monthQuery(person, day)]),
      prefetchRequest(personalCheckinList, [dayQuery(person, day)]),
      prefetchRequest(getPersonalWorkTime, [dayQuery(person, day)]),
    ];
    await Promise.all(requests.map((prefetch) => prefetch(cache, sender)));
  };

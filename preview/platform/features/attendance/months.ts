import { moment } from '../../core/calendar.ts';
import { id, month, read } from '../../core/fields.ts';
import { type Call, route } from '../../core/router.ts';
import { type Day, type Result, readAttendance } from './attendance.ts';
import { asClassCounts, countDays, isAbsent, isOnLeave, isPresent } from './counts.ts';
import { personOf, role } from './people.ts';
import { minutesBetween, workMinutesOn } from './shifts.ts';

/** One person's month. */
export const monthRoutes = [
  route('get', '/v1/affairs/attendance/statistic/calendar', (call) => {
    const { days } = readMonth(call);
    return { data: { calendar: days.map(calendarDay), attendCount: [asClassCounts(countDays(days))] } };
  }),

  route('get', '/v1/affairs/attendance/statistic/myMonthStat', (call) => {
    const { days, role } = readMonth(call);
    const counts = countDays(days);
    const leaveMinutes = ({ date, leaves }: Day) =>
      sum(leaves.map(({ startTime, endTime }) => workMinutesOn(role, date, startTime, endTime)));
    return {
      data: [
        summary('出勤', counts.attendance, days.filter(isPresent)),
        summary('休息', days.filter(isDayOff).length, days.filter(isDayOff)),
        summary('缺勤', counts.unAttendance, days.filter(isAbsent)),
        summary('迟到', counts.beLated, days.filter(has(2)), minutesLateOrEarly(2)),
        summary('早退', counts.leaveEarly, days.filter(has(3)), minutesLateOrEarly(3)),
        summary(
          '缺卡',
          counts.miss,
          days.filter((day) => has(4)(day) && !isAbsent(day)),
        ),
        summary('请假', counts.leave, days.filter(isOnLeave), leaveMinutes),
      ],
    };
  }),
];

function readMonth(call: Call) {
  const requested = read(call.query, {
    month: month('月份'),
    statisUser: id('人员'),
    statisRole: role,
  });
  const person = personOf(call, requested.statisRole, requested.statisUser);
  return { days: readAttendance(call.world).monthOf(requested.month)(person), role: requested.statisRole };
}

const calendarDay = (day: Day) => ({
  day: Number(day.date.slice(8)),
  startTime: day.results.find(({ slot, punch }) => punch && !slot.isEnd)?.punch?.time ?? '',
  endTime: day.results.findLast(({ slot, punch }) => punch && slot.isEnd)?.punch?.time ?? '',
  isWork: isDayOff(day) ? 0 : 1,
  status: isAbsent(day) ? 2 : 1,
});

const summary = (title: string, value: number, days: Day[], minutesOf: (day: Day) => number = () => 0) => ({
  title,
  value,
  addValue: sum(days.map(minutesOf)) || '',
  dayList: days.map((day) => ({ day: day.date, week: moment(day.date).day() || 7, value: minutesOf(day) })),
});

const isDayOff = ({ results }: Day) => results.length === 0;
const has = (status: Result['status']) => (day: Day) => day.results.some((result) => result.status === status);

/** How many minutes somebody was late or early. */
const minutesLateOrEarly =
  (status: Result['status']) =>
  ({ results }: Day) =>
    sum(
      results.map(({ slot, punch, ...result }) =>
        result.status === status && punch ? Math.abs(minutesBetween(slot.time, punch.time)) : 0,
      ),
    );

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

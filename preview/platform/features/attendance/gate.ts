import { date, dateTime, id, read, timeOfDay } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { staffRoute } from '../../core/router.ts';
import { attendance, type Result, readAttendance } from './attendance.ts';
import { peopleOf, role, visibleClasses } from './people.ts';
import { recordIdOf, sources } from './records.ts';
import { slotsOf } from './shifts.ts';

/** Who passes the gate, and when. */
export const gateRoutes = [
  staffRoute('get', '/api/attendance/record/inOut', (call) => {
    const range = read(call.query, {
      date: date('日期'),
      start_time: timeOfDay('开始时间'),
      end_time: timeOfDay('结束时间'),
    });
    const { dayOf } = readAttendance(call.world);
    const children = peopleOf(call, 2).map((child) => ({ child, results: dayOf(child, range.date).results }));
    const hasPassed = ({ punch }: Result) =>
      punch !== undefined && range.start_time <= punch.time && punch.time <= range.end_time;

    const byClass = (isEnd: boolean) =>
      visibleClasses(call).map(({ id: classId, name: className }) => {
        const userList = children
          .filter(({ child }) => child.classId === classId)
          .filter(({ results }) => results.some((result) => result.slot.isEnd === isEnd && hasPassed(result)))
          .map(({ child: { id, name, avatar } }) => ({ id, name, avatar }));
        // The app highlights a class of which nobody has passed.
        return { classId, className, avatar: '', count: userList.length, emphasize: userList.length === 0, userList };
      });
    return { data: { inList: byClass(false), outList: byClass(true) } };
  }),

  /** A punch by the machine at the gate. Journeys use it to let people come and go. */
  staffRoute('post', '/v1/affairs/attendance/machine/punch', ({ world, body }) => {
    const { userId, userRole, signTime } = read(body, {
      userId: id('人员'),
      userRole: role,
      signTime: dateTime('打卡时间'),
    });
    const [day = '', time] = [signTime.slice(0, 10), signTime.slice(11, 16)];
    const slot = slotsOf(userRole).findLast(({ opens }) => opens <= time) ?? refuse(400, '未到打卡时间');
    const { punches } = attendance(world);
    const record = recordIdOf(userRole, userId, day, slot.timeSlotNum);
    // The first punch counts for coming, the last one for leaving.
    if (slot.isEnd || !punches.get(record)) {
      punches.set(record, { time, source: sources.machine, machine: '人脸考勤机' });
    }
  }),
];

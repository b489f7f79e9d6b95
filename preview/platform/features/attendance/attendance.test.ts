import { afterEach, beforeEach, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/contactList/requests/students.ts')),
  ...(await import('#/services/requests/school.ts')),
  ...(await import('#/screens/attendance/requests/leave.ts')),
  ...(await import('#/screens/attendance/requests/checkIn.ts')),
  ...(await import('#/screens/attendance/requests/records.ts')),
  ...(await import('#/screens/attendance/requests/statistics.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
let principal: Awaited<ReturnType<typeof takePhone>>;
const takePhone = (name: string) => school.phone(name, load);
beforeEach(async () => {
  school = await openSchool('usual', '2026-11-30 18:00');
  principal = await takePhone('principal');
});
afterEach(() => school.close());

const sum = (rows: object[], names: string[]) =>
  names.map((name) => rows.reduce((total, row) => total + ((row as Record<string, number>)[name] ?? 0), 0));

test('the attendance statistics of the school, the classes, the children and the days have the same totals', async () => {
  const bySchool = ['headCount', 'attendance', 'unAttendance', 'leave', 'beLated', 'leaveEarly', 'miss'];
  const byClass = [
    'headCount',
    'attendCount',
    'absenteeismCount',
    'leaveCount',
    'beLateCount',
    'leaveEarlyCount',
    'missCount',
  ];
  const page = { page: 1, pageSize: 10, statisRole: 2 } as const;
  const month = '2026-11';
  const ofMonth = await principal.getHomeStatistic({ date: month, isDay: 0 });
  const classes = await principal.getDayMonthStatistic('peopleMonth', { date: month, ...page });
  expect(sum(classes, byClass)).toEqual(sum([ofMonth], bySchool));

  const days = Array.from({ length: 30 }, (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`);
  const ofDays = await Promise.all(days.map((date) => principal.getHomeStatistic({ date, isDay: 1 })));
  expect(sum(ofDays, bySchool)).toEqual(sum([ofMonth], bySchool));

  const [first] = classes;
  const children = await principal.getMonthAttendanceStat('classStudentMonth', {
    month,
    classId: first?.classId ?? 0,
    keyword: '',
  });
  const counts = children.map(({ count }) => count);
  expect(sum(counts, bySchool.slice(1))).toEqual(sum([first ?? {}], byClass.slice(1)));

  const late = children.find(({ count }) => count.beLated);
  const calendar = await principal.getAttendanceCalendar({ month, statisUser: late?.id ?? 0, statisRole: 2 });
  expect(sum([calendar.counts], byClass.slice(1))).toEqual(sum([late?.count ?? {}], bySchool.slice(1)));
  const summary = await principal.getMonthSummaryStat({ month, statisUser: late?.id ?? 0, statisRole: 2 });
  expect(summary.find(({ title }) => title === '迟到')?.value).toBe(late?.count.beLated);
});

test('a roll call, a corrected result and a cancelled roll call show in the lists and the statistics', async () => {
  const date = '2026-12-01';
  await principal.getHomeStatistic({ date: '2026-11-30', isDay: 1 }); // creates the seeds; later days only hold what is sent
  school.time(`${date} 08:50`);
  const teacher = await takePhone('teacher');
  const father = await takePhone('father');
  const slots = () => teacher.getDailyStudentList({ date, keyword: '', classIds: [] });
  const ofDay = () => principal.getHomeStatistic({ date, isDay: 1 });
  const [start] = await slots();
  expect(start).toMatchObject({ checkedNum: 0, needCheckNum: 22 });
  expect(await ofDay()).toMatchObject({ headCount: 198, attendance: 0, unAttendance: 0 });

  const called = start?.userList.map(({ userId }) => userId) ?? [];
  const rollCall = { checkUserRole: 2, timeSlotNum: 1, checkTime: `${date} 08:40:00`, isPush: true } as const;
  await teacher.postCheckIn('batch', { ...rollCall, checkUserIds: called });
  await expect(teacher.postCheckIn('single', { ...rollCall, checkUserId: called[0] ?? 0 })).rejects.toThrow('已签到');
  expect((await slots())[0]).toMatchObject({ checkedNum: 22, exceptionNum: 22 });

  const child = { userId: father.studentId, userRole: 2, date } as const;
  expect((await father.personalCheckinList(child)).classes[0]).toMatchObject({ status: 2, signTime: '08:40' });
  const correction = {
    modifyUser: father.studentId,
    modifyRole: 2,
    modifyDate: `${date} 08:30`,
    timeSlotNum: 1,
  } as const;
  await teacher.modifyResult(correction);
  expect((await father.personalCheckinList(child)).classes[0]).toMatchObject({ status: 1, signTime: '08:40' });
  expect(await ofDay()).toMatchObject({ attendance: 22, beLated: 21 });

  const other = (await slots())[0]?.userList.find(({ sourceType }) => sourceType === 4);
  const cancelled = { cancelRecordIds: [other?.recordId ?? ''] };
  const otherTeacher = await takePhone('otherTeacher');
  await expect(otherTeacher.cancelCheckIn({ ...cancelled, date })).rejects.toThrow('只能取消');
  await expect(teacher.cancelCheckIn({ ...cancelled, date: '2026-11-30' })).rejects.toThrow('只能取消');
  await teacher.cancelCheckIn({ ...cancelled, date });
  expect(await ofDay()).toMatchObject({ attendance: 21, beLated: 20, unAttendance: 0 });
  school.time(`${date} 10:00`);
  expect(await ofDay()).toMatchObject({ attendance: 21, unAttendance: 177 });
});

test("a child with one punch is present, one on leave isn't absent, and one who joins tomorrow isn't expected today", async () => {
  await principal.getHomeStatistic({ date: '2026-11-30', isDay: 1 });
  const teacher = await takePhone('teacher');
  const date = '2026-12-01';
  school.time(`${date} 09:30`);
  await principal.addStudent({
    ...{ name: '新同学', gender: 1, birthday: 0, polyphone: '', studentNumber: '', cardList: [], parentList: [] },
    ...{ classId: 101, entryDate: new Date(2026, 11, 2).getTime() / 1000, source: 3 },
  });
  const day = () => teacher.getDailyStudentList({ date, keyword: '', classIds: [] });
  const people = (await day())[0]?.userList.map(({ userId }) => userId) ?? [];
  const [leaver = 0, latecomer = 0, patient = 0, stranger = 0] = people;
  const call = (checkUserId: string | number, timeSlotNum: number, time: string) =>
    teacher.postCheckIn('single', {
      ...{ checkUserId, checkUserRole: 2, timeSlotNum, checkTime: `${date} ${time}:00`, isPush: false },
    });
  await call(latecomer, 1, '08:31');
  const times = { startTime: `${date} 08:00:00`, endTime: `${date} 17:00:00` };
  const leave = { ...times, type: 2, reason: '', reasonFile: '', diseaseType: 1 };
  await teacher.leaveApply({ ...leave, leaveRole: 2, leaveUser: [patient] }, 'batch/apply');
  school.time(`${date} 19:00`);
  await call(leaver, 2, '16:20');

  const month = { month: '2026-12', classId: 101, keyword: '' };
  const counts = Object.fromEntries(
    (await teacher.getMonthAttendanceStat('classStudentMonth', month)).map(({ id, count }) => [id, count]),
  );
  const nothing = { attendance: 0, unAttendance: 0, leave: 0, beLated: 0, leaveEarly: 0, miss: 0 };
  expect(counts[leaver]).toMatchObject({ ...nothing, attendance: 1, leaveEarly: 1, miss: 1 });
  expect(counts[latecomer]).toMatchObject({ ...nothing, attendance: 1, beLated: 1, miss: 1 });
  expect(counts[patient]).toMatchObject({ ...nothing, leave: 1 });
  expect(counts[stranger]).toMatchObject({ ...nothing, unAttendance: 1 });
  expect(Object.keys(counts)).toHaveLength(23);
  expect(people).toHaveLength(22); // someone who joins tomorrow isn't expected today
});

import { afterEach, beforeEach, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/attendance/requests/applications.ts')),
  ...(await import('#/screens/attendance/requests/checkIn.ts')),
  ...(await import('#/screens/attendance/requests/fillCard.ts')),
  ...(await import('#/screens/attendance/requests/leave.ts')),
  ...(await import('#/screens/attendance/requests/records.ts')),
  ...(await import('#/screens/attendance/requests/statistics.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeEach(async () => {
  school = await openSchool('usual', '2026-11-30 20:30');
});
afterEach(() => school.close());
const takePhone = (name: string) => school.phone(name, load);

const inbox = { keyword: '', applyDate: '', applyClass: [], userIds: [], approvalType: 0 };
const page = { page: 1, pageSize: 10 };

test('a leave counts once the chosen teacher has approved it, until it is cancelled', async () => {
  const date = '2026-12-01';
  const father = await takePhone('father');
  const mother = await takePhone('parent');
  const teacher = await takePhone('teacher');
  const otherTeacher = await takePhone('otherTeacher');
  const principal = await takePhone('principal');

  const range = await father.getLeaveDefaultTime({ date });
  const times = { startTime: `${date} ${range.startTime}`, endTime: `${date} ${range.endTime}` };
  const leaveMins = await father.leaveApplyMins(times);
  expect(leaveMins).toBe(480);
  const form = { startTime: `${times.startTime}:00`, endTime: `${times.endTime}:00`, reason: '发烧了', reasonFile: '' };
  const ofFather = { ...form, type: 2, diseaseType: 1, leaveMins };
  await expect(father.leaveApply({ ...ofFather, auditId: otherTeacher.teacherId }, 'apply')).rejects.toThrow(
    '孩子的老师',
  );
  await father.leaveApply({ ...ofFather, auditId: teacher.teacherId }, 'apply');
  expect(await mother.leaveApply({ ...ofFather, auditId: teacher.teacherId }, 'apply')).toMatchObject({
    data: [{ name: '李沐辰' }],
  });

  const child = { keyword: '李沐辰', date, classIds: [] };
  const isOnLeave = async () => (await teacher.getDailyStudentList(child))[0]?.userList[0]?.isLeave;
  const waiting = { ...inbox, keyword: '李沐辰', navType: 1, roleType: 2, ...page } as const;
  const [asked] = await teacher.approvalList('approvalList', waiting);
  const id = asked?.id ?? 0;
  expect(asked).toMatchObject({ listType: 1, status: 0, leaveType: 2, copyId: 0 });
  expect(await isOnLeave()).toBe(0);
  await expect(principal.leaveApproval({ id, status: 1, rejectReason: null })).rejects.toThrow('只有审批人');
  await expect(otherTeacher.leaveDetail({ leaveId: id })).rejects.toThrow('无权查看');

  const backlog = await teacher.getCountBackLogNum();
  await teacher.leaveApproval({ id, status: 1, rejectReason: null });
  expect(await teacher.getCountBackLogNum()).toBe(backlog - 1);
  expect(await isOnLeave()).toBe(1);
  expect(await mother.leaveDetail({ leaveId: id })).toMatchObject({
    status: 1,
    diseaseType: '发热',
    applyName: '李志远',
  });

  school.time(`${date} 19:00`);
  const ofChild = { month: '2026-12', statisUser: mother.studentId, statisRole: 2 } as const;
  expect((await mother.getAttendanceCalendar(ofChild)).counts).toMatchObject({ leaveCount: 1, absenteeismCount: 0 });
  await teacher.undoLeaveApply({ id });
  expect((await mother.leaveDetail({ leaveId: id })).status).toBe(4);
  expect((await mother.getAttendanceCalendar(ofChild)).counts).toMatchObject({ leaveCount: 0, absenteeismCount: 1 });
});

test('a teacher gives leave to children of their own class without approval, but not to those already on leave', async () => {
  const teacher = await takePhone('teacher');
  const date = '2026-12-02';
  const form = {
    type: 1,
    startTime: `${date} 08:30:00`,
    endTime: `${date} 12:00:00`,
    reason: '',
    reasonFile: '',
    diseaseType: 0,
  };
  const [slot] = await teacher.getDailyStudentList({ keyword: '', date, classIds: [] });
  const [one = 0, other = 0] = slot?.userList.map(({ userId }) => userId) ?? [];
  const give = (leaveUser: (string | number)[]) =>
    teacher.leaveApply({ ...form, leaveRole: 2, leaveUser }, 'batch/apply');
  expect((await give([one])).data).toEqual([]);
  expect((await give([one, other])).data).toHaveLength(1);
  const slots = await teacher.getDailyStudentList({ keyword: '', date, classIds: [] });
  // A leave in the morning covers the start of the shift, but not its end in the afternoon.
  expect(slots.map(({ userList }) => userList.filter(({ isLeave }) => isLeave).length)).toEqual([2, 0]);
  await expect(give([3_030_001])).rejects.toThrow('任教班级');
});

test('an approved fill-card replaces the missing punch, and a rejected or withdrawn one can be requested again', async () => {
  const teacher = await takePhone('teacher');
  await teacher.getCountBackLogNum(); // creates the seeds; later days only hold what is sent
  school.time('2026-12-01 21:00');
  const principal = await takePhone('principal');
  const ask = async () => {
    const [missed] = await teacher.getFillCardTime();
    if (!missed) throw new Error('Nothing is missing');
    const form = { ...missed, reason: '忘记打卡', imgUrl: '', auditUser: principal.teacherId };
    await teacher.applyFillCard({ ...form, applicantUser: teacher.teacherId, applicantUserRole: 1 });
    return missed;
  };
  const mine = async () =>
    (await teacher.approvalList('approvalList', { ...inbox, navType: 3, roleType: 1, ...page }))[0] ?? { id: 0 };
  const day = { userId: teacher.teacherId, userRole: 1, date: '2026-12-01' } as const;
  const last = async () => (await teacher.personalCheckinList(day)).classes.at(-1);

  const missed = await ask();
  expect(missed).toMatchObject({ signDate: '2026-12-01', signTime: '17:00', weekday: 2 });
  expect(await last()).toMatchObject({ status: 4, applyStatus: 1 });
  const first = (await mine()).id;
  await principal.approvalFillCard({ id: first, status: 3, rejectReason: '理由不足' });
  expect(await teacher.detailFillCard({ id: first })).toMatchObject({ status: 3, rejectReason: '理由不足' });

  expect(await ask()).toEqual(missed);
  const { id } = await mine();
  await teacher.undoFillCard({ id });
  expect((await teacher.detailFillCard({ id })).status).toBe(2);
  await expect(principal.approvalFillCard({ id, status: 1, rejectReason: null })).rejects.toThrow('已处理');

  await ask();
  await principal.approvalFillCard({ id: (await mine()).id, status: 1, rejectReason: null });
  expect(await last()).toMatchObject({ status: 1, signTime: '17:00', attendanceType: 6, applyStatus: 0 });
  expect((await teacher.getFillCardTime())[0]).toMatchObject({ signDate: '2026-12-01', signTime: '13:30' });
});

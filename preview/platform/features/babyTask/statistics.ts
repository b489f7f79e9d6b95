import { moment } from '../../core/calendar.ts';
import { date, oneOf, read } from '../../core/fields.ts';
import { route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { chosenChild } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { checkInsTo, findTask, studentsOfTask } from './babyTasks.ts';
import type { Task } from './records.ts';

export const taskStatisticRoutes = [
  // Children without a check-in aren't ranked.
  route('get', '/v1/interaction/familyTask/clockin/rank', ({ world, user, query }) => {
    const task = findTask({ world, user }, query);
    const child = user.app === 'parent' ? chosenChild(world, user) : undefined;
    const students = studentsOfTask(world, task).filter(({ classId }) => !child || classId === child.classId);
    const rows = students
      .map((student) => ({ student, clockinTimes: checkInsTo(world, task, student).length }))
      .filter(({ clockinTimes }) => clockinTimes > 0)
      .sort((a, b) => b.clockinTimes - a.clockinTimes);
    const ranked = rows.map(({ student, clockinTimes }) => {
      const better = rows.filter((one) => one.clockinTimes > clockinTimes);
      const gap = (better.at(-1)?.clockinTimes ?? clockinTimes) - clockinTimes;
      return { student, studentName: student.name, studentRank: better.length + 1, clockinTimes, gap };
    });
    const own = ranked.find(({ student }) => student === child);
    return {
      rankData: {
        avatar: own?.student.avatar ?? '',
        studentName: own?.studentName ?? '',
        studentRank: own?.studentRank ?? 0,
        clockinTimes: own?.clockinTimes ?? 0,
        gap: own?.gap ?? 0,
        deptRank: ranked.map(({ studentName, studentRank, clockinTimes }) => ({
          studentName,
          studentRank,
          clockinTimes,
        })),
      },
    };
  }),

  staffRoute('get', '/v1/interaction/familyTask/clockin/stat', ({ world, user, query }) => {
    const { listType, day } = read(query, { listType: oneOf('状态', [1, 2, 3]), day: date('日期') });
    const task = findTask({ world, user }, query);
    return {
      data: studentsOfTask(world, task).flatMap((student) => {
        const { isThatDay, ...row } = rowOf(world, task, student, day);
        const isListed = { 1: isThatDay, 2: !isThatDay, 3: row.finishNum >= task.needClockinNum }[listType];
        return isListed ? [row] : [];
      }),
    };
  }),
];

function rowOf(world: World, task: Task, student: Student, day: string) {
  const checkIns = checkInsTo(world, task, student);
  const ofThatDay = checkIns.find(({ time }) => moment(time).format('YYYY-MM-DD') === day);
  const shown = ofThatDay ?? checkIns[0];
  return {
    isThatDay: ofThatDay !== undefined,
    id: student.id,
    studentId: student.id,
    studentAvatar: student.avatar,
    studentName: student.name,
    finishNum: checkIns.length,
    needClockinNum: task.needClockinNum,
    isRead: student.family.some(({ parentId }) => task.readers.has(parentId)),
    clockinTime: shown ? moment(shown.time).format('YYYY-MM-DD HH:mm') : '',
    isRemind: false,
  };
}

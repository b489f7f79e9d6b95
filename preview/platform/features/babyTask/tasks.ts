import { userIdOf } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { id, number, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { type Asker, parentRoute, route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { chosenChild } from '../../school/family.ts';
import { findClass, school } from '../../school/school.ts';
import {
  babyTasks,
  checkInsTo,
  findTask,
  hasBegun,
  hasEnded,
  isTaskManager,
  maySee,
  studentsOfTask,
} from './babyTasks.ts';
import { describeMedia } from './media.ts';
import type { Task } from './records.ts';
import { categories } from './templates.ts';

export const babyTaskRoutes = [
  parentRoute('post', '/v1/interaction/familyTask/parent/list', (call) => {
    const { listType } = read(call.body, { listType: number('状态') });
    const found = babyTasks(call.world).tasks.filter((task) => maySee(call, task) && stageOf(call, task) === listType);
    return { data: pageOf(found, call.body, 7).list.map((task) => describeTask(call, task)) };
  }),

  staffRoute('post', '/v1/interaction/familyTask/teacher/list', (call) => {
    const { keyword, deptId } = read(call.body, {
      keyword: optional(text('关键词', 50)),
      deptId: optional(id('班级'), 0),
    });
    const own = babyTasks(call.world).tasks.filter((task) => isConcerned(call, task));
    if (keyword) {
      const found = own.filter(({ title }) => title.includes(keyword));
      return { data: found.map((task) => publishedRow(call.world, task, 'clockinNum')) };
    }
    const found = own.filter(({ classIds }) => !deptId || classIds.includes(deptId));
    return {
      data: pageOf(found, call.body, 15).list.map((task) => publishedRow(call.world, task, 'clockinPeopleNum')),
    };
  }),

  route('get', '/v1/interaction/familyTask/info', (call) => ({ data: describeTask(call, findTask(call, call.query)) })),

  parentRoute('get', '/v1/interaction/familyTask/read', (call) => {
    findTask(call, call.query).readers.add(userIdOf(call.user));
  }),
];

/** The state of a task for the parent's child: 1 in progress, 2 done, 3 ended; 0 if it has not begun. */
function stageOf({ world, user }: Asker, task: Task) {
  const child = chosenChild(world, user);
  if (!hasBegun(world, task)) return 0;
  if (child && checkInsTo(world, task, child).length >= task.needClockinNum) return 2;
  return hasEnded(world, task) ? 3 : 1;
}

/** Whether a task belongs in the user's list: the principal sees all tasks, teachers their own and those of their classes. */
const isConcerned = (asker: Asker, task: Task) =>
  isTaskManager(asker, task) ||
  school(asker.world)
    .staff.get(userIdOf(asker.user))
    ?.classIds.some((classId) => task.classIds.includes(classId));

const classNames = (world: World, { classIds }: Task) =>
  classIds.map((classId) => findClass(world, classId).name).join('、');

/** How many children have begun, and how many have made all check-ins. */
function countsOf(world: World, task: Task) {
  const timesByStudent = new Map<number, number>();
  for (const { studentId } of checkInsTo(world, task))
    timesByStudent.set(studentId, (timesByStudent.get(studentId) ?? 0) + 1);
  return {
    clockinPeopleNum: timesByStudent.size,
    clockinFinishNum: [...timesByStudent.values()].filter((times) => times >= task.needClockinNum).length,
  };
}

function publishedRow(world: World, task: Task, count: 'clockinPeopleNum' | 'clockinNum') {
  const { id: taskId, title, cover, templateCate, needClockinNum } = task;
  return {
    ...{ taskId, title, cover, needClockinNum },
    templateCateName: categories[templateCate - 1] ?? '',
    ...periodOf(task),
    deptName: classNames(world, task),
    [count]: countsOf(world, task).clockinPeopleNum,
  };
}

const timeFormat = 'YYYY-MM-DD HH:mm:ss';
const periodOf = ({ start, end }: Task) => ({
  startDate: moment(start).format(timeFormat),
  endDate: moment(end).format(timeFormat),
});

function describeTask({ world, user }: Asker, task: Task) {
  const { start, end, time, isOpen, prize, readers, classIds, resource, ...rest } = task;
  const counts = countsOf(world, task);
  const child = user.app === 'parent' ? chosenChild(world, user) : undefined;
  const ownCheckIns = child ? checkInsTo(world, task, child) : [];
  const isInDraw = prize && ownCheckIns.length >= task.needClockinNum;
  return {
    ...rest,
    ...periodOf(task),
    resource: resource.map((one) => describeMedia(world, one)),
    deptId: classIds[0] ?? 0,
    deptIds: classIds.join(),
    deptName: classNames(world, task),
    teacherName: school(world).staff.get(task.staffId)?.title ?? '',
    templateCateName: categories[task.templateCate - 1] ?? '',
    status: 1,
    type: isOpen ? 1 : 2,
    finishNum: ownCheckIns.length,
    todayIsClockin: ownCheckIns.some((one) => moment(one.time).isSame(world.now(), 'day')),
    isRead: user.app === 'teacher' || readers.has(userIdOf(user)),
    ...counts,
    unClockinNum: studentsOfTask(world, task).length - counts.clockinPeopleNum,
    isAward: isInDraw ? Number(prize.studentIds.includes(child?.id ?? 0)) : -1,
    awardUrl: prize?.url ?? '',
    createTime: moment(time).format('YYYY-MM-DD HH:mm'),
    lastTime: ownCheckIns[0] ? `最近打卡 ${moment(ownCheckIns[0].time).format('YYYY-MM-DD HH:mm')}` : '',
  };
}

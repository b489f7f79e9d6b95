import { userIdOf } from '../../core/account.ts';
import { id, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import type { Asker } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { chosenChild } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { studentsOf } from '../../school/school.ts';
import type { CheckIn, Task } from './records.ts';
import { makeBabyTasks } from './seeds.ts';

/** Tasks, check-ins and comments, each newest first. */
export const babyTasks = perWorld(makeBabyTasks);

/** Staff see all tasks, families those for the class of their chosen child. */
export const maySee = ({ world, user }: Asker, { classIds }: Task) =>
  user.app === 'teacher' || classIds.includes(chosenChild(world, user)?.classId ?? 0);

/** Returns the task that a query or a body names; refuses a user who may not see it. */
export function findTask(asker: Asker, source: unknown): Task {
  const { taskId } = read(source, { taskId: id('任务') });
  const task = babyTasks(asker.world).tasks.find((one) => one.id === taskId);
  if (!task) return refuse(404, '该任务不存在或已删除');
  return maySee(asker, task) ? task : refuse(403, '该任务没有对您的班级开放');
}

export const hasBegun = (world: World, { start }: Task) => world.now().unix() > start;
export const hasEnded = (world: World, { end }: Task) => world.now().unix() >= end;

export const studentsOfTask = (world: World, { classIds }: Task) =>
  classIds.flatMap((classId) => studentsOf(world, classId));

/** A child's check-ins to a task, or those of all children; newest first. */
export const checkInsTo = (world: World, task: Task, student?: Pick<Student, 'id'>): CheckIn[] =>
  babyTasks(world).checkIns.filter(
    ({ taskId, studentId }) => taskId === task.id && (!student || studentId === student.id),
  );

/** Whether the user manages a task: only its publisher and the principal do. */
export const isTaskManager = ({ user }: Asker, { staffId }: Task) =>
  user.app === 'teacher' && (userIdOf(user) === staffId || user.userInfo.userRole === '2');

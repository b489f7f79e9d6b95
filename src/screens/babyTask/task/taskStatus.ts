import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { secondsUntil } from '#/screens/babyTask/timeLeft';

/** How a task stands; `toDo`: in progress, and the parent's child can check in today. The numbers are the platform's. */
export const taskStatus = { notBegun: 0, toDo: 1, done: 2, doneToday: 3, ended: 4 } as const;
export type TaskStatus = (typeof taskStatus)[keyof typeof taskStatus];

type Task = Pick<BabyTask, 'startDate' | 'endDate' | 'needClockinNum' | 'finishNum' | 'todayIsClockin'>;

export function statusOf(task: Task, now: number): TaskStatus {
  if (secondsUntil(task.startDate, now) >= 0) return taskStatus.notBegun;
  if (secondsUntil(task.endDate, now) <= 0) return taskStatus.ended;
  if (task.finishNum >= task.needClockinNum) return taskStatus.done;
  return task.todayIsClockin ? taskStatus.doneToday : taskStatus.toDo;
}

/** What the button at the task's foot says to a parent. */
export function parentAction(status: TaskStatus, { needClockinNum, finishNum }: Task) {
  if (status !== taskStatus.toDo) return { 0: '未开始', 2: '已完成', 3: '今日已打卡', 4: '已结束' }[status];
  return needClockinNum === 1 ? '去完成' : `去完成第${finishNum + 1}次`;
}

/** The same for the school's staff, who have nothing to do there. */
export function staffAction(status: TaskStatus) {
  if (status === taskStatus.notBegun) return '未开始';
  return status === taskStatus.ended ? '已结束' : '进行中';
}

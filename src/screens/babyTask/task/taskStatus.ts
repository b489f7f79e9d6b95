import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { phaseOf } from '#/screens/babyTask/timeLeft';

/** The status of a task; `toDo`: it is in progress, and the parent's child can check in today. */
export type TaskStatus = 'waiting' | 'toDo' | 'done' | 'doneToday' | 'ended';

type Task = Pick<BabyTask, 'startDate' | 'endDate' | 'needClockinNum' | 'finishNum' | 'todayIsClockin'>;

export function statusOf(task: Task, now: number): TaskStatus {
  const phase = phaseOf(task, now).name;
  if (phase !== 'running') return phase;
  if (task.finishNum >= task.needClockinNum) return 'done';
  return task.todayIsClockin ? 'doneToday' : 'toDo';
}

/** The text of the button at the bottom of a task's page, for parents. */
export function parentAction(status: TaskStatus, { needClockinNum, finishNum }: Task) {
  const toDo = needClockinNum === 1 ? '去完成' : `去完成第${finishNum + 1}次`;
  return { waiting: '未开始', toDo, done: '已完成', doneToday: '今日已打卡', ended: '已结束' }[status];
}

/** The text of that button for staff, who can't press it. */
export function staffAction(status: TaskStatus) {
  if (status === 'waiting') return '未开始';
  return status === 'ended' ? '已结束' : '进行中';
}

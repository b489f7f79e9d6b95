import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { phaseOf } from '#/screens/babyTask/timeLeft';

/** How a task stands; `toDo`: in progress, and the parent's child can check in today. */
export type TaskStatus = 'waiting' | 'toDo' | 'done' | 'doneToday' | 'ended';

type Task = Pick<BabyTask, 'startDate' | 'endDate' | 'needClockinNum' | 'finishNum' | 'todayIsClockin'>;

export function statusOf(task: Task, now: number): TaskStatus {
  const phase = phaseOf(task, now).name;
  if (phase !== 'running') return phase;
  if (task.finishNum >= task.needClockinNum) return 'done';
  return task.todayIsClockin ? 'doneToday' : 'toDo';
}

/** What the button at the task's foot says to a parent. */
export function parentAction(status: TaskStatus, { needClockinNum, finishNum }: Task) {
  const toDo = needClockinNum === 1 ? '去完成' : `去完成第${finishNum + 1}次`;
  return { waiting: '未开始', toDo, done: '已完成', doneToday: '今日已打卡', ended: '已结束' }[status];
}

/** What the button says to the school's staff, who have nothing to do there. */
export function staffAction(status: TaskStatus) {
  if (status === 'waiting') return '未开始';
  return status === 'ended' ? '已结束' : '进行中';
}

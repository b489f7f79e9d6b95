import { useSender } from '#/components/requests/useSender';
import { type BabyTask, taskHasRead } from '#/screens/babyTask/requests/tasks';
import { Analytics } from '#/services/analytics/Analytics';
import { isStaff, userStore } from '#/store/userStore';
import type { TaskStatus } from './taskStatus';
import { useOnVisit } from './useOnVisit';

/** Tracks each visit to a task's page, by the status of the task. A parent's first visit marks the task as read. */
export function useVisitTracking(task: BabyTask, status: TaskStatus, isFresh: boolean) {
  const { send } = useSender();
  const isOfStaff = userStore(isStaff);
  useOnVisit(isFresh, () => {
    const event = events[status];
    if (event) Analytics.track(event);
    if (!isOfStaff && !task.isRead) send(() => taskHasRead({ taskId: task.id })).catch(() => {}); // the next visit tries again
  });
}

const events = {
  waiting: undefined,
  toDo: 'homework_doing_view',
  done: 'homework_done_view',
  doneToday: 'homework_doneOK_view',
  ended: 'homework_closed_view',
};

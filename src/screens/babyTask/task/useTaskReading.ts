import { useSender } from '#/components/requests/useSender';
import { type BabyTask, taskHasRead } from '#/screens/babyTask/requests/tasks';
import { Analytics } from '#/services/analytics/Analytics';
import { isStaff, userStore } from '#/store/userStore';
import type { TaskStatus } from './taskStatus';
import { useLook } from './useLook';

/** Each look at a task is counted by how the task stands; a parent's first one takes the mark of a new task away. */
export function useTaskReading(task: BabyTask, status: TaskStatus, isFresh: boolean) {
  const { send } = useSender();
  const isOfStaff = userStore(isStaff);
  useLook(isFresh, () => {
    const event = events[status];
    if (event) Analytics.track(event);
    if (!isOfStaff && !task.isRead) send(() => taskHasRead({ taskId: task.id })).catch(() => {}); // the next look tells it again
  });
}

const events = {
  waiting: undefined,
  toDo: 'homework_doing_view',
  done: 'homework_done_view',
  doneToday: 'homework_doneOK_view',
  ended: 'homework_closed_view',
};

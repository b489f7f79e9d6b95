import { userStore } from '#/store/userStore';
import { showFlowerReward } from './host';
import { sendFrom } from './pageRequests';
import { finishTask, type PointTaskType } from './requests/points';

/**
 * Reports a red-flower task that the user has done; the host shows what it earned. Nobody waits for either. The flowers go
 * to the child that the host follows now, whichever page reports.
 */
export function reportTask(taskId: PointTaskType) {
  sendFrom({ user: userStore.getState() }, () => finishTask({ taskId })).then(
    ({ score }) => {
      if (score) showFlowerReward(taskId, score, 0);
    },
    () => {}, // the request client has said why
  );
}

import { showFlowerReward } from './host';
import { finishTask, type PointTaskType } from './requests/points';

/** Reports a red-flower task that the user has done; the host shows what it earned. Nobody waits for either. */
export function reportTask(taskId: PointTaskType) {
  finishTask({ taskId }).then(
    ({ score }) => {
      if (score) showFlowerReward(taskId, score, 0);
    },
    () => {}, // the request client has said why
  );
}

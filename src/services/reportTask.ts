import { userStore } from '#/store/userStore';
import { showFlowerReward } from './host';
import { sendFrom } from './pageRequests';
import { finishTask, type PointTaskType } from './requests/points';

/** What these earn is not told at once: the page itself has more to say by then. */
const untold: readonly PointTaskType[] = ['face_upload', 'flower_invite_family', 'open_vip'];

/**
 * Reports a red-flower task that the user has done; the host shows what it earned. Nobody waits for either. The flowers go
 * to the child that the host follows now, whichever page reports.
 */
export function reportTask(taskId: PointTaskType) {
  sendFrom({ user: userStore.getState() }, () => finishTask({ taskId })).then(
    ({ score }) => {
      if (score && !untold.includes(taskId)) showFlowerReward(taskId, score, 0);
    },
    () => {}, // the request client has said why
  );
}

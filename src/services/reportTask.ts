import { DeviceEventEmitter } from 'react-native';
import { userStore } from '#/store/userStore';
import { showFlowerReward } from './host';
import { sendFromPage } from './pageRequests';
import { requestClient } from './requestClient';
import { eduUrl } from './serviceAddresses';

/** The red-flower tasks that the screens report. */
export type PointTaskType =
  | 'send_home_work'
  | 'personal_data'
  | 'flower_invite_family'
  | 'face_upload'
  | 'send_notify'
  | 'article_read'
  | 'open_vip'
  | 'see_vip_center'
  | 'see_mall'
  | 'sign'
  | 'sign_up'
  | 'video'
  | 'video_award_rank'
  | 'video_award_more'
  | 'video_task'
  | 'get_tiktok_coupon'
  | 'flower_vip_200';

/** Reports a finished task; `score` is the flowers that it earned, 0 or missing for none. */
const finishTask = (data: { taskId: PointTaskType; signNumb?: number }) =>
  requestClient<{ score?: number }>({ url: eduUrl`/app/v1/point/tasks`, method: 'post', data });

/** Tasks for which the host doesn't show the flowers, because the page shows a message of its own at that moment. */
const silentTasks: readonly PointTaskType[] = ['face_upload', 'flower_invite_family', 'open_vip'];

type Details = {
  /** The day of the week that a sign-in counts for. */
  signNumb?: number;
  /** The number of sign-ins this week, which the host shows beside the flowers. */
  signDays?: number;
};

/**
 * Reports a red-flower task that the user has done. The host shows the flowers that it earned, and pages with flowers reload
 * them (event "task_reported"), so callers needn't wait. The flowers go to the child that is selected in the host,
 * whichever page reports. Returns their number, or undefined if the report failed; the user has then seen why.
 */
export async function reportTask(taskId: PointTaskType, { signNumb, signDays = 0 }: Details = {}) {
  try {
    const { score = 0 } = await sendFromPage({ user: userStore.getState() }, () => finishTask({ taskId, signNumb }));
    if (score > 0 && !silentTasks.includes(taskId)) showFlowerReward(taskId, score, signDays);
    return score;
  } catch {
    return undefined;
  } finally {
    DeviceEventEmitter.emit('task_reported'); // also after a lost response: the platform may have counted the task
  }
}

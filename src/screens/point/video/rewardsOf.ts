import type { PointTaskType } from '#/services/reportTask';
import type { VideoEvent } from './rewardedVideo';

/**
 * Returns a function that tells which task an SDK event finishes, if any. A video's reward counts once, even if its event comes
 * after the video was closed.
 */
export function rewardsOf(taskId: PointTaskType) {
  const received = new Set<VideoEvent>();
  // A missed sign-in is reported only once the video is closed, when the user is back on the page.
  const needed: VideoEvent[] = taskId === 'sign_up' ? ['rewarded', 'closed'] : ['rewarded'];
  return (event: VideoEvent): PointTaskType | undefined => {
    if (event === 'rewardedAgain') return 'video_award_more'; // may come several times: one for each further video
    if (received.has(event)) return undefined;
    received.add(event);
    return needed.includes(event) && needed.every((each) => received.has(each)) ? taskId : undefined;
  };
}

import type { PointTaskType } from '#/services/reportTask';
import type { VideoWord } from './rewardedVideo';

/**
 * Returns a function that tells which task an SDK event finishes, if any. Each reward counts once, even if its event comes
 * after the video was closed.
 */
export function rewardsOf(taskId: PointTaskType) {
  const heard = new Set<VideoWord>();
  // A missed sign-in is reported only once the video is closed, when the user is back on the page.
  const needed: VideoWord[] = taskId === 'sign_up' ? ['rewarded', 'closed'] : ['rewarded'];
  return (word: VideoWord): PointTaskType | undefined => {
    if (heard.has(word)) return undefined;
    heard.add(word);
    if (word === 'rewardedAgain') return 'video_award_more';
    return needed.includes(word) && needed.every((each) => heard.has(each)) ? taskId : undefined;
  };
}

import type { PointTaskType } from '#/services/reportTask';
import type { VideoWord } from './rewardedVideo';

/**
 * Tells for each word of the SDK which task it finishes, if any. Each reward counts once, also one that is told after the
 * video has been closed.
 */
export function rewardsOf(taskId: PointTaskType) {
  const heard = new Set<VideoWord>();
  // What a video makes up for is reported when the user is back on the page.
  const needed: VideoWord[] = taskId === 'sign_up' ? ['rewarded', 'closed'] : ['rewarded'];
  return (word: VideoWord): PointTaskType | undefined => {
    if (heard.has(word)) return undefined;
    heard.add(word);
    if (word === 'rewardedAgain') return 'video_award_more';
    return needed.includes(word) && needed.every((each) => heard.has(each)) ? taskId : undefined;
  };
}

import { TaskButton } from '#/screens/point/tasks/TaskButton';
import { reportUMeng } from '#/services/host';
import { useRewardedVideo } from './useRewardedVideo';

/** The button of a task that is done by watching a video. */
export function VideoTask({ taskId }: { taskId: 'video_task' | 'get_tiktok_coupon' }) {
  const video = useRewardedVideo(taskId);
  const press = () => {
    reportUMeng('babyStar_accelerate');
    void video.watch();
  };
  return <TaskButton title="去完成" isBusy={video.isWaiting} onPress={press} />;
}

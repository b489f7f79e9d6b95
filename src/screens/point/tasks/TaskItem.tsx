import { StyleSheet, View } from 'react-native';
import { useAction } from '#/components/requests/useAction';
import { Avatar, Text } from '#/kit';
import type { PointTask } from '#/screens/point/requests';
import { VideoTask } from '#/screens/point/video/VideoTask';
import { reportTask } from '#/services/reportTask';
import { settings } from '#/settings';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';
import { handleTask } from './handleTask';
import { TaskButton } from './TaskButton';

/** One task: the flowers that it earns, how often it was done, and the button that opens it. */
export function TaskItem({ task }: { task: PointTask }) {
  const { taskId, title, desc, score, logo, btn, isFinish } = task;
  const user = userStore();
  const gift = useAction(async () => (await reportTask('flower_vip_200')) ?? false);
  const press = () => {
    if (taskId === 'flower_vip_200') void gift.run();
    handleTask(taskId, user);
  };

  return (
    <View role="listitem" aria-label={title} style={styles.row}>
      <Avatar uri={logo || `${settings.mediaUrl}/production/app/point/taskIcon/${taskId}.png`} size={px(38)} />
      <View style={styles.texts}>
        <Text variant="p1">
          {title}{' '}
          <Text variant="p1" color="dangerColor">
            +{score}
          </Text>
        </Text>
        <Text variant="p4" color="gray300" numberOfLines={2}>
          {desc || '做任务，赚更多小红花'}
        </Text>
      </View>
      <View style={styles.action}>
        <Text variant="p5" color="gray300">
          {progressOf(task)}
        </Text>
        {(taskId === 'video_task' || taskId === 'get_tiktok_coupon') && isFinish === 0 ? (
          <VideoTask taskId={taskId} />
        ) : isFinish === 1 ? (
          <TaskButton title="已完成" isFinished />
        ) : (
          <TaskButton title={btn || '去完成'} isBusy={gift.isBusy} onPress={press} />
        )}
      </View>
    </View>
  );
}

/** Quizzes can be played without limit, so they show no progress. */
const uncounted = ['flower_guess_idiom', 'flower_answer'];

function progressOf({ taskId, numbUse, numbBalance }: PointTask) {
  const times = numbUse + numbBalance;
  return times > 0 && !uncounted.includes(taskId) ? `${numbUse}/${times}` : '';
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(10), paddingVertical: px(10) },
  texts: { flex: 1, gap: px(2) },
  action: { alignItems: 'center', gap: px(2) },
});

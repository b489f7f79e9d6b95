import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Icon, Pressable, Text } from '#/kit';
import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { deadline, secondsUntil } from '#/screens/babyTask/timeLeft';
import { Analytics } from '#/services/analytics/Analytics';
import { useTime } from '#/services/useTime';
import { isStaff, userStore } from '#/store/userStore';
import { px, unitWidth } from '#/theme';
import { TaskHead } from './TaskHead';
import type { TaskStatus } from './taskStatus';

/** The title, the time left and the publisher of a task, with buttons that open its ranking and its form. */
export function TaskSummary({ task, status }: { task: BabyTask; status: TaskStatus }) {
  const { id: taskId, endDate, needClockinNum } = task;
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  const timeLeft = useTime((now) => deadline(secondsUntil(endDate, now)));
  const canBeChanged = status === 'waiting' || status === 'toDo';

  const showRanking = () => {
    Analytics.track('homework_details_ranking_click');
    navigate('ClassRankScreen', { taskId });
  };
  const publishAgain = () => {
    Analytics.track('homework_details_re-release_click');
    navigate('CreateTaskScreen', { taskId, rePublish: true });
  };
  return (
    <TaskHead title={task.title} background={task.background} cover={task.cover}>
      <View style={styles.row}>
        <Text variant="p3">{timeLeft}</Text>
        <Text variant="p3">{task.clockinPeopleNum}人参与</Text>
        {task.type === 1 && needClockinNum > 1 && <Pill title="查看排行" onPress={showRanking} />}
      </View>
      <Publisher task={task} />
      {userStore(isStaff) && (
        <View style={styles.row}>
          {canBeChanged && <Pill title="修改" onPress={() => navigate('CreateTaskScreen', { taskId })} />}
          <Pill title="重新发布" onPress={publishAgain} />
        </View>
      )}
    </TaskHead>
  );
}

/** Who set a task, and when. */
export const Publisher = ({ task }: { task: BabyTask }) => (
  <Text variant="p3" numberOfLines={1}>
    {[task.teacherName || '老师', task.createTime].join('\u00a0'.repeat(4))}
  </Text>
);

const Pill = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable onPress={onPress} hitSlop={10} style={styles.pill}>
    <Text fontSize={24 * unitWidth} style={styles.pillText}>
      {title}
    </Text>
    <Icon name="caret-right" size={px(10)} color="#fff" />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: px(10) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(2),
    height: 44 * unitWidth,
    paddingHorizontal: px(8),
    borderRadius: 22 * unitWidth,
    backgroundColor: 'rgba(0,0,0,.5)',
  },
  pillText: { color: '#fff' },
});

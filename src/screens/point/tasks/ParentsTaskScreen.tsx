import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageTime } from '#/components/navigation/usePageTime';
import { Container } from '#/components/page/Container';
import { useFlowerUpdates } from '#/components/requests/useFlowerUpdates';
import { useRequest } from '#/components/requests/useRequest';
import { WaitForRequests } from '#/components/requests/WaitForRequests';
import { ScrollView } from '#/kit';
import { activityInfo, getTasks } from '#/screens/point/requests';
import { useSignIn } from '#/screens/point/signIn/useSignIn';
import { WeekSignIn } from '#/screens/point/signIn/WeekSignIn';
import { ladderOf } from '#/screens/point/video/ladder';
import { VideoAdTask } from '#/screens/point/video/VideoAdTask';
import { Analytics } from '#/services/analytics/Analytics';
import { px, themeColors } from '#/theme';
import { ActivityBanner } from './ActivityBanner';
import { FlowerTotal } from './FlowerTotal';
import { TaskLists } from './TaskLists';

/** All tasks with which a parent earns red flowers. */
export function ParentsTaskScreen() {
  useFlowerUpdates();
  usePageTime('task_index');

  const daily = useRequest(getTasks, []);
  const video = daily.data?.find(({ taskId }) => taskId === 'video');
  const steps = ladderOf(video);
  const next = steps.findIndex(({ current }) => current);
  useEffect(() => {
    // 10 means that all steps of the ladder are done.
    if (daily.answeredAt && video && next !== 0)
      Analytics.track('task_bonustier_finish', { Bonus_tier: next < 0 ? 10 : next });
  }, [daily.answeredAt, video, next]);

  const activity = useRequest(activityInfo, []);
  const signIn = useSignIn();

  return (
    <Container backgroundColor={themeColors.gray50}>
      <ScrollView contentContainerStyle={styles.page}>
        <FlowerTotal onOpen={() => Analytics.track('task_mypoints_click')} />
        <View style={styles.tasks}>
          <WaitForRequests requests={[activity, daily]}>
            {activity.data?.isBegin === 1 ? <ActivityBanner {...activity.data} /> : <WeekSignIn {...signIn} />}
            {daily.data && <VideoAdTask steps={steps} />}
            <TaskLists daily={daily} />
          </WaitForRequests>
        </View>
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: px(12), padding: px(12) },
  tasks: { flexGrow: 1, gap: px(12) },
});

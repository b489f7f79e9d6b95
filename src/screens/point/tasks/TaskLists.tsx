import { StyleSheet, View } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import { type RequestState, useRequest } from '#/components/requests/useRequest';
import { useWaitForRequests } from '#/components/requests/WaitForRequests';
import { Card, Text } from '#/kit';
import { getOnceTasks, type PointTask } from '#/screens/point/requests';
import { px } from '#/theme';
import { TaskItem } from './TaskItem';

/** The daily tasks, and the tasks that everybody does once. */
export function TaskLists({ daily, note }: { daily: RequestState<PointTask[]>; note?: string }) {
  const once = useWaitForRequests([daily], useRequest(getOnceTasks, []));
  return (
    <Card style={styles.card}>
      <List title="每日任务" note={note} request={daily} />
      <List title="新手任务" request={once} />
    </Card>
  );
}

/** These tasks have no row: they are done elsewhere on the page, or on the ranking's page. */
const withoutRow = ['sign', 'video', 'video_award_rank'];

function List({ title, note, request }: { title: string; note?: string; request: RequestState<PointTask[]> }) {
  return (
    <View role="list" aria-label={title} style={styles.list}>
      <View style={styles.head}>
        <Text variant="h2" role="heading">
          {title}
        </Text>
        <Text variant="p4" color="gray300">
          {note}
        </Text>
      </View>
      <Loaded request={request} isSmall>
        {(tasks) => {
          const shown = tasks.filter(({ taskId }) => !withoutRow.includes(taskId));
          if (shown.length > 0) return shown.map((task) => <TaskItem key={task.taskId} task={task} />);
          return (
            <Text variant="p2" color="gray300" style={styles.none}>
              暂无任务
            </Text>
          );
        }}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(12), padding: px(14) },
  list: { minHeight: px(110) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  none: { paddingVertical: px(20), textAlign: 'center' },
});

import dayjs from 'dayjs';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { Text } from '#/kit';
import { submitListApi } from '#/screens/babyTask/requests/checkIns';
import { type BabyTask, taskDetailApi } from '#/screens/babyTask/requests/tasks';
import type { Id } from '#/services/serviceAddresses';
import { CheckInFeed } from './CheckInFeed';
import { TaskHead } from './TaskHead';
import { Publisher } from './TaskSummary';

/** A parent's own check-ins to a task. */
export function MySubmitListScreen({ route }: ScreenProps<'BabyTaskStack', { taskId: Id }>) {
  const { taskId = 0 } = route.params ?? {};
  const task = useRequest(taskDetailApi, [{ taskId }]);
  const checkIns = usePaging(submitListApi, (page) => [{ ...page, taskId, type: 2 as const }]);
  return (
    <Container>
      <Loaded request={task}>
        {(record) => <CheckInFeed request={checkIns} type={record.type} head={<Head task={record} />} />}
      </Loaded>
    </Container>
  );
}

function Head({ task }: { task: BabyTask }) {
  const { title, background, cover, startDate, endDate, needClockinNum } = task;
  const days = Math.ceil(dayjs(endDate).diff(startDate, 'day', true));
  return (
    <TaskHead title={title} background={background} cover={cover}>
      <Text variant="p3">
        {days}天内完成{needClockinNum}次打卡
      </Text>
      <Publisher task={task} />
    </TaskHead>
  );
}

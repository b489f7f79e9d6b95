import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { type Pages, usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { TaskDescriptionCard } from '#/screens/babyTask/introduction/TaskDescriptionCard';
import { type ClockinRecord, submitListApi } from '#/screens/babyTask/requests/checkIns';
import { type BabyTask, taskDetailApi } from '#/screens/babyTask/requests/tasks';
import type { Id } from '#/services/serviceAddresses';
import { useTime } from '#/services/useTime';
import { useOnNewDay } from '#/services/useToday';
import { isStaff, userStore } from '#/store/userStore';
import { CheckInFeed } from './CheckInFeed';
import { Completion } from './Completion';
import { Progress } from './Progress';
import { TaskAction } from './TaskAction';
import { TaskMenu } from './TaskMenu';
import { TaskPopup } from './TaskPopup';
import { TaskSummary } from './TaskSummary';
import { statusOf } from './taskStatus';
import { useVisitTracking } from './useVisitTracking';

/** A task with everybody's check-ins. */
export function SubmitListScreen({ route }: ScreenProps<'BabyTaskStack', { taskId: Id }>) {
  const { taskId = 0 } = route.params ?? {};
  const task = useRequest(taskDetailApi, [{ taskId }]);
  const checkIns = usePaging(submitListApi, (page) => [{ ...page, taskId, type: 1 as const }]);
  useOnNewDay(task.reload);
  const reload = () => Promise.all([task.reload(), checkIns.reload()]);

  return (
    <Container>
      <Loaded request={task}>
        {(record) => (
          <TaskPage
            task={{ ...record, id: taskId }}
            isFresh={!task.isLoading && !task.hasFailed}
            checkIns={{ ...checkIns, reload }}
          />
        )}
      </Loaded>
    </Container>
  );
}

type Props = {
  task: BabyTask;
  /** Whether `task` has just been loaded, and isn't the cached one from an earlier visit. */
  isFresh: boolean;
  checkIns: Pages<ClockinRecord>;
};

function TaskPage({ task, isFresh, checkIns }: Props) {
  const { id: taskId, content, resource, finishNum, needClockinNum } = task;
  const status = useTime((now) => statusOf(task, now));
  useVisitTracking(task, status, isFresh);

  return (
    <>
      <TaskMenu task={task} />
      <CheckInFeed
        request={checkIns}
        type={task.type}
        head={
          <>
            <TaskSummary task={task} status={status} />
            <TaskDescriptionCard taskId={taskId} content={content} resource={resource} />
            {!userStore(isStaff) && <Progress taskId={taskId} finishNum={finishNum} needClockinNum={needClockinNum} />}
            <Completion task={task} />
          </>
        }
      />
      <TaskAction task={task} status={status} />
      <TaskPopup task={task} status={status} isFresh={isFresh} />
    </>
  );
}

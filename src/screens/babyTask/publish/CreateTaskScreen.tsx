import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { taskDetailApi } from '#/screens/babyTask/requests/tasks';
import { templateDetailApi } from '#/screens/babyTask/requests/templates';
import type { Id } from '#/services/serviceAddresses';
import { platformTime } from '#/utils/platformTime';
import { CreateForm } from './CreateForm';
import { newTask, taskAgain, taskFrom, taskToChange } from './taskForm';

type Params = { taskId: Id; rePublish: boolean; templateId: Id };

/** Creates a task: an empty one, from a template or, with `rePublish`, from an earlier one. Otherwise it edits `taskId`. */
export function CreateTaskScreen({ route }: ScreenProps<'BabyTaskStack', Params>) {
  const { taskId, rePublish = false, templateId } = route.params ?? {};
  return (
    <Container>
      {taskId ? (
        <StoredTask taskId={taskId} isAgain={rePublish} />
      ) : templateId ? (
        <TemplateTask templateId={templateId} />
      ) : (
        <CreateForm start={newTask(platformTime())} />
      )}
    </Container>
  );
}

function StoredTask({ taskId, isAgain }: { taskId: Id; isAgain: boolean }) {
  const stored = useRequest(taskDetailApi, [{ taskId }], { hold: 'page' });
  return (
    <Loaded request={stored}>
      {(task) =>
        isAgain ? (
          <CreateForm start={taskAgain(task, platformTime())} isAgain />
        ) : (
          <CreateForm start={taskToChange(task, platformTime())} taskId={taskId} />
        )
      }
    </Loaded>
  );
}

function TemplateTask({ templateId }: { templateId: Id }) {
  const template = useRequest(templateDetailApi, [{ templateId }]);
  return (
    <Loaded request={template}>
      {(answer) => <CreateForm start={taskFrom(answer, templateId, platformTime())} />}
    </Loaded>
  );
}

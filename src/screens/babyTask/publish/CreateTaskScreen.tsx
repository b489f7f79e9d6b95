/*
 * Decides from the route's params which values the form starts with, and fetches the stored task
 * or template first where one is needed. `taskId` takes precedence over `templateId`; with
 * neither, the form opens at once with an empty task.
 */
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { taskDetailApi } from '#/screens/babyTask/requests/tasks';
import { templateDetailApi } from '#/screens/babyTask/requests/templates';
import type { Id } from '#/services/serviceAddresses';
import { platformTime } from '#/utils/platformTime';
import { CreateForm } from './CreateForm';
import { newTask, taskFromTemplate, taskToEdit, taskToRepublish } from './taskForm';

type Params = { taskId: Id; rePublish: boolean; templateId: Id };

/** Creates a task: an empty one, from a template or, with `rePublish`, from an earlier one. Otherwise it edits `taskId`. */
export function CreateTaskScreen({ route }: ScreenProps<'BabyTaskStack', Params>) {
  const { taskId, rePublish = false, templateId } = route.params ?? {};
  return (
    <Container>
      {taskId ? (
        <StoredTask taskId={taskId} isRepublished={rePublish} />
      ) : templateId ? (
        <TemplateTask templateId={templateId} />
      ) : (
        <CreateForm initialTask={newTask(platformTime())} />
      )}
    </Container>
  );
}

/**
 * Only the editing form gets `taskId`, which makes it update the task instead of creating one.
 */
function StoredTask({ taskId, isRepublished }: { taskId: Id; isRepublished: boolean }) {
  const stored = useRequest(taskDetailApi, [{ taskId }], { hold: 'page' });
  // The form is built from the answer, inside the function, because it keeps the first
  // `initialTask` it receives and would ignore values that arrive later.
  return (
    <Loaded request={stored}>
      {(task) =>
        isRepublished ? (
          <CreateForm initialTask={taskToRepublish(task, platformTime())} isRepublished />
        ) : (
          <CreateForm initialTask={taskToEdit(task, platformTime())} taskId={taskId} />
        )
      }
    </Loaded>
  );
}

function TemplateTask({ templateId }: { templateId: Id }) {
  const template = useRequest(templateDetailApi, [{ templateId }]);
  return (
    <Loaded request={template}>
      {(answer) => <CreateForm initialTask={taskFromTemplate(answer, templateId, platformTime())} />}
    </Loaded>
  );
}

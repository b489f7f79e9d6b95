/*
 * Holds the state of a task form from its first values to the saved task, whether the task is new,
 * from a template, published again or being edited. `useRecordForm` keeps the fields and runs
 * check and save; the text and settings parts only display them and report edits through `change`.
 * Which of the four cases applies follows from `taskId`, `isRepublished` and the template id, and
 * decides the request, the messages and whether a draft is kept.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import { useMediaUploads } from '#/components/media/upload/useMediaUploads';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { askToSaveDraft } from '#/components/navigation/askToSaveDraft';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { KeyboardScrollView } from '#/kit';
import { CustomButton } from '#/screens/babyTask/CustomButton';
import { createTaskApi, taskDetailApi, updateTaskApi } from '#/screens/babyTask/requests/tasks';
import { hasPermission, reportUMeng } from '#/services/host';
import { reportTask } from '#/services/reportTask';
import type { Id } from '#/services/serviceAddresses';
import { useOpeningTime } from '#/services/useToday';
import { platformTime } from '#/utils/platformTime';
import { DraftBanner } from './DraftBanner';
import { TaskSettings } from './TaskSettings';
import { TaskText } from './TaskText';
import { bodyOf, postponed, problemsOf, type TaskForm, taskToEdit } from './taskForm';
import { useTaskDraft } from './useTaskDraft';

type Props = {
  /** The initial values of the fields. */
  initialTask: TaskForm;
  /** The published task to edit; undefined if a new one is published. */
  taskId?: Id;
  /** Whether an earlier task is published again. Afterwards the home page opens, which lists the new one. */
  isRepublished?: boolean;
  /** Hides the fields for the text: the page shows the template's text in `children`. */
  isFromTemplate?: boolean;
  onScroll?: ScrollViewProps['onScroll'];
  children?: ReactNode;
};

/** The form in which staff publish a task, or edit a published one. */
export function CreateForm({
  taskId,
  isRepublished = false,
  isFromTemplate = false,
  onScroll,
  children,
  ...props
}: Props) {
  const { popTo } = useNavigation<Navigation<'BabyTaskStack'>>();
  // The parent may compute new initial values at each render. The first ones are kept, since
  // `withCurrentPeriod` compares against their start date.
  const [initialTask] = useState(props.initialTask);
  const [canPublish] = useState(() => hasPermission('family_task_publish'));
  // A task published again arrives without `taskId`, so it counts as new here and is created, not
  // updated.
  const isPublished = taskId !== undefined;
  const hasTemplate = initialTask.templateId !== 0;
  const isBlank = !isPublished && !isRepublished && !hasTemplate;
  const uploads = useMediaUploads('babyTask');
  const editorUploads = useUploadFile({ module: 'editor' });
  const isUploading = uploads.isUploading || editorUploads.isUploading;

  // A new task starts today, even if its page was opened yesterday, unless the user has chosen another start.
  const now = useOpeningTime();
  // Compares values, not edits: a user who picks another start and then returns to the first one
  // gets the moving period again.
  const withCurrentPeriod = (task: TaskForm) =>
    isPublished || task.startDate !== initialTask.startDate ? task : postponed(task, now);

  const { form, change, submit, isBusy, isChanged, problems } = useRecordForm({
    empty: initialTask,
    record: isPublished
      ? { question: taskDetailApi, args: [{ taskId }], read: (task) => taskToEdit(task, platformTime()) }
      : undefined,
    // Check, save and the settings below all pass the form through `withCurrentPeriod`. If one of
    // them didn't, the user could see or send a period other than the one checked.
    check: (task) => problemsOf(withCurrentPeriod(task), isPublished, platformTime()),
    save: (task) => {
      const body = bodyOf(withCurrentPeriod(task));
      return isPublished ? updateTaskApi({ ...body, id: taskId }) : createTaskApi(body);
    },
    unsaved: isBlank ? () => askToSaveDraft(draft.save) : isPublished ? '修改尚未保存' : '任务尚未发布',
    isUploading,
    success: isPublished ? '修改成功' : '发布成功',
    closes: isRepublished ? () => popTo('TeacherIndexScreen') : true,
    // An edit ends here, so only new tasks are reported. The draft goes only after a blank form
    // was published; publishing from a template leaves it stored.
    next: () => {
      if (isPublished) return;
      if (isBlank) void draft.remove();
      void reportTask('send_home_work');
      reportUMeng(hasTemplate ? 'homework_template_details_releaseSuccess' : 'homework_homepage_newTask_success');
    },
  });

  // Needs `form`, so it must follow `useRecordForm`, whose callbacks refer to `draft`. They may
  // run only after this line, or reading the constant would throw.
  const draft = useTaskDraft(form, isUploading);

  return (
    <>
      <KeyboardScrollView onScroll={onScroll} scrollEventThrottle={16}>
        {children}
        {isBlank && <DraftBanner draft={draft} isChanged={isChanged} onRestore={change} />}
        {!isFromTemplate && (
          <TaskText task={form} problems={problems} change={change} uploads={uploads} editorUploads={editorUploads} />
        )}
        <TaskSettings task={withCurrentPeriod(form)} problems={problems} change={change} isPublished={isPublished} />
      </KeyboardScrollView>
      {canPublish && (
        <BottomBar>
          <CustomButton size="large" round title="立即发布" loading={isBusy || isUploading} onPress={submit} />
        </BottomBar>
      )}
    </>
  );
}

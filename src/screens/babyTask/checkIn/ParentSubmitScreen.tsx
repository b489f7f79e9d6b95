import { View } from 'react-native';
import { type MediaResource, mediaToSend } from '#/components/media/mediaResource';
import { MediaUploader } from '#/components/media/upload/MediaUploader';
import { useMediaUploads } from '#/components/media/upload/useMediaUploads';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useRequest } from '#/components/requests/useRequest';
import { KeyboardScrollView, TextArea } from '#/kit';
import { CustomButton } from '#/screens/babyTask/CustomButton';
import { createSubmitApi, submitDetailApi } from '#/screens/babyTask/requests/checkIns';
import { taskDetailApi } from '#/screens/babyTask/requests/tasks';
import { parentAction, statusOf } from '#/screens/babyTask/task/taskStatus';
import { reportUMeng } from '#/services/host';
import { LostAnswer } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { useTime } from '#/services/useTime';
import { useOnNewDay } from '#/services/useToday';
import { px, unitWidth } from '#/theme';

type Params = { taskId: Id; clockinId: Id; update: () => void };

/** Adds a check-in to the task `taskId`, or edits the check-in `clockinId`. */
export function ParentSubmitScreen({ route }: ScreenProps<'BabyTaskStack', Params>) {
  const { taskId = 0, clockinId, update } = route.params ?? {};
  const uploads = useMediaUploads('babyTask');
  const { fetchAnswer } = useAnswerCache();
  const blockedText = useBlockedText(clockinId ? undefined : taskId);

  const send: typeof createSubmitApi = async (checkIn) => {
    try {
      return await createSubmitApi(checkIn);
    } catch (error) {
      // If the response was lost, the task says whether the check-in was saved.
      const isSaved = async () => (await fetchAnswer(taskDetailApi, { taskId })).todayIsClockin;
      if (clockinId || !(error instanceof LostAnswer) || !(await isSaved().catch(() => false))) throw error;
    }
  };
  const { record, form, change, submit, isBusy } = useRecordForm({
    empty: { content: '', clockinResource: [] as readonly MediaResource[] },
    record: clockinId
      ? {
          question: submitDetailApi,
          args: [{ clockinId }],
          read: ({ content, clockinResource }) => ({ content, clockinResource }),
        }
      : undefined,
    check: ({ content }) => (content.trim() ? undefined : '请输入内容'),
    save: ({ content, clockinResource }) =>
      send({
        ...(clockinId ? { clockinId } : { taskId }),
        content,
        clockinResource: mediaToSend(clockinResource),
      }),
    unsaved: '打卡尚未提交',
    isUploading: uploads.isUploading,
    closes: true,
    next: () => {
      update?.();
      reportUMeng('homework_details_complete_success');
    },
  });

  return (
    <Container>
      <Loaded request={record}>
        {() => (
          <>
            <KeyboardScrollView contentContainerStyle={{ paddingVertical: px(16) }}>
              <View style={{ marginHorizontal: 30 * unitWidth, marginBottom: px(16) }}>
                <TextArea
                  value={form.content}
                  onChangeText={(content) => change({ content })}
                  placeholder="快来记录宝贝打卡瞬间吧~"
                  rows={8}
                  maxLength={500}
                  counter
                  boxed
                />
              </View>
              <MediaUploader
                uploads={uploads}
                resource={form.clockinResource}
                onChange={(edit) => change(({ clockinResource }) => ({ clockinResource: edit(clockinResource) }))}
              />
            </KeyboardScrollView>
            <BottomBar>
              <CustomButton
                size="large"
                round
                title={blockedText ?? '提交'}
                disabled={blockedText !== undefined && !isBusy}
                loading={isBusy || uploads.isUploading}
                onPress={submit}
              />
            </BottomBar>
          </>
        )}
      </Loaded>
    </Container>
  );
}

/** Returns why nobody can check in now, or undefined: the family has already done so today, or the task has ended. */
function useBlockedText(taskId?: Id) {
  const { data: task, reload } = useRequest(taskDetailApi, [{ taskId: taskId ?? 0 }], { when: Boolean(taskId) });
  useOnNewDay(() => void (taskId && reload()));
  const status = useTime((now) => (task ? statusOf(task, now) : 'toDo'));
  return task && status !== 'toDo' ? parentAction(status, task) : undefined;
}

import { View } from 'react-native';
import { type MediaResource, mediaToSend } from '#/components/media/mediaResource';
import { MediaUploader } from '#/components/media/upload/MediaUploader';
import { useMediaUploads } from '#/components/media/upload/useMediaUploads';
import type { ScreenProps } from '#/components/navigation/routes';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { KeyboardScrollView, TextArea } from '#/kit';
import { CustomButton } from '#/screens/babyTask/CustomButton';
import { createSubmitApi, submitDetailApi } from '#/screens/babyTask/requests/checkIns';
import { reportUMeng } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { px, unitWidth } from '#/theme';

type Params = { taskId: Id; clockinId: Id; update: () => void };

/** A new check-in to `taskId`, or a change of `clockinId`. */
export function ParentSubmitScreen({ route }: ScreenProps<'BabyTaskStack', Params>) {
  const { taskId = 0, clockinId, update } = route.params ?? {};
  const uploads = useMediaUploads('babyTask');
  const { record, form, change, submit, isBusy, isChanged } = useRecordForm({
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
      createSubmitApi({
        ...(clockinId ? { clockinId } : { taskId }),
        content,
        clockinResource: mediaToSend(clockinResource),
      }),
    closes: true,
    next: () => {
      update?.();
      reportUMeng('homework_details_complete_success');
    },
  });
  useUnsavedChanges(isChanged || uploads.isUploading, '打卡尚未提交');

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
              <CustomButton size="large" round title="提交" loading={isBusy || uploads.isUploading} onPress={submit} />
            </BottomBar>
          </>
        )}
      </Loaded>
    </Container>
  );
}

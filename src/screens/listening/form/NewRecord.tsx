import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Recording, RecordingRow } from '#/components/media/RecordingRow';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { navigate } from '#/components/navigation/navigate';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { FormItem, KeyboardScrollView, ListRow, ListSection, Text, TextArea, useSay } from '#/kit';
import { openRecorder } from '#/screens/listening/openRecorder';
import { asMaterials, create, endRecording } from '#/screens/listening/requests';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { ChildPictures, type Photo } from './ChildPictures';

type Form = {
  studentIds: Id[];
  studentName: string;
  contextDescription: string;
  photos: Photo[];
  recording?: Recording;
};

const empty: Form = { studentIds: [], studentName: '', contextDescription: '', photos: [] };

/** A talk with one child or with several. It is recorded next, unless there is a recording already. */
export function NewRecord() {
  // A record is there from the first step on: where only the second one has failed, that alone is tried again.
  const [created, setCreated] = useState<Id>();
  const save = async ({ studentIds, contextDescription, photos, recording }: Form) => {
    const { listeningId } =
      created !== undefined
        ? { listeningId: created }
        : await create({
            type: studentIds.length > 1 ? 2 : 1,
            contextDescription,
            studentIds,
            materials: asMaterials(photos),
            fileUrl: recording?.url,
          });
    if (recording) {
      await endRecording({ listeningId }).catch((error) => {
        setCreated(listeningId);
        throw error;
      });
    }
    return { listeningId, isRecorded: recording !== undefined };
  };
  const { form, change, submit, isBusy, isChanged } = useRecordForm({
    empty,
    check: ({ studentIds }) => (studentIds.length > 0 ? undefined : '请选择儿童'),
    save,
    success: '创建成功',
    closes: true,
    next: ({ listeningId, isRecorded }) => !isRecorded && openRecorder(listeningId),
  });
  const [isSendingPictures, setIsSendingPictures] = useState(false);
  const audio = useUploadFile({ module: 'listening', maxSize: 2_097_152_000 });
  const say = useSay();
  const isUploading = isSendingPictures || audio.isUploading;
  useHeaderButton('保存', isUploading ? () => say('正在上传中') : submit, { disabled: isBusy });
  useUnsavedChanges(isChanged, '倾听记录尚未保存');

  const chooseChildren = () =>
    navigate('CommonStack', {
      screen: 'SelectStudentScreen',
      params: {
        alone: false,
        echoData: form.studentIds,
        callback: ({ data, class: chosen }) =>
          data.length > 0 &&
          change({
            studentIds: data.map(({ id }) => id),
            studentName: `${chosen?.name ?? ''}-${data.map(({ name }) => name).join('、')}`,
          }),
      },
    });
  const pickRecording = () =>
    audio.handleAudioFilePicker(({ url, name, type = '' }) =>
      type.includes('audio') ? change({ recording: { url, name } }) : say('请选择音频文件'),
    );

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView>
        {created !== undefined && (
          <Text variant="p2" color="dangerColor" style={styles.hint}>
            记录已创建，录音尚未提交，请再次保存
          </Text>
        )}
        <View style={created !== undefined && styles.kept}>
          <ListSection>
            <ListRow
              title="儿童姓名"
              isRequired
              value={form.studentName}
              placeholder="请选择儿童"
              onPress={chooseChildren}
            />
            <FormItem title="情境说明" isStacked>
              <TextArea
                boxed
                counter
                maxLength={100}
                placeholder="请输入简要描述本次倾听发生的背景"
                value={form.contextDescription}
                onChangeText={(contextDescription) => change({ contextDescription })}
              />
            </FormItem>
            <ChildPictures
              photos={form.photos}
              onChange={(photos) => change({ photos })}
              onUploading={setIsSendingPictures}
            />
            <RecordingRow
              recording={form.recording}
              isUploading={audio.isUploading}
              onPick={pickRecording}
              onRemove={() => change({ recording: undefined })}
            />
          </ListSection>
        </View>
      </KeyboardScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  hint: { paddingTop: px(12), textAlign: 'center' },
  /** What the platform has by now. */
  kept: { opacity: 0.5, pointerEvents: 'none' },
});

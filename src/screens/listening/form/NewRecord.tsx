import { useState } from 'react';
import { RecordedForm } from '#/components/media/recording/RecordedForm';
import { MAX_RECORDING_SIZE, type Recording, RecordingRow } from '#/components/media/recording/RecordingRow';
import { useRecordedCreation } from '#/components/media/recording/useRecordedCreation';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { FormItem, ListSection, TextArea, toast } from '#/kit';
import { openRecorder } from '#/screens/listening/openRecorder';
import { asMaterials, create, endRecording, getListeningDetail } from '#/screens/listening/requests';
import { themeColors } from '#/theme';
import { ChildPictures, type Photo } from './ChildPictures';
import { ChildrenRow, type ChosenChildren } from './ChildrenRow';

type NewListening = ChosenChildren & {
  contextDescription: string;
  photos: Photo[];
  /** Missing if the talk hasn't been recorded yet. */
  recording?: Recording;
};

const empty: NewListening = { studentIds: [], studentName: '', contextDescription: '', photos: [] };

/** Creates a record of a talk with one or more children. Then opens the recorder, unless the form has a recording already. */
export function NewRecord() {
  const [isSendingPictures, setIsSendingPictures] = useState(false);
  const audio = useUploadFile({ module: 'listening', maxSize: MAX_RECORDING_SIZE });
  const isUploading = isSendingPictures || audio.isUploading;
  const { save, isPartlySaved } = useRecordedCreation<NewListening>({
    create: ({ studentIds, contextDescription, photos, recording }) =>
      create({
        type: studentIds.length > 1 ? 2 : 1,
        contextDescription,
        studentIds,
        materials: asMaterials(photos),
        fileUrl: recording?.url,
      }).then(({ listeningId }) => listeningId),
    endRecording: (listeningId) => endRecording({ listeningId }),
    isEnded: async (listeningId) => (await getListeningDetail({ listeningId })).listening.status >= 4,
  });
  const { form, change, submit, isBusy } = useRecordForm({
    empty,
    check({ studentIds }) {
      if (isUploading) return '正在上传中';
      return studentIds.length > 0 ? undefined : '请选择儿童';
    },
    save,
    unsaved: isPartlySaved ? '录音尚未提交' : '倾听记录尚未保存',
    isUploading,
    success: '创建成功',
    creates: !isPartlySaved,
    closes: true,
    next: ({ id, isRecorded }) => id && !isRecorded && openRecorder(id),
  });
  useHeaderButton('保存', submit, { type: 'primary', disabled: isBusy });

  const pickRecording = () =>
    audio.handleAudioFilePicker(({ url, name, type = '' }) =>
      type.includes('audio') ? change({ recording: { url, name } }) : toast.middle('请选择音频文件'),
    );

  return (
    <Container backgroundColor={themeColors.gray50}>
      <RecordedForm notice={isPartlySaved && '记录已创建，录音尚未提交，请再次保存'}>
        <ListSection>
          <ChildrenRow chosen={form} onChange={change} />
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
        </ListSection>
        <ListSection>
          <RecordingRow
            recording={form.recording}
            isUploading={audio.isUploading}
            onPick={pickRecording}
            onRemove={() => change({ recording: undefined })}
          />
        </ListSection>
      </RecordedForm>
    </Container>
  );
}

import { RecordedForm } from '#/components/media/recording/RecordedForm';
import { MAX_RECORDING_SIZE, RecordingRow } from '#/components/media/recording/RecordingRow';
import { useRecordedCreation } from '#/components/media/recording/useRecordedCreation';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { ListSection } from '#/kit';
import { endMeeting, getMeetRecodeDetail, postMeet } from '#/screens/meet/requests/meetings';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { Attachments } from './Attachments';
import { MeetingRows } from './MeetingRows';
import { bodyOf, emptyMeeting, type MeetingFields, problemOf, thisMinute, withOrganizer } from './meetingForm';

/** Creates a meeting that is still to be held, or one that is over and has been recorded. */
export function NewMeeting() {
  const { userId, userName } = userStore();
  const me = { userId, name: userName };
  const files = useUploadFile({ module: 'meeting' });
  const audio = useUploadFile({ module: 'meeting', maxSize: MAX_RECORDING_SIZE });
  const isUploading = files.isUploading || audio.isUploading;
  const { save, isPartlySaved } = useRecordedCreation<MeetingFields>({
    create: async (fields) => (await postMeet({ ...bodyOf(fields), fileUrl: fields.recording?.url ?? '' })).meetingId,
    endRecording: (meetingId) => endMeeting({ meetingId }),
    isEnded: async (meetingId) => (await getMeetRecodeDetail({ meetingId })).status >= 4,
  });
  const { form, change, submit, isBusy } = useRecordForm({
    empty: emptyMeeting(me),
    check: (fields) => problemOf(fields, isUploading),
    save,
    unsaved: isPartlySaved ? '录音尚未提交' : '会议尚未保存',
    isUploading,
    success: '创建成功',
    creates: !isPartlySaved,
    closes: true,
  });
  // A meeting without a recording is still to be held: a start in the past is removed too.
  const removeRecording = () =>
    change(({ startTime }) => ({ recording: undefined, startTime: startTime < thisMinute() ? 0 : startTime }));
  useHeaderButton('保存', submit, { type: 'primary', disabled: isBusy });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <RecordedForm notice={isPartlySaved && '会议已创建，录音尚未提交，请再次保存'}>
        <MeetingRows
          fields={form}
          onChange={change}
          onInvite={(chosen) => change({ participants: withOrganizer(me, chosen) })}
        />
        <ListSection>
          <RecordingRow
            recording={form.recording}
            isUploading={audio.isUploading}
            onPick={() => audio.handleAudioFilePicker((recording) => change({ recording }))}
            onRemove={removeRecording}
          />
        </ListSection>
        <Attachments materials={form.materials} upload={files} onChange={change} />
      </RecordedForm>
    </Container>
  );
}

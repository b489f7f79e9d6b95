import { RecordedForm } from '#/components/media/recording/RecordedForm';
import { LARGEST_RECORDING, RecordingRow } from '#/components/media/recording/RecordingRow';
import { useRecordedCreation } from '#/components/media/recording/useRecordedCreation';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useTitle } from '#/components/navigation/useTitle';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Empty, FormItem, ListSection, NoticeBar, sheets, TextArea, TextItem } from '#/kit';
import { endMeeting, getMeetRecodeDetail, postMeet, updateMeetRecode } from '#/screens/meet/requests/meetings';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { Attachments } from './Attachments';
import { MemberSelector } from './MemberSelector';
import {
  bodyOf,
  emptyMeeting,
  fieldsOf,
  isComplete,
  isOvertaken,
  type MeetingFields,
  withOrganizer,
} from './meetingForm';
import { ParticipantsRow } from './ParticipantsRow';
import { StartRow } from './StartRow';

const MEMBERS = 'memberSelector';
const OVER = '会议已结束或已取消，不能修改';

/** Of a meeting that is to be changed; how it stands by now says the meeting itself. */
type Params = { meetingId: Id; status: number };

/** Calls a meeting, or changes one. */
export function CreateScreen({ route }: ScreenProps<'MeetStack', Params>) {
  const { meetingId } = route.params ?? {};
  const { userId, userName } = userStore();
  const me = { userId, name: userName };
  const files = useUploadFile({ module: 'meeting' });
  const sound = useUploadFile({ module: 'meeting', maxSize: LARGEST_RECORDING });
  const isUploading = files.isUploading || sound.isUploading;
  const { save, isHalfMade } = useRecordedCreation<MeetingFields>({
    create: async (fields) => (await postMeet({ ...bodyOf(fields), fileUrl: fields.recording?.url ?? '' })).meetingId,
    endRecording: (id) => endMeeting({ meetingId: id }),
    isEnded: async (id) => (await getMeetRecodeDetail({ meetingId: id })).status >= 4,
  });
  const problemOf = (fields: MeetingFields) => {
    if (fields.isOver) return OVER;
    if (isUploading) return '正在上传中';
    return isComplete(fields) ? undefined : '带星号为必填项';
  };

  const { record, form, change, text, submit, isBusy, isChanged } = useRecordForm({
    empty: emptyMeeting(me),
    record: meetingId ? { question: getMeetRecodeDetail, args: [{ meetingId }], read: fieldsOf } : undefined,
    check: problemOf,
    async save(fields) {
      if (!meetingId) return save(fields).then(() => '创建成功');
      if (fields.isOver) return false; // the page says so by now
      await updateMeetRecode({ ...bodyOf(fields), meetingId });
      return isOvertaken(fields) ? '会议已经开始，只修改了人员和附件' : '修改成功';
    },
    success: (words) => words,
    creates: !meetingId && !isHalfMade,
    closes: true,
  });
  useTitle(meetingId ? '修改会议' : undefined);
  useHeaderButton('保存', submit, { disabled: isBusy });
  useUnsavedChanges((isChanged || isUploading) && !form.isOver, isHalfMade ? '录音尚未提交' : '会议尚未保存');

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {({ kept, isOver, startTime, participants, materials, recording }) => {
          if (isOver) return <Empty emptyText={OVER} />;
          const line = (name: 'subject' | 'description' | 'location') => ({
            ...text(name),
            ...(kept && { value: kept[name], editable: false, textStyle: { color: themeColors.gray300 } }),
          });
          return (
            <>
              {kept && <NoticeBar text="提示：当前会议已经开始只能修改人员和附件" />}
              <RecordedForm halfMade={isHalfMade && '会议已创建，录音尚未提交，请再次保存'}>
                <ListSection>
                  <TextItem
                    title="会议主题"
                    isRequired
                    {...line('subject')}
                    placeholder="输入会议主题"
                    maxLength={40}
                    counter
                  />
                  <FormItem title="会议说明" isStacked>
                    <TextArea {...line('description')} placeholder="输入会议说明" maxLength={200} counter />
                  </FormItem>
                  <ParticipantsRow people={participants} onPress={() => sheets.show(MEMBERS)} />
                  <StartRow
                    time={kept?.startTime ?? startTime}
                    isDisabled={kept !== undefined}
                    onChange={(time) => change({ startTime: time })}
                  />
                  <TextItem title="会议地点" {...line('location')} placeholder="输入会议地点" maxLength={15} counter />
                </ListSection>
                {!meetingId && (
                  <ListSection>
                    <RecordingRow
                      recording={recording}
                      isUploading={sound.isUploading}
                      onPick={() => sound.handleAudioFilePicker((file) => change({ recording: file }))}
                      onRemove={() => change({ recording: undefined })}
                    />
                  </ListSection>
                )}
                <Attachments
                  materials={materials}
                  upload={files}
                  onChange={(edit) => change((now) => ({ materials: edit(now.materials) }))}
                />
              </RecordedForm>
            </>
          );
        }}
      </Loaded>
      <MemberSelector
        sheetId={MEMBERS}
        defaultSelectedMembers={form.participants}
        onConfirm={(chosen) => change({ participants: meetingId ? chosen : withOrganizer(me, chosen) })}
      />
    </Container>
  );
}

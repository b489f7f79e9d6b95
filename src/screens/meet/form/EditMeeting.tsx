import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useTitle } from '#/components/navigation/useTitle';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Empty, KeyboardScrollView, NoticeBar } from '#/kit';
import { getMeetRecodeDetail, updateMeetRecode } from '#/screens/meet/requests/meetings';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { Attachments } from './Attachments';
import { MeetingRows } from './MeetingRows';
import { bodyOf, emptyMeeting, fieldsOf, hasLostChanges, OVER, problemOf } from './meetingForm';

/** A stored meeting. Once it has begun, only its people and files can be changed. */
export function EditMeeting({ meetingId }: { meetingId: Id }) {
  const files = useUploadFile({ module: 'meeting' });
  const { record, form, change, submit, isBusy, isChanged } = useRecordForm({
    empty: emptyMeeting(),
    record: { question: getMeetRecodeDetail, args: [{ meetingId }], read: fieldsOf },
    check: (fields) => problemOf(fields, files.isUploading),
    async save(fields) {
      if (fields.isOver) return false; // the page already says that it is over
      await updateMeetRecode({ ...bodyOf(fields), meetingId });
      return hasLostChanges(fields) ? '会议已经开始，只修改了人员和附件' : '修改成功';
    },
    unsaved: '', // see `useUnsavedChanges` below
    success: (message) => message,
    closes: true,
  });
  useTitle('修改会议');
  useHeaderButton('保存', submit, { type: 'primary', disabled: isBusy });
  useUnsavedChanges((isChanged || files.isUploading) && !form.isOver, '会议尚未保存');

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {(fields) =>
          fields.isOver ? (
            <Empty emptyText={OVER} />
          ) : (
            <>
              {fields.fixed && <NoticeBar text="提示：当前会议已经开始只能修改人员和附件" />}
              <KeyboardScrollView contentContainerStyle={{ paddingBottom: px(24) }}>
                <MeetingRows fields={fields} onChange={change} onInvite={(participants) => change({ participants })} />
                <Attachments materials={fields.materials} upload={files} onChange={change} />
              </KeyboardScrollView>
            </>
          )
        }
      </Loaded>
    </Container>
  );
}

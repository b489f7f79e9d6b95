/*
 * Builds the menu of a meeting card, whose entries ask for confirmation before they delete or
 * cancel the meeting.
 */
import { recordMenu } from '#/components/media/recording/recordMenu';
import { useAction } from '#/components/requests/useAction';
import { cancelMeeting, deleteMeetRecode, type MeetingRecord } from '#/screens/meet/requests/meetings';
import { statusInfoOf } from './statusInfo';

/** Offers to cancel or to delete the user's own meeting. */
export function useRecordActions() {
  const removal = useAction(deleteMeetRecode, {
    confirms: { title: '提示', content: '确定要删除该会议吗？' },
    success: '删除成功',
  });
  const cancellation = useAction(cancelMeeting, {
    confirms: { title: '提示', content: '确定要取消该会议吗？' },
    success: '会议取消成功',
  });

  return ({ meetingId, status }: MeetingRecord) => {
    const entries = {
      remove: { text: '删除会议', kind: 'danger', onPress: () => removal.run({ meetingId }) },
      cancel: { text: '取消会议', kind: 'warning', onPress: () => cancellation.run({ meetingId }) },
    } as const;
    // The status decides on the entries and their order: status 1 gives remove, then cancel, and
    // status 3 just remove. For 2 and 4 the list is empty, and `MeetingCard` then offers no menu.
    recordMenu(statusInfoOf(status).actions.map((action) => entries[action]));
  };
}

/*
 * Lists a meeting's transcript page by page, and passes each row what it needs for editing and for
 * jumping in the audio. `usePaging` asks for the pages and `PagedList` shows them, with a hint
 * above the rows once there are some.
 */
import { useCallback } from 'react';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { KeyboardArea } from '#/kit';
import { Hint } from '#/screens/meet/minutes/Hint';
import type { MinutesTab } from '#/screens/meet/minutes/minutesTab';
import { type ListedSegment, listedTranscript, PAGE_SIZE } from './listedTranscript';
import { RenderItem } from './RenderItem';

/** What was said, sentence by sentence; a tap on one plays it. */
export function MeetRecords({ meetingId, isOwn, edits, jumpAudio }: MinutesTab) {
  // The first page has no cursor yet and is asked for with "-1". The request and `usePaging` must
  // use the same page size, so both take it from `PAGE_SIZE`.
  const transcript = usePaging(
    listedTranscript,
    ({ cursor = '-1' }) => [{ meetingId, pageToken: cursor, perPage: PAGE_SIZE }],
    { pageSize: PAGE_SIZE },
  );

  // Stays the same function until one of the listed values changes, so a render of this component
  // alone doesn't give the list a new one. Whatever a row uses from the props must be in the list
  // below.
  const renderItem = useCallback(
    ({ item }: { item: ListedSegment }) => (
      <RenderItem item={item} meetingId={meetingId} isOwn={isOwn} edits={edits} jumpAudio={jumpAudio} />
    ),
    [meetingId, isOwn, edits, jumpAudio],
  );
  return (
    <KeyboardArea>
      <PagedList
        request={transcript}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderItem}
        emptyDataText="暂时没有相关数据"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        ListHeaderComponent={
          transcript.data.length > 0 ? <Hint text="提示：点击对应的发言记录可以跳转到对应的音频位置" /> : undefined
        }
      />
    </KeyboardArea>
  );
}

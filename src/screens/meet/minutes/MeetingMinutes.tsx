/*
 * Holds what the tabs of the minutes share: the meeting's id, whether the user may edit, the
 * drafts and the audio player. Just the current tab is mounted, so drafts and player live here and
 * outlast a change of tab. `choose` guards that change, and `EditsGuard` gets the same drafts for
 * the screen as a whole. Export is started from the header and runs through a sheet that is found
 * by its id.
 */
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { ExportSheet } from '#/components/documents/ExportSheet';
import { EditsGuard, UNSAVED } from '#/components/editing/EditsGuard';
import { createEdits, hasOpenChanges, removeDrafts } from '#/components/editing/edits';
import { AudioPlayer, type AudioPlayerHandle } from '#/components/media/players/AudioPlayer';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { askToLeave } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { sheets } from '#/kit';
import { exportMeetRecode } from '#/screens/meet/requests/exports';
import { getMeetRecodeDetail } from '#/screens/meet/requests/meetings';
import type { Id } from '#/services/serviceAddresses';
import { isUser, userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { MeetAttachments } from './MeetAttachments';
import { MeetInfo } from './MeetInfo';
import { ChapterToBeDone } from './results/ChapterToBeDone';
import { MeetSummary } from './summary/MeetSummary';
import { TabStrip } from './TabStrip';
import { MeetRecords } from './transcript/MeetRecords';
import { MeetSpeakers } from './transcript/MeetSpeakers';

/** The minutes of a meeting: its details, transcript, summary and files. Its organiser can edit all but the details. */
export function MeetingMinutes({ route }: ScreenProps<'MeetStack', { meetingId: Id; organizerUserId: Id }>) {
  const { meetingId = '', organizerUserId } = route.params ?? {};
  const { data: meeting } = useRequest(getMeetRecodeDetail, [{ meetingId }]);
  // Until the meeting has loaded, the organiser's id from the route decides; after that, the one
  // in the meeting takes precedence.
  const isOwn = userStore(isUser(meeting?.organizer?.userId ?? organizerUserId));
  const [tab, setTab] = useState<(typeof tabs)[number]>(tabs[0]);
  // `createEdits` is passed, not called, so React runs it for the first render and keeps that one
  // store.
  const [edits] = useState(createEdits);
  const player = useRef<AudioPlayerHandle>(null);
  // The callback keeps its identity between renders. Without a recording there is no player, the
  // ref is null and a jump does nothing.
  const jumpAudio = useCallback((seconds: number) => player.current?.jumpToTimePlay(seconds), []);
  // The title is undefined until the meeting has loaded.
  useHeaderButton(meeting && '导出', () => sheets.show(EXPORT), { type: 'secondary' });

  const choose = async (next: typeof tab) => {
    // The order matters: a tap on the current tab ends here without a question, and the user is
    // asked just when there are open changes. If they refuse, tab and drafts stay as they are.
    if (next === tab || (hasOpenChanges(edits.getState()) && !(await askToLeave(UNSAVED)))) return;
    removeDrafts(edits, (_, draft) => draft?.state === 'open'); // drafts that are being sent are kept, in case that fails
    setTab(next);
  };
  const audioUrl = meeting?.recordingInfo?.fileUrl;
  // `tab.Content` is a different component for each tab, so React unmounts the old tab and mounts
  // the new one. The view around it takes the free height, which keeps the player below it.
  return (
    <Container backgroundColor={themeColors.gray50}>
      <EditsGuard edits={edits} />
      <TabStrip tabs={tabs} current={tab} onChoose={(next) => void choose(next)} />
      <View style={{ flex: 1 }}>
        <tab.Content meetingId={meetingId} isOwn={isOwn} edits={edits} jumpAudio={jumpAudio} />
      </View>
      {audioUrl && <AudioPlayer ref={player} audioUrl={audioUrl} />}
      <ExportSheet
        id={EXPORT}
        title="导出会议内容"
        kinds={kinds}
        initialType={3}
        send={(choice) => exportMeetRecode({ meetingId, ...choice })}
      />
    </Container>
  );
}

/**
 * The first entry is the tab shown at the start. Titles must differ, because `TabStrip` uses them
 * as keys and to remember positions.
 */
const tabs = [
  { title: '会议信息', Content: MeetInfo },
  { title: '会议记录', Content: MeetRecords },
  { title: '会议纪要', Content: MeetSummary },
  { title: '章节待办', Content: ChapterToBeDone },
  { title: '会议附件', Content: MeetAttachments },
  { title: '发言人', Content: MeetSpeakers },
] as const;

/**
 * The header button and `ExportSheet` must use the same id, or the button would not open this
 * sheet.
 */
const EXPORT = 'exportMeetingSummarySheet';

/**
 * `initialType={3}` refers to a `type` in this list, not to an index.
 */
const kinds = [
  { type: 1, label: '会议音频' },
  { type: 2, label: '会议纪要', hasFormats: true },
  { type: 3, label: '会议记录', hasFormats: true, hasDisplayInfo: true },
];

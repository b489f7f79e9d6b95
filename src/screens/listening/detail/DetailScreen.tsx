import { useCallback, useRef, useState } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { ExportSheet } from '#/components/documents/ExportSheet';
import { EditsGuard } from '#/components/editing/EditsGuard';
import { createEdits } from '#/components/editing/edits';
import { AudioPlayer, type AudioPlayerHandle } from '#/components/media/players/AudioPlayer';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useProgress } from '#/components/requests/useProgress';
import { useRequest } from '#/components/requests/useRequest';
import { FlatList, KeyboardArea, sheets } from '#/kit';
import { exportListeningRecode, getListeningDetail, type ListeningDetail } from '#/screens/listening/requests';
import { isBeingMade } from '#/screens/listening/statusInfo';
import type { TranscriptSegment } from '#/screens/meet/requests/transcript';
import type { Id } from '#/services/serviceAddresses';
import { isUser, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { About } from './About';
import { SegmentCard } from './SegmentCard';

const EXPORT_SHEET = 'exportListeningContentSheet';

type Params = {
  listeningId: Id;
  /** The teacher who owns the record; nobody else can correct it. */
  organizerUserId: Id;
};

/** A record with its transcript, and an audio player; a tap on a segment plays it. */
export function DetailScreen({ route }: ScreenProps<'ListeningStack', Params>) {
  const { listeningId = '', organizerUserId } = route.params ?? {};
  const detail = useRequest(getListeningDetail, [{ listeningId }]);
  const isOwn = userStore(isUser(detail.data?.listening.staffInfo?.roleId ?? organizerUserId));
  useProgress(detail.data !== undefined && isBeingMade(detail.data.listening), detail.reload);
  useHeaderButton(detail.data && '导出', () => sheets.show(EXPORT_SHEET), { type: 'secondary' });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={detail}>
        {(record) => <Transcript listeningId={listeningId} record={record} isOwn={isOwn} />}
      </Loaded>
      <ExportSheet
        id={EXPORT_SHEET}
        title="导出倾听内容"
        kinds={[
          { type: 1, label: '音频' },
          { type: 2, label: '倾听内容', hasFormats: true },
        ]}
        initialType={2}
        send={(choice) => exportListeningRecode({ listeningId, ...choice })}
      />
    </Container>
  );
}

type Props = { listeningId: Id; record: ListeningDetail; isOwn: boolean };

function Transcript({ listeningId, record, isOwn }: Props) {
  const [edits] = useState(createEdits);
  const player = useRef<AudioPlayerHandle>(null);
  const jumpAudio = useCallback((seconds: number) => player.current?.jumpToTimePlay(seconds), []);
  const { recording, segments } = record;
  // A stable function: a new one would re-render every row, and a long talk has more than a thousand.
  const renderSegment = useCallback(
    ({ item }: ListRenderItemInfo<TranscriptSegment>) => (
      <SegmentCard listeningId={listeningId} segment={item} edits={edits} isOwn={isOwn} jumpAudio={jumpAudio} />
    ),
    [listeningId, edits, isOwn, jumpAudio],
  );
  return (
    <>
      <EditsGuard edits={edits} />
      <KeyboardArea>
        <FlatList
          data={segments ?? []}
          keyExtractor={({ id }) => String(id)}
          renderItem={renderSegment}
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          ListHeaderComponent={<About listeningId={listeningId} record={record} edits={edits} isOwn={isOwn} />}
          windowSize={7}
          contentContainerStyle={{ gap: px(12), padding: px(12) }}
        />
      </KeyboardArea>
      {recording?.fileUrl && <AudioPlayer ref={player} audioUrl={recording.fileUrl} />}
    </>
  );
}

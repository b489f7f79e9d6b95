import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { useSender } from '#/components/requests/useSender';
import { Spinner, Text } from '#/kit';
import { useAlbumRefresh } from '#/screens/growthArchives/refreshAlbum';
import { archiveStatus } from '#/screens/growthArchives/requests/archives';
import { Analytics } from '#/services/analytics/Analytics';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { AlbumBar } from './AlbumBar';
import { Guides } from './Guides';
import { isId, noPage, readPage, ruleOf } from './pageInView';
import { ShareExport } from './share/ShareExport';
import { useEditors } from './useEditors';
import { usePolling } from './usePolling';

type Params = { archivesId: Id; name: string; totalPage: number };

/** One child's album. The hosted page draws it, and tells which of its pages can be changed here. */
export function AlbumScreen({ route, navigation }: ScreenProps<'GrowthArchivesStack', Params>) {
  const { archivesId = '', name = '' } = route.params ?? {};
  const album = useRef<HostedPageHandle>(null);
  const [page, setPage] = useState(noPage);
  const [isHistory, setIsHistory] = useState(false);
  const editors = useEditors(archivesId);
  const { tip, mayEdit } = ruleOf(page);
  const isEditable = userStore(mayEdit);

  useTitle(name);
  useEffect(() => Analytics.track('growth_detailpage_view'), []);
  const isLayingOut = useNewLayout(archivesId, () => album.current?.post({ refresh: true }));

  const hear = (message: Record<string, unknown>) => {
    const { modify, recordId, viewMedia, url } = message;
    if (message.isHistory === true) setIsHistory(true);
    else if (modify === true) {
      if (isEditable && !isHistory && isId(recordId) && navigation.isFocused()) editors.editRecord(recordId);
    } else if (viewMedia === true) {
      if (typeof url !== 'string' || !navigation.isFocused()) return;
      navigate('CommonStack', { screen: 'VideoPlayerScreen', params: { title: '视频预览', url } });
    } else setPage((before) => readPage(message, before));
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <View style={styles.album}>
        <HostedPage ref={album} link={webUrl`/album?archivesId=${archivesId}`} onMessage={hear} />
        <ShareExport archivesId={archivesId} name={name} />
        <Guides />
        <View style={styles.foot}>
          {isLayingOut && !isHistory && (
            <View style={styles.status}>
              <Spinner size={14} />
              <Text variant="p4">排版中...</Text>
            </View>
          )}
          <Text variant="p4" color="gray300">
            {tip}
          </Text>
        </View>
      </View>
      {!isHistory && (
        <AlbumBar
          isEditable={isEditable}
          editors={editors}
          onCatalogue={() => album.current?.post({ openCatalog: true })}
          onEdit={() => editors.edit(page, () => album.current?.post({ modify: true }))}
        />
      )}
    </Container>
  );
}

/** Answers whether the album is being laid out after a change; `onDone` shows the new layout. */
function useNewLayout(archivesId: Id, onDone: () => void) {
  const { send } = useSender();
  const layout = usePolling({
    ask: () => send(() => archiveStatus({ archivesId })),
    pause: 1000,
    hear(status) {
      if (status === 2) onDone();
      return status === 1;
    },
  });
  useAlbumRefresh(layout.start);
  return layout.goesOn;
}

const styles = StyleSheet.create({
  album: { flex: 1 },
  foot: { position: 'absolute', bottom: px(8), alignSelf: 'center' },
  status: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
});

/*
 * Surrounds the hosted album page with native controls. Messages from the page set which album
 * page is in view and whether it is a history, and this state decides the tip, the right to edit
 * and whether the bottom bar is there. Commands go the other way through the ref's `post`:
 * refresh, open the catalogue or start modifying. Editing itself is left to `useEditors`, and
 * `useLayouts` tells when a new layout calls for a refresh.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { Spinner, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { AlbumBar } from './AlbumBar';
import { Guides } from './Guides';
import { isId, noPage, readPage, ruleOf } from './pageInView';
import { ShareExport } from './share/ShareExport';
import { useEditors } from './useEditors';
import { useLayouts } from './useLayouts';

type Params = { archivesId: Id; name: string };

/** One child's album. The hosted page renders it, and reports which page of the album the user is looking at. */
export function AlbumScreen({ route, navigation }: ScreenProps<'GrowthArchivesStack', Params>) {
  // Opened without params, the screen works with empty strings instead of failing on the
  // destructuring.
  const { archivesId = '', name = '' } = route.params ?? {};
  const album = useRef<HostedPageHandle>(null);
  const [page, setPage] = useState(noPage);
  const [isHistory, setIsHistory] = useState(false);
  const editors = useEditors(archivesId, name);
  const { tip, mayEdit } = ruleOf(page);
  // `mayEdit` is passed as the store's selector, so a change of the user's role updates the right
  // to edit as well.
  const isEditable = userStore(mayEdit);

  useTitle(name);
  useEffect(() => Analytics.track('growth_detailpage_view'), []);
  const { isLayingOut, layoutCount } = useLayouts(archivesId);
  // In an effect: on a phone, effects wait while another screen covers the album, and the hosted page isn't rendered then.
  useEffect(() => {
    // The count starts at 0, so mounting posts nothing. Each finished layout raises it by one,
    // which makes the effect run again although the message is the same.
    if (layoutCount > 0) album.current?.post({ refresh: true });
  }, [layoutCount]);

  const onMessage = (message: Record<string, unknown>) => {
    const { modify, recordId, viewMedia, url } = message;
    // The first matching branch takes the whole message, so only one without these flags can
    // change the page in view. Nothing sets `isHistory` back while the screen is mounted.
    if (message.isHistory === true) setIsHistory(true);
    else if (modify === true) {
      // `{ modify: true, recordId: 7 }` opens record 7. The focus check keeps a late or repeated
      // message from opening an editor while another screen is on top.
      if (isEditable && !isHistory && isId(recordId) && navigation.isFocused()) editors.editRecord(recordId);
    } else if (viewMedia === true) {
      if (typeof url !== 'string' || !navigation.isFocused()) return;
      navigate('CommonStack', { screen: 'VideoPlayerScreen', params: { title: '视频预览', url } });
    } else setPage((before) => readPage(message, before));
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <View style={styles.album}>
        <HostedPage ref={album} link={webUrl`/album?archivesId=${archivesId}`} onMessage={onMessage} />
        <ShareExport archivesId={archivesId} name={name} />
        <Guides />
        {isLayingOut && !isHistory && (
          <View style={styles.status}>
            <Spinner size={14} />
            <Text variant="p4">排版中...</Text>
          </View>
        )}
        <Text variant="p4" color="gray300" style={styles.tip}>
          {tip}
        </Text>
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

const styles = StyleSheet.create({
  album: { flex: 1 },
  tip: { position: 'absolute', bottom: px(8), alignSelf: 'center' },
  status: { position: 'absolute', bottom: px(8), left: px(16), flexDirection: 'row', alignItems: 'center', gap: px(4) },
});

import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VideoPlayer } from '#/components/media/players/VideoPlayer';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { ScrollView, Text } from '#/kit';
import { getContentDetail } from '#/screens/discover/requests';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { isUrl } from '#/utils/text';
import { getVideoThumbnail } from '#/utils/thumbnails';
import { AudioPlayer } from './AudioPlayer';
import { Playlist } from './Playlist';

export type MediaParams = {
  /** The URL of the file that plays first. */
  file: string;
  fileId: Id;
  /** "video" or "audio". */
  fileType: string;
  /** The article that the file belongs to. Its other files of the same type can be played too. */
  contentId: Id;
  /** The article's picture. */
  cover: string;
};

/** Plays the films, or the songs, of an article. */
export function MediaViewScreen({ route }: ScreenProps<'DiscoverStack', MediaParams>) {
  const { file = '', fileId = '', fileType = 'video', contentId = '', cover } = route.params ?? {};
  const [chosen, setChosen] = useState({ id: fileId, url: file });
  const { data } = useRequest(getContentDetail, [{ contentId }], { when: contentId !== '', hold: 'page' });
  const files = (data?.resources ?? [])
    .filter(({ url, mime, originName }) => isUrl(url) && (mime?.includes(fileType) || originName?.includes(fileType)))
    .map(({ id, url, originName }) => ({ id, url, name: originName || nameOf(url) }));
  const listed = files.find(({ id }) => String(id) === String(chosen.id));
  const current = listed ?? { ...chosen, name: nameOf(chosen.url) };
  return (
    <Container>
      {fileType === 'audio' ? (
        <AudioPlayer key={current.url} url={current.url} cover={cover} />
      ) : (
        <VideoPlayer
          key={current.url}
          url={current.url}
          cover={getVideoThumbnail(current.url)}
          isAlone
          autoPlay
          style={styles.film}
        />
      )}
      <Text role="heading" variant="h2" numberOfLines={2} style={styles.name}>
        {current.name}
      </Text>
      <ScrollView>
        <Playlist files={files} current={current.id} isFilm={fileType !== 'audio'} onChoose={setChosen} />
      </ScrollView>
    </Container>
  );
}

/** The name in a file's URL: for a file without a name, or until the article has loaded. */
function nameOf(url: string) {
  const name = url.slice(url.lastIndexOf('/') + 1);
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

const styles = StyleSheet.create({ film: { height: 210 }, name: { margin: px(16) } });

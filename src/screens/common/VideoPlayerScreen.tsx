import { Container } from '../../components/Container';
import type { ScreenProps } from '../../components/featureStack';
import { useTitle } from '../../components/useTitle';
import { VideoPlayer } from '../../components/VideoPlayer';
import { getVideoThumbnail } from '../../utils/thumbnails';

type Params = { url: string; title: string };

/** Plays one video. */
export function VideoPlayerScreen({ route }: ScreenProps<Params>) {
  const { url = '', title } = route.params ?? {};
  useTitle(title);
  return (
    <Container>
      <VideoPlayer url={url} cover={getVideoThumbnail(url)} style={{ flex: 1 }} />
    </Container>
  );
}

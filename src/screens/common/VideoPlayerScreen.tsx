import { VideoPlayer } from '#/components/media/players/VideoPlayer';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { themeColors } from '#/theme';
import { getVideoThumbnail } from '#/utils/thumbnails';

type Params = { url: string; title: string };

export function VideoPlayerScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { url = '', title } = route.params ?? {};
  useTitle(title);
  return (
    <Container backgroundColor={themeColors.black}>
      <VideoPlayer isAlone url={url} cover={getVideoThumbnail(url)} style={{ flex: 1 }} />
    </Container>
  );
}

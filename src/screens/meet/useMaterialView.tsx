import { useState } from 'react';
import { ImagePreview } from '#/components/media/ImagePreview/ImagePreview';
import { VideoPlayerModal } from '#/components/media/players/VideoPlayerModal';
import { navigate } from '#/components/navigation/navigate';
import type { NewMaterial } from '#/screens/meet/requests/meetings';
import { extensionOf, fileIconFilter } from '#/utils/fileIcons';

/** Opens a meeting's files by their type. The page has to render `player`, which plays films and sounds. */
export function useMaterialView() {
  const [played, setPlayed] = useState({ url: '', isOpen: false });
  const open = ({ type, url }: Pick<NewMaterial, 'type' | 'url'>) => {
    if (type === 1) return ImagePreview.show({ images: [{ url }] });
    if (type === 2 || type === 3) return setPlayed({ url, isOpen: true });
    const { type: fileType } = fileIconFilter(extensionOf(url));
    return navigate('DiscoverStack', { screen: 'FilePrViewScreen', params: { file: url, fileType } });
  };
  const close = () => setPlayed(({ url }) => ({ url, isOpen: false }));
  return { open, player: <VideoPlayerModal url={played.url} visible={played.isOpen} onClose={close} /> };
}

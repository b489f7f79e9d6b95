import { useCallback, useId, useState } from 'react';
import { View } from 'react-native';
import { GestureViewer, useGestureViewerEvent, useGestureViewerState } from 'react-native-gesture-image-viewer';
import { ImageHeader } from './ImageHeader';
import { useDragWatch } from './useDragWatch';
import { ZoomedPicture } from './ZoomedPicture';

type Props = {
  images: { url: string }[];
  currentIndex?: number;
  download?: boolean;
  onClose: () => void;
};

/**
 * Turned by a swipe, enlarged by two fingers or a double tap, closed by a tap or a swipe down. The library that crops
 * pictures has a gallery, too, but only a flick or a drag over half the window turns that, and it hears no slow tap.
 */
export function PicturePager({ images, currentIndex = 0, download, onClose }: Props) {
  // A preview that fades out still has its viewer, which must not share the state of the next one's.
  const id = useId();
  const viewer = useGestureViewerState(id);
  // In a browser the swipe down would take the finger that moves an enlarged picture.
  const [isEnlarged, setIsEnlarged] = useState(false);
  useGestureViewerEvent(
    id,
    'zoomChange',
    useCallback(({ scale }) => setIsEnlarged(scale > 1), []),
  );
  const { wasDrag, handlers } = useDragWatch();
  return (
    <View {...handlers} style={{ flex: 1 }}>
      <GestureViewer
        id={id}
        data={images}
        initialIndex={currentIndex}
        pageSpacing={20}
        maxZoomScale={3}
        backdropStyle={{ backgroundColor: 'transparent' }}
        onSingleTap={() => {
          if (!wasDrag()) onClose();
        }}
        onDismiss={onClose}
        dismiss={{ enabled: !isEnlarged }}
        renderItem={({ url }, index, { setItemDimensions }) => (
          <ZoomedPicture url={url} label={`图片${index + 1}`} onSize={setItemDimensions} />
        )}
      />
      <ImageHeader
        imageIndex={viewer.totalCount > 0 ? viewer.currentIndex : currentIndex}
        total={images.length}
        download={download}
        images={images}
        onRequestClose={onClose}
      />
    </View>
  );
}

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
 * A swipe shows the next picture, a pinch or a double tap zooms, a tap or a swipe down closes. The library that crops pictures
 * has a gallery, too, but that needs a fast swipe or one over half the window, and it misses slow taps.
 */
export function PicturePager({ images, currentIndex = 0, download, onClose }: Props) {
  // A preview that is fading out is still mounted: its viewer must not share its state with the viewer of the next preview.
  const id = useId();
  const viewer = useGestureViewerState(id);
  // Workaround: in a browser, the viewer's swipe down gets the touches that should move a zoomed picture, so it is off meanwhile.
  // Remove it when react-native-gesture-image-viewer itself ignores that swipe, as it does on phones.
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

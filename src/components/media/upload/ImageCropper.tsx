import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { CropZoomRefType } from 'react-native-zoom-toolkit';
import { GestureWidgets } from '#/components/gestures/GestureWidgets';
import { deleteFile } from '#/device/deleteFile';
import type { LocalPicture, PictureArea, Size } from '#/device/mediaTypes';
import { compressionImage, cropPicture } from '#/device/picture';
import { Pressable, showOverlay, Text } from '#/kit';
import { deviceHeight, deviceWidth } from '#/theme';

/** In pixels: large enough to zoom, and small enough for a phone's memory. */
const LARGEST_SIDE = 4000;

/**
 * Lets the user crop a picture to the given size, and returns the cropped picture as a new file. Returns undefined if the user
 * cancels, and rejects if the picture can't be read.
 */
export async function openCropper(path: string, size: Size): Promise<LocalPicture | undefined> {
  // Saved again first, so that its pixels are stored upright, however the camera was held.
  const picture = await compressionImage(path, false, LARGEST_SIDE, LARGEST_SIDE);
  const area = await new Promise<PictureArea | undefined>((done) => {
    const close = (chosen?: PictureArea) => {
      overlay.remove();
      done(chosen);
    };
    const cropper = <ImageCropper picture={picture} size={size} onClose={close} />;
    const overlay = showOverlay(cropper, { modal: true, onBack: () => close() });
  });
  try {
    return area && (await cropPicture(picture.uri, area, size));
  } finally {
    deleteFile(picture.uri);
  }
}

type Props = { picture: LocalPicture; size: Size; onClose: (area?: PictureArea) => void };

function ImageCropper({ picture, size, onClose }: Props) {
  const insets = useSafeAreaInsets();
  const zoom = useRef<CropZoomRefType>(null);
  const scale = Math.min((deviceWidth - 32) / size.width, (deviceHeight - 240) / size.height);
  const frame = { width: size.width * scale, height: size.height * scale };

  return (
    <View style={[styles.page, { paddingBottom: insets.bottom }]}>
      <View style={styles.area}>
        <GestureWidgets>
          {({ CropZoom }) => (
            <CropZoom ref={zoom} cropSize={frame} resolution={picture}>
              <Image source={picture} style={styles.picture} aria-label="待裁剪的图片" />
            </CropZoom>
          )}
        </GestureWidgets>
        <View style={styles.mask}>
          <View style={[styles.frame, frame]} />
        </View>
      </View>
      <View style={styles.buttons}>
        <Button title="取消" onPress={() => onClose()} />
        <Button title="选择" onPress={() => zoom.current && onClose(zoom.current.crop().crop)} />
      </View>
    </View>
  );
}

function Button({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable onPress={onPress} style={styles.button}>
      <Text variant="p0" color="white">
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  area: { flex: 1, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  mask: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  frame: { borderWidth: 1, borderColor: '#fff', boxShadow: '0 0 0 2000px rgba(0,0,0,.6)' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { paddingVertical: 18, paddingHorizontal: 24 },
});

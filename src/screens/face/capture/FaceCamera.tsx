import { type ComponentRef, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { faceImages } from '#/assets/images/face';
import { CameraNotice } from '#/components/camera/CameraNotice';
import { useCamera } from '#/components/camera/useCamera';
import { CameraView } from '#/device/camera';
import { Icon, Pressable, Text, toast } from '#/kit';
import { deviceWidth, px, themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import { openOnce } from '#/utils/openOnce';

/** The live camera with a frame for the face, and the shutter button. */
export function FaceCamera({ onPhoto }: { onPhoto: (path: string) => void }) {
  const [side, setSide] = useState<'front' | 'back'>(isTeacher ? 'back' : 'front');
  const { isOn, problem, ask, fail } = useCamera();
  const camera = useRef<ComponentRef<typeof CameraView>>(null);

  const switchCamera = () => {
    setSide(side === 'front' ? 'back' : 'front');
    if (problem === 'missing') void ask(); // there may be a camera on this side
  };
  const [takePicture] = useState(() =>
    openOnce(() => camera.current?.takePictureAsync({ quality: 0.5 }) ?? Promise.resolve(undefined)),
  );
  const takePhoto = async () => {
    if (problem) return ask();
    try {
      const photo = await takePicture();
      if (photo && camera.current) onPhoto(photo.uri); // unless the user has left meanwhile
    } catch {
      if (camera.current) toast.middle('拍照失败');
    }
  };

  return (
    <>
      <View style={styles.square}>
        {isOn && (
          <>
            <CameraView ref={camera} facing={side} onMountError={fail} style={StyleSheet.absoluteFill} />
            <Image source={faceImages.faceInput} style={styles.frame} />
          </>
        )}
        {problem && <CameraNotice problem={problem} purpose="拍摄人脸照片" onRetry={ask} />}
      </View>
      <View style={styles.controls}>
        <Pressable hitSlop={12} onPress={switchCamera} style={styles.turn}>
          <Icon name="arrows-clockwise" size={px(18)} color={themeColors.gray400} />
          <Text variant="p2" color="gray400">
            切换摄像头
          </Text>
        </Pressable>
        <Pressable aria-label="拍照" onPress={takePhoto} style={styles.shutter}>
          <Icon name="camera-fill" size={px(32)} color={themeColors.textColor} />
        </Pressable>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  // Shrinks on a small phone, to leave room for the shutter button.
  square: {
    flexShrink: 1,
    width: deviceWidth,
    height: deviceWidth,
    overflow: 'hidden',
    backgroundColor: '#1D2129',
  },
  frame: { position: 'absolute', width: deviceWidth, height: deviceWidth, pointerEvents: 'none' },
  controls: { flexGrow: 1, minHeight: px(124), alignItems: 'center', justifyContent: 'space-evenly' },
  turn: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  shutter: {
    alignItems: 'center',
    justifyContent: 'center',
    width: px(72),
    height: px(72),
    borderRadius: px(36),
    backgroundColor: themeColors.primary200,
  },
});

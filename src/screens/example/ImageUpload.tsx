import { type ReactNode, useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import type { PhotoSource } from '#/device/photo';
import { actionSheet, openModal, Pressable, Spinner } from '#/kit';
import { px, themeColors } from '#/theme';
import { type ImagePickerOptions, useImagePicker } from './useImagePicker';

type Props = Partial<ImagePickerOptions> & {
  /** The picture to show: a web address, or a file as "file:…". */
  value?: string;
  width?: number;
  height?: number;
  /** Shows the picture; a long press offers to preview or delete it. */
  showUploadImg?: boolean;
  launchLibraryText?: string;
  launchCameraText?: string;
  previewImgText?: string;
  deleteImgText?: string;
  /** Rendered if there is no picture. */
  children?: ReactNode;
};

/** A field for one picture: a tap picks a new one, a long press offers to preview or delete it. */
export function ImageUpload({
  value,
  width = px(100),
  height = px(100),
  showUploadImg = true,
  launchLibraryText = '打开相册',
  launchCameraText = '打开摄像头',
  previewImgText = '预览图片',
  deleteImgText = '删除图片',
  children,
  ...picker
}: Props) {
  const { pick, isUploading } = useImagePicker({ ...defaults, ...picker });
  const [lastValue, setLastValue] = useState(value);
  const [current, setCurrent] = useState(value);
  if (value !== lastValue) {
    setLastValue(value);
    setCurrent(value);
  }
  const source = showUploadImg ? getSource(current) : undefined;

  const choose = (from: PhotoSource) => async () => {
    const url = await pick(from);
    if (url) setCurrent(url);
  };
  const offerSources = () => {
    Keyboard.dismiss();
    actionSheet({
      entries: [
        { text: launchLibraryText, onPress: choose('library') },
        { text: launchCameraText, onPress: choose('camera') },
      ],
    });
  };
  const remove = () => {
    picker.onAfterUpload?.();
    setCurrent(undefined);
  };
  const offerPicture = () => {
    Keyboard.dismiss();
    if (!source) return;
    actionSheet({
      entries: [
        { text: previewImgText, onPress: () => preview(source) },
        { text: deleteImgText, onPress: remove, isDanger: true },
      ],
    });
  };

  return (
    <Pressable
      aria-label="图片"
      disabled={isUploading}
      onPress={offerSources}
      onLongPress={offerPicture}
      style={{ width, height }}
    >
      {source ? <Image source={source} aria-label="已选图片" style={{ width, height }} /> : children}
      {isUploading && (
        <View style={styles.busy}>
          <Spinner color={themeColors.primary200} />
        </View>
      )}
    </Pressable>
  );
}

const getSource = (address = '') => (/^(https?:\/\/|file:)/.test(address) ? { uri: address } : undefined);

function preview(source: { uri: string }) {
  const close = () => void modal.close();
  const modal = openModal({
    position: 'full',
    onClose: close,
    children: (
      <Pressable aria-label="关闭预览" activeOpacity={1} onPress={close} style={styles.preview}>
        <Image source={source} resizeMode="cover" style={styles.preview} />
      </Pressable>
    ),
  });
}

const buttons = { buttonPositive: '同意', buttonNegative: '取消', buttonNeutral: '下次再说' };

const defaults: ImagePickerOptions = {
  options: { mediaTypes: ['images'], base64: true, quality: 1, videoMaxDuration: 15 },
  cameraRationale: { title: '获取摄像头权限', message: '若不允许，您将无法使用摄像头功能', ...buttons },
  libraryRationale: { title: '获取读取文件权限', message: '若不允许，您将无法访问图库', ...buttons },
};

const styles = StyleSheet.create({
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    backgroundColor: 'rgba(255,255,255,.7)',
    borderColor: themeColors.border,
  },
  preview: { width: '100%', height: '100%' },
});

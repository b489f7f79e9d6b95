import { useLayoutEffect, useRef, useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { ImagePreview } from '#/components/media/ImagePreview';
import { deleteFile } from '#/device/deleteFile';
import { compressionImage } from '#/device/picture';
import { messageToast, Picture, Pressable } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { logNative, type PickerOptions } from '#/services/host';
import { deviceWidth, unitWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { imageThumbnail } from '#/utils/thumbnails';
import { openCropper } from './ImageCropper';
import { pickMedia } from './pickMedia';
import { type UploadedFile, uploadTemporary } from './uploadFile';
import { uploadToast } from './uploadToast';

type WithUrl = { url: string };

type Props<Item extends WithUrl> = {
  imageArr?: Item[];
  /** With this many pictures, the tile that adds more is hidden. */
  maxCount?: number;
  /** The feature's folder in the object store. */
  module?: string;
  /** Called with the whole list, with the new pictures at its end. */
  changeHandle?: (pictures: (Item | UploadedFile)[]) => void;
  delImg?: (index: number) => void;
  /** Called when an upload starts and when it ends: a form that is sent in between would lack the new pictures. */
  onUploading?: (isUploading: boolean) => void;
  isOnlyShow?: boolean;
  pickerOptions?: Partial<PickerOptions>;
  /** `false` takes only one picture, which the user crops to the size of a whole phone screen. */
  useNative?: boolean;
  onPress?: () => void;
  custmStyle?: StyleProp<ViewStyle>;
};

const FULL_SCREEN = { width: 750, height: 1200 };

/** A grid of small pictures. The screen keeps the list. */
export function UpLoadImgHW<Item extends WithUrl>({
  imageArr = [],
  maxCount = 1,
  module = '',
  changeHandle,
  delImg,
  onUploading,
  isOnlyShow = false,
  pickerOptions,
  useNative = true,
  onPress,
  custmStyle,
}: Props<Item>) {
  const [isUploading, setIsUploading] = useState(false);
  // The latest props, because pictures can be removed while others are uploading.
  const latest = useRef({ imageArr, changeHandle });
  useLayoutEffect(() => {
    latest.current = { imageArr, changeHandle };
  });

  const add = async () => {
    const picking = pickMedia(pickerOptions);
    onPress?.();
    const picked = (await picking)?.map(({ path, realPath }) => path || realPath || '');
    if (!picked) return;
    if (useNative && module === 'recipe') reportRecipePictures(picked);

    const setBusy = (isBusy: boolean) => {
      setIsUploading(isBusy);
      onUploading?.(isBusy);
    };
    setBusy(true);
    const files = await (useNative ? sendAll(module, picked) : cropAndSend(module, picked[0]));
    setBusy(false);
    if (files) latest.current.changeHandle?.([...latest.current.imageArr, ...files]);
  };

  const keys = keysOf(imageArr.map(({ url }) => url));
  return (
    <View style={styles.grid}>
      {imageArr.map(({ url }, index) => (
        <View key={keys[index]} style={[styles.tile, custmStyle]}>
          <Pressable
            aria-label={`查看图片${index + 1}`}
            onPress={() => ImagePreview.show({ images: imageArr, currentIndex: index, download: true })}
            style={styles.fill}
          >
            <Picture uri={imageThumbnail(url, 250, 250)} height="100%" radius={8 * unitWidth} />
          </Pressable>
          {!isOnlyShow && (
            <Pressable
              aria-label={`删除图片${index + 1}`}
              hitSlop={{ left: 10, bottom: 10 }} // doesn't reach into the pictures beside and above
              onPress={() => delImg?.(index)}
              style={styles.deleteButton}
            >
              <Image source={commonImages.redDeleteIcon} style={styles.deleteIcon} />
            </Pressable>
          )}
        </View>
      ))}
      {imageArr.length < maxCount && (
        <Pressable
          aria-label="添加图片"
          disabled={isUploading}
          onPress={add}
          style={[styles.tile, custmStyle, isUploading && styles.busy]}
        >
          <Image source={commonImages.cameraIcon} style={styles.fill} resizeMode="contain" />
        </Pressable>
      )}
    </View>
  );
}

/** Uploads all pictures. If one fails, it tells the user and returns undefined. */
async function sendAll(module: string, sources: string[]): Promise<UploadedFile[] | undefined> {
  messageToast.show({ type: 'info', text1: '上传中...', position: 'bottom', autoHide: false });
  const files: UploadedFile[] = [];
  try {
    for (const source of sources) {
      const { uri, size } = await compressionImage(source);
      files.push(await uploadTemporary(module, { uri, name: 'image.jpg', type: 'image/jpeg', size }));
    }
    return files;
  } catch {
    return uploadToast.fail('上传失败');
  } finally {
    messageToast.hide();
  }
}

async function cropAndSend(module: string, source: string | undefined) {
  if (!source) return undefined;
  try {
    const picture = await openCropper(source, FULL_SCREEN);
    return picture && (await sendAll(module, [picture.uri]).finally(() => deleteFile(picture.uri)));
  } catch {
    messageToast.show({ type: 'info', text1: '图片处理取消，请选择其他图片', position: 'bottom' });
    return undefined;
  }
}

function reportRecipePictures(recipeUrls: string[]) {
  const properties = { recipeMonitorType: 'openPickerMedia', recipeUrls, compressionResUrl: '' };
  logNative('recipePicker', JSON.stringify(properties)).catch(() => {});
  Analytics.track('recipePicker', properties);
}

const side = (deviceWidth - 30) / 5;

const styles = StyleSheet.create({
  // Removes the padding of the tiles at the grid's edges.
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5 },
  tile: { width: side, height: side, padding: 5 },
  fill: { width: '100%', height: '100%' },
  busy: { opacity: 0.4 },
  deleteButton: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 36 * unitWidth,
    height: 36 * unitWidth,
    borderRadius: 18 * unitWidth,
    alignItems: 'center',
    justifyContent: 'center',
  },
  deleteIcon: { width: 32 * unitWidth, height: 32 * unitWidth },
});

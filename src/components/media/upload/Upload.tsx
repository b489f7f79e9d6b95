import { type Ref, useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { AddTile } from '#/components/media/AddTile';
import { ImagePreview } from '#/components/media/ImagePreview';
import { Pressable, Text } from '#/kit';
import { unitWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { imageThumbnail } from '#/utils/thumbnails';
import { useUploadFile } from './useUploadFile';

export type UploadHandle = {
  photos: string[];
  /** More of them are on their way: a form that is saved now would lose those. */
  isUploading: boolean;
};

type Props = {
  /** The addresses to start with; others, given later, take the place of the list. */
  defaultValue?: string[];
  /** The feature's folder in the object store. */
  module?: string;
  readonly?: boolean;
  maxPhotoCount?: number;
  ref?: Ref<UploadHandle>;
};

/** A grid of pictures that keeps its own list, which the feature reads when it saves. */
export function Upload({ defaultValue = [], module = '', readonly = false, maxPhotoCount = 9, ref }: Props) {
  const [photos, setPhotos] = useState<string[]>([]);
  const { handleImagePicker, isUploading } = useUploadFile({ module });
  useImperativeHandle(ref, () => ({ photos, isUploading }), [photos, isUploading]);

  // A form gives an equal list each time it is drawn: only another one may undo what the user has done.
  const [given, setGiven] = useState('');
  const offered = JSON.stringify(defaultValue);
  if (offered !== given) {
    setGiven(offered);
    if (defaultValue.length > 0) setPhotos(defaultValue);
  }

  const add = () => handleImagePicker(maxPhotoCount - photos.length, ({ url }) => setPhotos((list) => [...list, url]));
  const images = photos.map((url) => ({ url }));
  const keys = keysOf(photos);
  return (
    <View>
      <View style={styles.grid}>
        {photos.map((url, index) => (
          <View key={keys[index]} style={styles.tile}>
            <Pressable
              aria-label={`查看图片${index + 1}`}
              onPress={() => ImagePreview.show({ images, currentIndex: index, download: true })}
            >
              <Image source={{ uri: imageThumbnail(url, 300, 300) }} style={styles.picture} />
            </Pressable>
            {!readonly && (
              <Pressable
                aria-label={`删除图片${index + 1}`}
                hitSlop={20}
                onPress={() => setPhotos(photos.filter((_, other) => other !== index))}
                style={styles.deleteButton}
              >
                <Text color="white" fontSize={24 * unitWidth} lineHeight={28 * unitWidth}>
                  ×
                </Text>
              </Pressable>
            )}
          </View>
        ))}
        {!readonly && photos.length < maxPhotoCount && (
          <View style={styles.tile}>
            <AddTile
              title="上传图片"
              icon={commonImages.uploadImgIcon}
              side={side}
              isBusy={isUploading}
              onPress={add}
            />
          </View>
        )}
      </View>
      {!readonly && maxPhotoCount === 9 && (
        <Text variant="p2" color="gray300" textAlign="right" style={styles.hint}>
          最多可上传9张图片
        </Text>
      )}
    </View>
  );
}

const side = 188 * unitWidth;
const gap = 30 * unitWidth;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: side, height: side, marginTop: gap, marginLeft: gap },
  picture: { width: side, height: side, borderRadius: 12 * unitWidth },
  deleteButton: {
    position: 'absolute',
    top: -16 * unitWidth,
    right: -16 * unitWidth,
    width: 32 * unitWidth,
    height: 32 * unitWidth,
    borderRadius: 16 * unitWidth,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.6)',
  },
  hint: { marginTop: 16 * unitWidth, marginRight: gap },
});

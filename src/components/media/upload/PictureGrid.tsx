import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { AddTile } from '#/components/media/AddTile';
import { DeleteBadge } from '#/components/media/DeleteBadge';
import { ImagePreview } from '#/components/media/ImagePreview';
import { Picture, Pressable, Text } from '#/kit';
import { unitWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = {
  /** The addresses of the pictures. */
  photos: readonly string[];
  /** For adding and removing pictures; without it the grid is read-only. */
  editing?: {
    max: number;
    isUploading: boolean;
    /** Called with the number of pictures that can still be added. */
    add: (remainingCount: number) => void;
    remove: (index: number) => void;
  };
};

/** Pictures in rows of three, and the tile that adds more. A tap shows them large. */
export function PictureGrid({ photos, editing }: Props) {
  const images = photos.map((url) => ({ url }));
  const keys = keysOf(photos);
  const remainingCount = editing ? editing.max - photos.length : 0;
  return (
    <View>
      <View style={styles.grid}>
        {photos.map((url, index) => (
          <View key={keys[index]} style={styles.tile}>
            <Pressable
              aria-label={`查看图片${index + 1}`}
              onPress={() => ImagePreview.show({ images, currentIndex: index, download: true })}
            >
              <Picture uri={imageThumbnail(url, 300, 300)} width={side} height={side} radius={12 * unitWidth} />
            </Pressable>
            {editing && (
              <DeleteBadge look="darkCross" label={`删除图片${index + 1}`} onPress={() => editing.remove(index)} />
            )}
          </View>
        ))}
        {editing && remainingCount > 0 && (
          <View style={styles.tile}>
            <AddTile
              title="上传图片"
              icon={commonImages.uploadImgIcon}
              side={side}
              isBusy={editing.isUploading}
              onPress={() => editing.add(remainingCount)}
            />
          </View>
        )}
      </View>
      {editing?.max === 9 && (
        <Text variant="p2" color="gray300" textAlign="right" style={styles.hint}>
          最多可上传9张图片
        </Text>
      )}
    </View>
  );
}

const side = 188 * unitWidth;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 30 * unitWidth },
  tile: { width: side, height: side },
  hint: { marginTop: 16 * unitWidth },
});

import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { SortableGrid } from '#/components/controls/SortableGrid';
import { AddTile } from '#/components/media/AddTile';
import { DeleteBadge } from '#/components/media/DeleteBadge';
import { ImagePreview } from '#/components/media/ImagePreview';
import { Voices } from '#/components/media/mediaFiles';
import type { MediaResource } from '#/components/media/mediaResource';
import { Picture, Pressable } from '#/kit';
import { deviceWidth, px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { FilmTile } from './FilmTile';
import { type ChangeMedia, MAX_PICTURES, mediaEdits } from './mediaEdits';
import type { useMediaUploads } from './useMediaUploads';

type Props = {
  /** The form's uploads. The form must not be sent while they run. */
  uploads: ReturnType<typeof useMediaUploads>;
  media: readonly MediaResource[];
  onChange: ChangeMedia;
};

const COLUMNS = 4;

/** The files of a form as tiles: up to nine pictures, which the user can reorder, a film, or a voice. */
export function MediaTiles({ uploads: { pictures, film, voice }, media, onChange }: Props) {
  const [images = [], films = [], voices = []] = [1, 2, 3].map((type) =>
    media.filter(({ resourceType }) => resourceType === type),
  );
  // A file that is still uploading counts too, so that nothing else takes its place.
  const remainingCount = films.length > 0 || film.isUploading ? 0 : MAX_PICTURES - images.length;
  const isBlank = media.length === 0 && !pictures.isUploading;

  const { add, remove } = mediaEdits(onChange);
  const sort = (sorted: MediaResource[]) =>
    onChange((before) => [...sorted, ...before.filter((file) => !sorted.includes(file))]);

  // The other tiles continue in the last row of the pictures.
  const usedColumns = images.length % COLUMNS;
  return (
    <View>
      {images.length > 0 && (
        <View style={{ height: Math.ceil(images.length / COLUMNS) * STEP }}>
          <SortableGrid items={images} idOf={({ url }) => url} columns={COLUMNS} gap={GAP} onSort={sort}>
            {(image, index) => (
              <>
                <Pressable
                  aria-label={`查看图片${index + 1}`}
                  onPress={() => ImagePreview.show({ images, currentIndex: index, download: true })}
                >
                  <Picture uri={imageThumbnail(image.url, 300, 300)} height={SIDE} radius={px(8)} />
                </Pressable>
                <DeleteBadge label={`删除图片${index + 1}`} onPress={() => remove(image)} />
              </>
            )}
          </SortableGrid>
        </View>
      )}
      <View style={[styles.others, usedColumns > 0 && { marginTop: -STEP, marginLeft: usedColumns * STEP }]}>
        {films.map((each) => (
          <FilmTile key={each.url} film={each} side={SIDE} onRemove={() => remove(each)} />
        ))}
        {remainingCount > 0 && (
          <AddTile
            title="上传图片"
            icon={commonImages.uploadImgIcon}
            side={SIDE}
            isBusy={pictures.isUploading}
            onPress={() => pictures.handleImagePicker(remainingCount, add(1))}
          />
        )}
        {isBlank && !voice.isUploading && (
          <AddTile
            title="视频"
            icon={commonImages.uploadImgVideoIcon}
            side={SIDE}
            isBusy={film.isUploading}
            onPress={() => film.handleVideoPicker(add(2))}
          />
        )}
        {isBlank && !film.isUploading && (
          <AddTile
            title="录音"
            icon={commonImages.uploadImgAudioIcon}
            side={SIDE}
            isBusy={voice.isUploading}
            onPress={() => voice.handleRecordPicker(add(3))}
          />
        )}
      </View>
      <Voices resource={voices} onRemove={remove} />
    </View>
  );
}

const GAP = px(12);
const SIDE = (deviceWidth - 2 * (px(12) + px(16)) - (COLUMNS - 1) * GAP) / COLUMNS; // to fit into the form's card
const STEP = SIDE + GAP;

const styles = StyleSheet.create({ others: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP } });

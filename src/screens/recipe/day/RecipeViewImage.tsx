import { StyleSheet, View } from 'react-native';
import { ImagePreview } from '#/components/media/ImagePreview';
import { Picture, Pressable } from '#/kit';
import { deviceWidth, unitWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = {
  /** Their URLs. */
  pictures: readonly string[];
  /** The day has nothing but pictures: each is shown whole, not cropped. */
  hasOnlyPictures: boolean;
};

/** A day's pictures. A tap shows them large. */
export function RecipeViewImage({ pictures, hasOnlyPictures }: Props) {
  const images = pictures.map((url) => ({ url }));
  const keys = keysOf(pictures);
  const columns = hasOnlyPictures || pictures.length === 1 ? 1 : pictures.length < 5 ? 2 : 3;
  const side = Math.floor(WIDTH / columns); // or a rounding error would put the last one on the next line
  return (
    <View style={styles.pictures}>
      {pictures.map((url, index) => (
        <Pressable
          key={keys[index]}
          aria-label={`查看图片${index + 1}`}
          onPress={() => ImagePreview.show({ images, currentIndex: index, download: true })}
        >
          {hasOnlyPictures ? (
            <Picture uri={url} width={WIDTH} />
          ) : (
            <Picture uri={imageThumbnail(url, 300, 300)} width={side} height={side} />
          )}
        </Pressable>
      ))}
    </View>
  );
}

const WIDTH = deviceWidth - 64 * unitWidth;

const styles = StyleSheet.create({ pictures: { flexDirection: 'row', flexWrap: 'wrap' } });

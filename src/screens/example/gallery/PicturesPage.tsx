/*
 * Shows a grid of thumbnails that open in a full preview, two buttons for special cases, and a
 * header image. The thumbnails, the preview and the header draw on the same `photos` list, so its
 * order decides what each of them shows.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ImagePreview } from '#/components/media/ImagePreview';
import { HeaderImage } from '#/components/page/HeaderImage';
import { Button, Pressable, Text } from '#/kit';
import { settings } from '#/settings';
import { px } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

/**
 * The space that ends the first string keeps watermelon and butterfly apart when the text is
 * split. Order matters: `photos[2]` is the sunflower that the header's title speaks of.
 */
const photoNames = (
  'kite balloon sunflower teddy-bear rainbow tulip school artist-palette soccer-ball watermelon ' +
  'butterfly bicycle rocket panda snowman strawberry drum sailboat airplane ferris-wheel'
).split(' ');
/**
 * The url is also the React key in the grid, so a name may appear only once.
 */
const photos = photoNames.map((name) => ({ url: `${settings.mediaUrl}/production/photos/${name}.jpg` }));
/**
 * Previewed on white and without the download option.
 */
const signature = { url: `${settings.mediaUrl}/production/signatures/1.png` };
/**
 * A name outside `photoNames`, used by the button for a picture that can't be opened.
 */
const missing = { url: `${settings.mediaUrl}/production/photos/nothing.jpg` };

/** Controls that show large pictures: the preview, and a screen's blurred header image. */
export function PicturesPage() {
  // A tap passes the whole list with the tapped index. The spoken label counts from 1, so index 0
  // reads 查看图片1.
  return (
    <GalleryPage>
      <Example name="图片预览">
        <View style={styles.grid}>
          {photos.map(({ url }, index) => (
            <Pressable
              key={url}
              aria-label={`查看图片${index + 1}`}
              onPress={() => ImagePreview.show({ images: photos, currentIndex: index, download: true })}
            >
              <Image source={{ uri: url }} style={styles.photo} />
            </Pressable>
          ))}
        </View>
        <Button
          title="白底签名"
          type="secondary"
          onPress={() => ImagePreview.show({ images: [signature], backgroundColor: 'white' })}
        />
        <Button
          title="打不开的图片"
          type="secondary"
          onPress={() => ImagePreview.show({ images: [missing], download: true })}
        />
      </Example>
      <Example name="头图" flush>
        <HeaderImage image={photos[2]?.url} height={px(160)}>
          <Text variant="h1" style={styles.title}>
            向日葵观察日记
          </Text>
        </HeaderImage>
      </Example>
    </GalleryPage>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: px(8) },
  photo: { width: px(56), height: px(56), borderRadius: px(6) },
  title: { padding: px(24) },
});

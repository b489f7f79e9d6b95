import { StyleSheet } from 'react-native';
import { bookImages } from '#/assets/images/book';
import { Picture, Pressable, Text } from '#/kit';
import { deviceWidth, linesFor, px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import type { BookBrief } from './requests/books';

type Props = { book: Pick<BookBrief, 'title' | 'coverImageUrl'>; onPress: () => void };

/** A cover with its title below. Three tiles fit in a row. */
export const BookTile = ({ book: { title, coverImageUrl }, onPress }: Props) => (
  <Pressable aria-label={title} onPress={onPress} style={styles.tile}>
    <Picture
      uri={imageThumbnail(coverImageUrl, 300, 400)}
      fallback={bookImages.defaultCover}
      width={WIDTH}
      height={(WIDTH * 4) / 3}
      radius={px(6)}
    />
    <Text variant="p3" textAlign="center" numberOfLines={linesFor(1)}>
      {title}
    </Text>
  </Pressable>
);

/** The space between two tiles, and at the sides of the page. */
export const TILE_GAP = px(12);
const WIDTH = Math.floor((deviceWidth - 4 * TILE_GAP) / 3);

const styles = StyleSheet.create({ tile: { width: WIDTH, gap: px(6) } });

/*
 * Shows the top of a book's page: the cover and texts, the stock for staff, and a button for each
 * kind of media the book has. The lists of audio and video decide which buttons appear, while the
 * two flags decide how wide they are. Audio opens a screen of this stack by the book's id; video
 * opens the shared player with the URL of the film.
 */
import { useNavigation } from '@react-navigation/native';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { bookImages } from '#/assets/images/book';
import { navigate } from '#/components/navigation/navigate';
import type { Navigation } from '#/components/navigation/routes';
import { Picture, Pressable, Text } from '#/kit';
import type { PictureBook } from '#/screens/book/requests/books';
import { isStaff, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';

/** The cover, title and author of a book, and the buttons for its audio and video. */
export function BookHead({ book }: { book: PictureBook }) {
  // Used for the audio player in this stack. The imported `navigate` is a different function and
  // reaches the player in `CommonStack`.
  const navigation = useNavigation<Navigation<'BookStack'>>();
  // Parents don't see the stock. For staff, a missing quantity is shown as 0.
  const showsStock = userStore(isStaff);
  const { bookId, title, author, coverImageUrl, stockQuantity, remainStockQuantity } = book;
  // Takes just the first video. With a null or empty list `film` is undefined, and the button is
  // left out.
  const [film] = book.videoList ?? [];
  // True only if both flags are 1, when two buttons are to share a line.
  const isHalf = book.audioFlag === 1 && book.videoFlag === 1;
  return (
    <View style={styles.head}>
      <View style={styles.book}>
        <Picture
          uri={coverImageUrl} // a thumbnail would be cropped
          fallback={bookImages.defaultCover}
          width={px(110)}
          height={px(110)}
          fit="contain"
        />
        <View style={styles.texts}>
          <Text variant="h1" numberOfLines={2}>
            {title}
          </Text>
          <Text variant="p2" color="gray300" numberOfLines={1}>
            {author}
          </Text>
          {showsStock && (
            <Text variant="p3" color="gray400" numberOfLines={1} adjustsFontSizeToFit>
              {`总库存：${stockQuantity ?? 0} 本${'\u00a0'.repeat(6)}可借数：${remainStockQuantity ?? 0} 本`}
            </Text>
          )}
        </View>
      </View>
      <View style={styles.media}>
        {Boolean(book.audioList?.length) && (
          <MediaButton
            name="听音频"
            picture={bookImages.bookSound}
            isHalf={isHalf}
            onPress={() => navigation.navigate('AudioPlayer', { bookId })}
          />
        )}
        {film && (
          <MediaButton
            name="看视频"
            picture={bookImages.bookVideo}
            isHalf={isHalf}
            onPress={() =>
              navigate('CommonStack', { screen: 'VideoPlayerScreen', params: { title: '视频预览', url: film.url } })
            }
          />
        )}
      </View>
    </View>
  );
}

type ButtonProps = { name: string; picture: ImageSourcePropType; isHalf: boolean; onPress: () => void };

/**
 * The basis works together with `flexGrow`: two buttons of 40% and the gap fit on one line and
 * grow equally to fill it, while a basis of 100% gives a button the whole line.
 */
const MediaButton = ({ name, picture, isHalf, onPress }: ButtonProps) => (
  <Pressable onPress={onPress} style={[styles.button, { flexBasis: isHalf ? '40%' : '100%' }]}>
    <Image source={picture} style={styles.icon} />
    <Text variant="p1">{name}</Text>
  </Pressable>
);

/**
 * The radius of 22 is half the button's height of 44, which makes its ends round; change both
 * together.
 */
const styles = StyleSheet.create({
  head: { gap: px(16), padding: px(16) },
  book: { flexDirection: 'row', gap: px(16) },
  texts: { flex: 1, justifyContent: 'center', gap: px(8) },
  media: { flexDirection: 'row', flexWrap: 'wrap', gap: px(12) },
  button: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(8),
    height: px(44),
    borderRadius: px(22),
    backgroundColor: themeColors.gray50,
  },
  icon: { width: px(22), height: px(22) },
});

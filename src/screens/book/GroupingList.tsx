/*
 * Shows the books it is given as tiles under a heading, with a button that leaves the way to the
 * full list to the caller through `onMore`. A tap on a tile is tracked first and then opens the
 * book. It does not shorten the list, so the caller decides how many books appear.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Title } from '#/components/page/Title';
import { Icon, Pressable, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { BookTile, TILE_GAP } from './BookTile';
import type { BookBrief } from './requests/books';

type Props = { title: string; dataSource?: readonly BookBrief[] | null; onMore: () => void };

/** Some books of a group, and a button to show all of them. */
export function GroupingList({ title, dataSource, onMore }: Props) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const open = (bookId: Id) => {
    Analytics.track('library_detailsPage');
    navigate('BookDetailScreen', { bookId, type: 'detail' });
  };
  // Hides the heading too when the books are null, undefined or empty. The return stays below the
  // hook, which has to run on every render.
  if (!dataSource?.length) return null;
  return (
    <View style={styles.group}>
      <View style={styles.head}>
        <Title name={title} />
        <Pressable aria-label={`更多${title}`} hitSlop={12} onPress={onMore} style={styles.more}>
          <Text variant="p3" color="gray300">
            更多
          </Text>
          <Icon name="caret-right" size={px(12)} color={themeColors.gray300} />
        </Pressable>
      </View>
      <View style={styles.books}>
        {dataSource.map((book) => (
          <BookTile key={book.bookId} book={book} onPress={() => open(book.bookId)} />
        ))}
      </View>
    </View>
  );
}

/**
 * Uses the gap from which `BookTile` computes its width. With a width of 400 and gaps of 12, a
 * tile is 117: three tiles and four gaps take 399. A larger gap here alone would push the third
 * tile to the next line.
 */
const styles = StyleSheet.create({
  group: { paddingBottom: px(12) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingRight: px(16) },
  more: { flexDirection: 'row', alignItems: 'center', gap: px(2) },
  books: { flexDirection: 'row', flexWrap: 'wrap', gap: TILE_GAP, paddingHorizontal: TILE_GAP },
});

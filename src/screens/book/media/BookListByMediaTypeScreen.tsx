import { StyleSheet } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { BookTile, TILE_GAP } from '#/screens/book/BookTile';
import { searchBook } from '#/screens/book/requests/books';

/** `type`: 1 books with audio, 2 books with video. */
type Params = { type: number };

export function BookListByMediaTypeScreen({ route, navigation }: ScreenProps<'BookStack', Params>) {
  const { type = 1 } = route.params ?? {};
  const books = usePaging(searchBook, ({ page, pageSize: perPage }) => [{ page, perPage, bookTypes: type }], {
    pageSize: 18,
  });
  return (
    <Container>
      <PagedList
        request={books}
        numColumns={3}
        columnWrapperStyle={{ gap: TILE_GAP }}
        contentContainerStyle={styles.grid}
        keyExtractor={({ bookId }) => String(bookId)}
        renderItem={({ item }) => (
          <BookTile
            book={item}
            onPress={() => navigation.navigate('BookDetailScreen', { bookId: item.bookId, type: 'detail' })}
          />
        )}
        emptyDataText="没有相关图书"
      />
    </Container>
  );
}

const styles = StyleSheet.create({ grid: { flexGrow: 1, gap: TILE_GAP, padding: TILE_GAP } });

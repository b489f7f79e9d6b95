/*
 * Pages through the school's books for one borrow status and gives each row a link to its
 * borrowers. The status comes from the parent, goes into the request for the page, and travels on
 * with the book when the link is pressed.
 */
import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { Pressable, Text } from '#/kit';
import { BookListItem } from '#/screens/book/BookListItem';
import { bookBorrowList } from '#/screens/book/requests/borrowing';
import { px } from '#/theme';

/** The school's books that are lent now, or have been returned. Each has a link to the children who borrowed it. */
export function BookList({ borrowStatus }: { borrowStatus: number }) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  // Renames the pager's `pageSize` to the `perPage` that the request takes.
  const books = usePaging(bookBorrowList, ({ page, pageSize: perPage }) => [{ page, perPage, borrowStatus }]);
  return (
    <PagedList
      request={books}
      keyExtractor={({ bookId }) => String(bookId)}
      renderItem={({ item }) => {
        const { bookId, title: bookName, author: bookAuthor, coverImageUrl: bookImg } = item;
        // The entries carry no status themselves, so it is added here; without it the next screen
        // couldn't tell loans from returns.
        const params = { bookId, bookName, bookAuthor, bookImg, borrowStatus };
        return (
          <BookListItem
            item={item}
            action={
              <Pressable
                hitSlop={10}
                onPress={() => navigate('StudentListByBookScreen', params)}
                style={{ marginTop: 'auto', marginBottom: px(16) }}
              >
                <Text variant="p3" color="accentText">
                  {'查看借阅宝贝>>'}
                </Text>
              </Pressable>
            }
          />
        );
      }}
      emptyDataText="暂时没有相关数据"
    />
  );
}

/*
 * Pages through the library's books of one category, narrowed by an age and possibly by an ISBN.
 * The route gives the starting values; after that the age follows the selector in the header, and
 * the ISBN can only be cleared. Both are part of the request's parameters.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderRight } from '#/components/navigation/useHeaderRight';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { BookListItem } from '#/screens/book/BookListItem';
import { ALL, type BookBrief, type BookEnumItem, getBookCategories, getLibrary } from '#/screens/book/requests/books';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { SelectTab } from './SelectTab';

/** Category 0 holds all books. */
type Params = { title: string; categoryId: Id; selectedAge: BookEnumItem; isbn: string };

export function BookListByCategoryScreen({ route }: ScreenProps<'BookStack', Params>) {
  const { title, categoryId = '', selectedAge = ALL } = route.params ?? {};
  const [isbn, setIsbn] = useState(route.params?.isbn ?? '');
  const [age, setAge] = useState(selectedAge);
  // The categories are needed only to find a title that the route didn't bring.
  const categories = useRequest(getBookCategories, [{ withBooks: false }], { when: !title }).data;
  // Ids are compared as text, so 7 matches "7".
  useTitle(title ?? categories?.find(({ id }) => String(id) === String(categoryId))?.name);
  useHeaderRight(
    <View style={{ paddingRight: px(16) }}>
      <SelectTab selected={age} changeCallback={setAge} />
    </View>,
  );

  // While an ISBN is set, the `reload` below clears it instead of repeating the request, and the
  // changed parameters bring the whole category. The next reload repeats the request as usual.
  const books = usePaging(getLibrary, ({ page, pageSize: perPage }) => [
    { search: '', isbn, categoryId, page, perPage, ageCategory: age.id },
  ]);
  return (
    <Container>
      <PagedList
        request={{ ...books, reload: async () => (isbn ? setIsbn('') : books.reload()) }}
        keyExtractor={({ bookId }) => String(bookId)}
        renderItem={renderBook}
        emptyDataText="没有相关图书"
      />
    </Container>
  );
}

const renderBook = ({ item }: { item: BookBrief }) => <BookListItem item={item} />;

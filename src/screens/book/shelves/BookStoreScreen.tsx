/*
 * Shows the school's books either as shelves, one per category, or as one paged list of search
 * results. A keyword or a scanned ISBN selects the results; with both empty the shelves appear.
 * The search bar edits `text`, and submitting copies it into `keyword`, so typing alone doesn't
 * start a query. Searching and filtering by age exclude each other: each action resets the other's
 * state. The category strip and the shelves pass the selected age on to the category screen.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { bookImages } from '#/assets/images/book';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { actionSheet, Button, Empty, Pressable, SearchBar, Text } from '#/kit';
import { BookListItem } from '#/screens/book/BookListItem';
import { GroupingList } from '#/screens/book/GroupingList';
import { ALL, type BookBrief, type BookEnumItem, getBookCategories, searchBook } from '#/screens/book/requests/books';
import { Analytics } from '#/services/analytics/Analytics';
import { isStaff, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { isTeacher } from '#/utils/build';
import { CategoryStrip } from './CategoryStrip';
import { SelectTab } from './SelectTab';

/** `isbn`: a scanned ISBN to search for. */
type Params = { isbn: string };

/** All books of the school, by category or as search results. */
export function BookStoreScreen({ route, navigation }: ScreenProps<'BookStack', Params>) {
  const canAdd = userStore(isStaff);
  const [text, setText] = useState('');
  const [keyword, setKeyword] = useState('');
  // Read from the route only when the screen mounts; later changes of the parameter don't reach
  // this state. It starts a search at once if an ISBN was passed, without the user typing
  // anything.
  const [isbn, setIsbn] = useState(route.params?.isbn ?? '');
  const [age, setAge] = useState(ALL);

  const groups = useRequest(getBookCategories, [{ withBooks: true, limit: 6, ageCategory: age.id }]);
  // Categories whose `books` are missing or empty are dropped, so no shelf has a title above
  // nothing. Before the first answer this is an empty array.
  const shelves = groups.data?.filter(({ books }) => books?.length) ?? [];
  const isSearching = isbn !== '' || keyword !== '';
  // Both fields are sent, but the handlers here leave at most one filled: `search` clears the ISBN
  // whenever it sets a keyword. Keyword "bear" therefore goes out with `isbn` "".
  const results = usePaging(searchBook, ({ page, pageSize }) => [{ keyword, isbn, page, perPage: pageSize }], {
    when: isSearching,
  });

  // Resets the age as well, because the search request carries no age and the selector would
  // otherwise show a filter that the results ignore. Submitting an empty keyword returns to the
  // shelves.
  const search = (newKeyword: string) => {
    setKeyword(newKeyword);
    setIsbn('');
    setAge(ALL);
  };
  const chooseAge = (chosen: BookEnumItem) => {
    Analytics.track('library_Bibl._agesearch_click');
    setText('');
    search('');
    // Must come after `search`, which sets the age to ALL. React applies the updates in order, so
    // the last one wins and the chosen age stays.
    setAge(chosen);
  };
  const add = () =>
    actionSheet({
      entries: [
        { text: '扫码入库', onPress: () => navigation.navigate('BookScanScreen', { type: 'create' }) },
        { text: '栖果图书库', onPress: () => navigation.navigate('ImportBook') },
      ],
    });
  // The title is undefined for users who may not add books, while the hook itself still runs on
  // each render, as React requires.
  useHeaderButton(canAdd ? '图书入库' : undefined, add);

  return (
    <Container>
      <View style={styles.tools}>
        <SearchBar value={text} onChangeText={setText} onSearch={search} placeholder="请输入书名" style={{ flex: 1 }} />
        {isTeacher && (
          <Pressable
            aria-label="扫码搜索"
            hitSlop={8}
            onPress={() => navigation.replace('BookScanScreen', { type: 'search' })}
          >
            <Image source={bookImages.scanIcon} style={styles.scan} />
          </Pressable>
        )}
        <SelectTab selected={age} changeCallback={chooseAge} />
      </View>
      <CategoryStrip selectedAge={age} />
      {isSearching ? (
        <PagedList
          key="results"
          // A pull to refresh ends the search for a scanned ISBN; after a failure it repeats that search.
          request={{ ...results, reload: async () => (isbn && !results.hasFailed ? setIsbn('') : results.reload()) }}
          keyExtractor={({ bookId }) => String(bookId)}
          renderItem={renderBook}
          emptyDataText="没有相关图书"
        />
      ) : (
        <PagedList
          key="shelves"
          request={groups}
          data={shelves}
          extraData={age}
          initialNumToRender={3}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item: { id: categoryId, name: title, books } }) => (
            <GroupingList
              title={title}
              dataSource={books}
              onMore={() => navigation.navigate('BookListByCategoryScreen', { title, categoryId, selectedAge: age })}
            />
          )}
          empty={canAdd ? <EmptyLibrary onAdd={add} /> : <Empty emptyText="没有相关图书" />}
        />
      )}
    </Container>
  );
}

/**
 * Defined outside the component so that the function stays the same between renders of the screen.
 */
const renderBook = ({ item }: { item: BookBrief }) => <BookListItem item={item} />;

function EmptyLibrary({ onAdd }: { onAdd: () => void }) {
  // Records the event for this button only; the header button opens the same sheet through `add`
  // without it.
  const startAdding = () => {
    Analytics.track('library_bookstorage_click');
    onAdd();
  };
  return (
    <View style={styles.first}>
      <Button size="large" title="图书入库" onPress={startAdding} style={{ paddingHorizontal: px(40) }} />
      <Text variant="p2" color="gray300" textAlign="center">
        通过导入栖果图书库或者扫描图书ISBN码的方式生成您园所的图书库
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', alignItems: 'center', gap: px(14), paddingHorizontal: px(16), paddingVertical: px(6) },
  scan: { width: px(24), height: px(24) },
  first: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: px(16), padding: px(32) },
});

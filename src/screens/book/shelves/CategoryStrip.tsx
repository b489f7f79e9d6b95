/*
 * Loads the categories without their books and shows them as a horizontal row of icons. An entry
 * with id 0 for all books is put in front of the loaded ones. A tap passes the category and the
 * currently selected age to the list screen.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { bookImages } from '#/assets/images/book';
import type { Navigation } from '#/components/navigation/routes';
import { useRequest } from '#/components/requests/useRequest';
import { Picture, Pressable, ScrollView, Text } from '#/kit';
import { type BookEnumItem, getBookCategories } from '#/screens/book/requests/books';
import { px } from '#/theme';

/** The categories in a row; a tap opens the books of one. */
export function CategoryStrip({ selectedAge }: { selectedAge: BookEnumItem }) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const { data } = useRequest(getBookCategories, [{ withBooks: false }]);
  // Until there is data the strip takes no room, and the entry for all books is missing too.
  if (!data) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {[{ id: 0, name: '全部图书', iconUrl: '' }, ...data].map(({ id: categoryId, name: title, iconUrl }) => (
        <Pressable
          key={categoryId}
          onPress={() => navigate('BookListByCategoryScreen', { title, categoryId, selectedAge })}
          style={styles.entry}
        >
          <Picture uri={iconUrl} fallback={bookImages.allbookicon} width={px(44)} height={px(44)} />
          <Text variant="p4" numberOfLines={1}>
            {title}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * A React Native ScrollView grows by default; without these zeros the strip would compete with the
 * list below it for height.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  row: { paddingHorizontal: px(8), paddingVertical: px(8) },
  entry: { width: px(68), alignItems: 'center', gap: px(4) },
});

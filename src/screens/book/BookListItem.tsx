import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Pressable, Text } from '#/kit';
import { hairlineWidth, px, themeColors } from '#/theme';
import { BookCover } from './BookCover';
import type { BookBrief } from './requests/books';

type Props = {
  item: BookBrief;
  /** Stands under the author. */
  children?: ReactNode;
  /** A button at the end of the row. */
  action?: ReactNode;
};

/** A book in a list; a tap opens it. */
export function BookListItem({ item: { bookId, title, author, coverImageUrl }, children, action }: Props) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  return (
    <Pressable
      aria-label={title}
      onPress={() => navigate('BookDetailScreen', { bookId, type: 'detail' })}
      style={styles.row}
    >
      <BookCover uri={coverImageUrl} />
      <View style={styles.texts}>
        <Text variant="h2" numberOfLines={2}>
          {title}
        </Text>
        <Text variant="p3" color="gray300" numberOfLines={1}>
          {author}
        </Text>
        {children}
      </View>
      {action}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    padding: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
    backgroundColor: '#fff',
  },
  texts: { flex: 1, alignSelf: 'flex-start', gap: px(4) },
});

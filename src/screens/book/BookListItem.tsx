import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { BookRow } from './BookRow';
import type { BookBrief } from './requests/books';

/** `children` are shown below the author, and `action` at the end of the row. */
type Props = { item: BookBrief; children?: ReactNode; action?: ReactNode };

/** A book in a list; a tap opens it. */
export function BookListItem({ item: { bookId, title, author, coverImageUrl }, ...more }: Props) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  return (
    <BookRow
      title={title}
      author={author}
      cover={coverImageUrl}
      onPress={() => navigate('BookDetailScreen', { bookId, type: 'detail' })}
      {...more}
    />
  );
}

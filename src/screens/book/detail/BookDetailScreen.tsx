import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import type { Id } from '#/services/serviceAddresses';
import { BookToLend } from './BookToLend';
import { BookToReturn } from './BookToReturn';
import { LibraryBook } from './LibraryBook';

type Params = {
  type: 'detail' | 'borrow' | 'return';
  bookId: Id;
  /** The scanned ISBN of a book to lend or to take back. */
  isbn: string;
  /** The child who borrows the book. */
  studentId: Id;
  studentName: string;
};

/** One book: to read about it, to lend it, or to take it back. */
export function BookDetailScreen({ route }: ScreenProps<'BookStack', Params>) {
  const { type, bookId = '', isbn = '', studentId = '', studentName = '' } = route.params ?? {};
  return (
    <Container>
      {type === 'borrow' ? (
        <BookToLend isbn={isbn} studentId={studentId} studentName={studentName} />
      ) : type === 'return' ? (
        <BookToReturn isbn={isbn} />
      ) : (
        <LibraryBook bookId={bookId} />
      )}
    </Container>
  );
}

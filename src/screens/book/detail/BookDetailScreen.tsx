import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import type { Id } from '#/services/serviceAddresses';
import { BookToLend } from './BookToLend';
import { BookToReturn } from './BookToReturn';
import { HeldBook } from './HeldBook';

type Params = {
  type: 'detail' | 'borrow' | 'return';
  bookId: Id;
  /** The code that was scanned, to lend the book or to take it back. */
  isbn: string;
  /** Gets the book that is lent. */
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
        <HeldBook bookId={bookId} />
      )}
    </Container>
  );
}

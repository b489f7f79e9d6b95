import { Scanner } from '#/components/camera/Scanner';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import type { Id } from '#/services/serviceAddresses';
import { ByHand } from './ByHand';

type Params = {
  type: 'borrow' | 'return' | 'search' | 'create';
  /** Gets the book that is lent. */
  studentId: Id;
};

/** Reads the code of a book for whatever is to be done with it. The next screen takes the scanner's place. */
export function BookScanScreen({ route, navigation }: ScreenProps<'BookStack', Params>) {
  const { type, studentId = '' } = route.params ?? {};
  const goOn = (isbn: string) => {
    if (type === 'borrow') navigation.replace('BookDetailScreen', { type, isbn, studentId });
    if (type === 'return') navigation.replace('BookDetailScreen', { type, isbn });
    if (type === 'search') navigation.replace('BookStoreScreen', { isbn });
    if (type === 'create') navigation.replace('BookCreateScreen', { isbn });
  };
  return (
    <Container inTab>
      {type === 'create' && <ByHand />}
      <Scanner codes={['ean13']} onCode={goOn} />
    </Container>
  );
}

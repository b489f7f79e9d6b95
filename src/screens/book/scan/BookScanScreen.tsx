import { Scanner } from '#/components/camera/Scanner';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderRight } from '#/components/navigation/useHeaderRight';
import { Container } from '#/components/page/Container';
import { Pressable, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';

type Params = {
  type: 'borrow' | 'return' | 'search' | 'create';
  /** Gets the book that is lent. */
  studentId: Id;
  studentName: string;
  /** The book that has just been dealt with, which may still lie before the camera. */
  last: string;
};

/** Reads the code of a book for whatever is to be done with it. The next screen takes the scanner's place. */
export function BookScanScreen({ route, navigation }: ScreenProps<'BookStack', Params>) {
  const { type, studentId = '', studentName = '', last } = route.params ?? {};
  const goOn = (isbn: string) => {
    if (type === 'borrow') navigation.replace('BookDetailScreen', { type, isbn, studentId, studentName });
    if (type === 'return') navigation.replace('BookDetailScreen', { type, isbn });
    if (type === 'search') navigation.replace('BookStoreScreen', { isbn });
    if (type === 'create') navigation.replace('BookCreateScreen', { isbn });
  };
  // A new book may have no code.
  useHeaderRight(type === 'create' && <ByHand onPress={() => navigation.replace('BookCreateScreen')} />, 100);
  return (
    <Container inTab>
      <Scanner codes={['ean13']} onCode={goOn} last={last} />
    </Container>
  );
}

const ByHand = ({ onPress }: { onPress: () => void }) => (
  <Pressable onPress={onPress} style={{ height: 44, justifyContent: 'center', paddingHorizontal: px(16) }}>
    <Text variant="p1" color="white">
      手动录入
    </Text>
  </Pressable>
);

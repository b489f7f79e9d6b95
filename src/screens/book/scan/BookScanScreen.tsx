import { Scanner } from '#/components/camera/Scanner';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderRight } from '#/components/navigation/useHeaderRight';
import { Container } from '#/components/page/Container';
import { Pressable, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';

type Params = {
  type: 'borrow' | 'return' | 'search' | 'create';
  /** The child who borrows the book. */
  studentId: Id;
  studentName: string;
  /** The ISBN that was scanned before. That book may still be in front of the camera. */
  previousIsbn: string;
};

/** Scans the ISBN of a book. `type` says what it is for, and which screen then replaces the scanner. */
export function BookScanScreen({ route, navigation }: ScreenProps<'BookStack', Params>) {
  const { type, studentId = '', studentName = '', previousIsbn } = route.params ?? {};
  const openNextScreen = (isbn: string) => {
    if (type === 'borrow') navigation.replace('BookDetailScreen', { type, isbn, studentId, studentName });
    if (type === 'return') navigation.replace('BookDetailScreen', { type, isbn });
    if (type === 'search') navigation.replace('BookStoreScreen', { isbn });
    if (type === 'create') navigation.replace('BookCreateScreen', { isbn });
  };
  // A new book may have no barcode.
  useHeaderRight(
    type === 'create' && <ManualEntryButton onPress={() => navigation.replace('BookCreateScreen')} />,
    100,
  );
  return (
    <Container inTab>
      <Scanner codes={['ean13']} onCode={openNextScreen} previousCode={previousIsbn} />
    </Container>
  );
}

const ManualEntryButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable onPress={onPress} style={{ height: 44, justifyContent: 'center', paddingHorizontal: px(16) }}>
    <Text variant="p1" color="white">
      手动录入
    </Text>
  </Pressable>
);

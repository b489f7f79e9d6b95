import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { BookEditor } from './BookEditor';
import { blankBook } from './bookFields';
import { ScannedBook } from './ScannedBook';

/** `isbn`: adds the scanned book; without it the user adds one by hand. `isEdit` 1: edits the book `bookId`. */
type Params = { isbn: string; bookId: Id; isEdit: number };

export function BookCreateScreen({ route }: ScreenProps<'BookStack', Params>) {
  const { isbn, bookId, isEdit } = route.params ?? {};
  useTitle(isEdit === 1 ? '编辑图书' : '添加图书');
  return (
    <Container backgroundColor={themeColors.gray50}>
      {isEdit === 1 ? (
        <BookEditor initialFields={blankBook} bookId={bookId ?? ''} />
      ) : isbn ? (
        <ScannedBook isbn={isbn} />
      ) : (
        <BookEditor initialFields={blankBook} />
      )}
    </Container>
  );
}

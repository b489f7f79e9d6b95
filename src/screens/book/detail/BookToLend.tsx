import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { useStudentName } from '#/components/school/useName';
import { Button } from '#/kit';
import { bookInfoByIsbn, type PictureBook } from '#/screens/book/requests/books';
import { borrowBook } from '#/screens/book/requests/borrowing';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { BookPage } from './BookPage';
import { Borrower } from './Borrower';
import { Remark } from './Remark';
import { ScanResult } from './ScanResult';

/** A scanned book that is to be lent to a child. */
export function BookToLend({ isbn, studentId, ...props }: { isbn: string; studentId: Id; studentName: string }) {
  const studentName = useStudentName(studentId, props.studentName) ?? '';
  // Not cached: the result of an earlier scan may be out of date.
  const request = useRequest(bookInfoByIsbn, [isbn], { isUncached: true });
  return (
    <ScanResult isbn={isbn} request={request} bookOf={(book) => book}>
      {(book) => (
        <BookPage book={book}>
          {book.status === 1 ? (
            <Remark text="此书已下架" />
          ) : (
            <>
              {studentName !== '' && <Borrower name={studentName} />}
              <LendingBar isbn={isbn} bookId={book.bookId} student={{ studentId, studentName }} />
            </>
          )}
        </BookPage>
      )}
    </ScanResult>
  );
}

type Props = { isbn: string; bookId: PictureBook['bookId']; student: { studentId: Id; studentName: string } };

function LendingBar({ isbn, bookId, student }: Props) {
  const { studentId } = student;
  const navigation = useNavigation<Navigation<'BookStack'>>();
  const { run, pendingArgs } = useAction(
    async (lendsAnother: boolean) => {
      await borrowBook(studentId, bookId);
      Analytics.track('library_detail_ConfDist_Click');
      return { lendsAnother };
    },
    {
      success: '操作完成',
      creates: loanOf(studentId, bookId),
      closes: ({ lendsAnother }) =>
        lendsAnother
          ? navigation.replace('BookScanScreen', { type: 'borrow', ...student, previousIsbn: isbn })
          : navigation.popToTop(),
    },
  );
  // The second press of a double tap must not leave the page while the first is lending.
  const isLending = useRef(false);
  const lend = async (lendsAnother: boolean) => {
    if (isLending.current) return;
    isLending.current = true;
    if (!(await run(lendsAnother))) navigation.popToTop();
    isLending.current = false;
  };
  const [lendsAnother] = pendingArgs ?? [];
  return (
    <BottomBar>
      <Button
        size="large"
        type="secondary"
        title="继续发放下一本"
        loading={lendsAnother === true}
        disabled={lendsAnother === false}
        onPress={() => void lend(true)}
      />
      <Button
        size="large"
        title="确认发放"
        loading={lendsAnother === false}
        disabled={lendsAnother === true}
        onPress={() => void lend(false)}
      />
    </BottomBar>
  );
}

/** One object for each book and child, for `creates`: after a lost response, lending the book to the child again asks first. */
const loans = new Map<string, object>();

function loanOf(studentId: Id, bookId: Id) {
  const key = `${studentId} ${bookId}`;
  const loan = loans.get(key) ?? {};
  loans.set(key, loan);
  return loan;
}

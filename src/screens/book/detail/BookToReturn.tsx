import { useEffect, useRef, useState } from 'react';
import { BottomBar } from '#/components/page/BottomBar';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { useSelection } from '#/components/requests/useSelection';
import { Button, type SheetHandle } from '#/kit';
import { type BorrowingStudent, returnBook, scanReturn } from '#/screens/book/requests/borrowing';
import { BookPage } from './BookPage';
import { Borrower } from './Borrower';
import { BorrowerSheet } from './BorrowerSheet';
import { Remark } from './Remark';
import { ScanResult } from './ScanResult';

/** A scanned book that is to be returned. */
export function BookToReturn({ isbn }: { isbn: string }) {
  const request = useRequest(scanReturn, [isbn], { isUncached: true });
  return (
    <ScanResult isbn={isbn} request={request} bookOf={({ book }) => book}>
      {(book, { students }) => (
        <BookPage book={book}>
          {students?.length ? <ReturnBar borrowers={students} /> : <Remark text="此书没有借阅记录" />}
        </BookPage>
      )}
    </ScanResult>
  );
}

function ReturnBar({ borrowers }: { borrowers: BorrowingStudent[] }) {
  const sheet = useRef<SheetHandle>(null);
  const { chosen, toggle } = useSelection(borrowers.map(({ student }) => student.studentId));
  // If several children had the book, the user has to choose, even when only one of them is left.
  const [isShared, setIsShared] = useState(false);
  if (borrowers.length > 1 && !isShared) setIsShared(true);

  const returning = isShared ? borrowers.filter(({ student }) => chosen.includes(student.studentId)) : borrowers;
  const { run, isBusy } = useAction(
    () => returnBook({ borrowRecordIds: returning.flatMap(({ borrowRecordIds }) => borrowRecordIds) }),
    { success: '还书完成', closes: true },
  );
  const submit = () => (returning.length > 0 ? void run() : sheet.current?.show());
  useEffect(() => {
    if (isShared) sheet.current?.show();
  }, [isShared]);

  return (
    <>
      {returning.length > 0 && <Borrower name={returning.map(({ student }) => student.name).join('、')} />}
      <BottomBar>
        <Button size="large" title="确认还书" loading={isBusy} onPress={submit} />
      </BottomBar>
      <BorrowerSheet
        ref={sheet}
        borrowers={borrowers}
        chosen={chosen}
        onToggle={toggle}
        onConfirm={submit}
        isBusy={isBusy}
      />
    </>
  );
}

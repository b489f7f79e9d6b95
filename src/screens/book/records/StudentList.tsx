/*
 * Lists the children of the chosen class for one borrow status, with the number of books on each
 * row. The status both filters the request and decides which books a tap on a row opens.
 */
import { PagedList } from '#/components/requests/PagedList';
import { useClassRequest } from '#/components/school/useClassRequest';
import { type ClassBorrowSummary, classBorrowList, ON_LOAN } from '#/screens/book/requests/borrowing';
import { useLibraryClass } from '#/screens/book/useLibraryClass';
import { StudentRow } from './StudentRow';

/** The children of the class who have books, or have brought some back. */
export function StudentList({ borrowStatus }: { borrowStatus: number }) {
  const { classId } = useLibraryClass();
  // An empty `classId` means that no class is chosen yet.
  const students = useClassRequest(classBorrowList, [{ borrowStatus, classId }], {
    needsClass: classId === '',
    none: [],
  });
  return (
    <PagedList
      request={students}
      keyExtractor={({ studentId }) => String(studentId)}
      renderItem={borrowStatus === ON_LOAN ? renderCurrent : renderEarlier}
    />
  );
}

const renderCurrent = ({ item }: { item: ClassBorrowSummary }) => <StudentRow student={item} borrowStatus={ON_LOAN} />;
/**
 * 1 is the value of `RETURNED`. Any status but `ON_LOAN` ends up here.
 */
const renderEarlier = ({ item }: { item: ClassBorrowSummary }) => <StudentRow student={item} borrowStatus={1} />;

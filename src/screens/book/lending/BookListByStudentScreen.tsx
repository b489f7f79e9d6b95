import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { useStudentName } from '#/components/school/useName';
import { ON_LOAN } from '#/screens/book/requests/borrowing';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, userStore } from '#/store/userStore';
import type { Guess } from '#/utils/links';
import { LoanList } from './LoanList';

/** `borrowStatus` 0: the books that the child has now. */
type Params = { studentId: Id; studentName: string | Guess; borrowStatus: number };

/** The books that a child has borrowed. Staff can take them back one by one. */
export function BookListByStudentScreen({ route }: ScreenProps<'BookStack', Params>) {
  const { studentId = '', borrowStatus = 1 } = route.params ?? {};
  const studentName = useStudentName(studentId, route.params?.studentName);
  const canReturn = userStore(isStaff) && borrowStatus === ON_LOAN;
  useTitle(studentName && studentName + (borrowStatus === ON_LOAN ? '正在借的图书' : '的借阅记录'));
  return (
    <Container>
      <LoanList studentId={studentId} borrowStatus={borrowStatus} canReturn={canReturn} emptyDataText="没有记录" />
    </Container>
  );
}

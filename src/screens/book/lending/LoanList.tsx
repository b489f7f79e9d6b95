import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { type BorrowRecord, borrowListByStudent } from '#/screens/book/requests/borrowing';
import type { Id } from '#/services/serviceAddresses';
import { LoanItem } from './LoanItem';

type Props = { studentId: Id; borrowStatus: number; canReturn?: boolean; emptyDataText?: string };

/** The books that a child has now, or has returned. */
export function LoanList({ studentId, borrowStatus, canReturn, emptyDataText = '暂时没有相关数据' }: Props) {
  const loans = usePaging(borrowListByStudent, ({ page, pageSize: perPage }) => [
    { studentId, borrowStatus, page, perPage },
  ]);
  return (
    <PagedList
      request={loans}
      keyExtractor={({ borrowRecordId }) => String(borrowRecordId)}
      renderItem={canReturn ? renderReturnable : renderLoan}
      emptyDataText={emptyDataText}
    />
  );
}

const renderLoan = ({ item }: { item: BorrowRecord }) => <LoanItem item={item} />;
const renderReturnable = ({ item }: { item: BorrowRecord }) => <LoanItem item={item} canReturn />;

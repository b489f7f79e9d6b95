import type { BorrowRecord } from '#/screens/book/requests/borrowing';
import { readDate } from '#/utils/dates';

export const isReturned = ({ returnTime }: Pick<BorrowRecord, 'returnTime'>) => readDate(returnTime).isValid();

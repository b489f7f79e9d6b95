import type { BorrowRecord } from '#/screens/book/requests/borrowing';
import { parseTime } from '#/utils/dates';

export const dayOf = (seconds: string) => parseTime(seconds, '{y}-{m}-{d}') ?? '';

export const isReturned = ({ returnTime }: Pick<BorrowRecord, 'returnTime'>) => dayOf(returnTime) !== '';

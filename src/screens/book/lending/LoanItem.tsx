import { useAction } from '#/components/requests/useAction';
import { Button, Text } from '#/kit';
import { BookListItem } from '#/screens/book/BookListItem';
import { type BorrowRecord, returnBook } from '#/screens/book/requests/borrowing';
import { px } from '#/theme';
import { dayOf } from '#/utils/dates';
import { isReturned } from './isReturned';

type Props = { item: BorrowRecord; canReturn?: boolean };

/** A book that a child has, or has had. */
export function LoanItem({ item, canReturn }: Props) {
  return (
    <BookListItem item={item} action={canReturn && <ReturnButton item={item} />}>
      <Text variant="p3" color="gray400">
        借阅时间：{dayOf(item.borrowTime)}
      </Text>
      {isReturned(item) && (
        <Text variant="p3" color="gray400">
          归还时间：{dayOf(item.returnTime)}
        </Text>
      )}
    </BookListItem>
  );
}

function ReturnButton({ item: { borrowRecordId } }: Pick<Props, 'item'>) {
  const returning = useAction(() => returnBook({ borrowRecordIds: [borrowRecordId] }), {
    confirms: { title: '提示', content: '确定还书？' },
    success: '还书完成',
  });
  return (
    <Button
      size="small"
      title="确认还书"
      loading={returning.isBusy}
      onPress={() => void returning.run()}
      style={{ paddingHorizontal: px(10) }}
    />
  );
}

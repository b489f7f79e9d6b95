import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Button } from '#/kit';
import { bookInfoById, changeBookStatus, deleteBook } from '#/screens/book/requests/books';
import type { Id } from '#/services/serviceAddresses';
import { BookPage } from './BookPage';

/** A book of the library. Staff can edit or delete it, and take it off the shelf. */
export function LibraryBook({ bookId }: { bookId: Id }) {
  const request = useRequest(bookInfoById, [bookId]);
  return (
    <Loaded request={request}>
      {(book) => (
        <BookPage book={book}>
          <StaffButtons bookId={bookId} isOnShelf={book.status !== 1} />
        </BookPage>
      )}
    </Loaded>
  );
}

function StaffButtons({ bookId, isOnShelf }: { bookId: Id; isOnShelf: boolean }) {
  const navigation = useNavigation<Navigation<'BookStack'>>();
  const removal = useAction(() => deleteBook(bookId), {
    confirms: { title: '提示', content: '确认删除该本图书？', confirmText: '删除' },
    success: '删除完成',
    closes: true,
  });
  const statusChange = useAction((target: number) => changeBookStatus(bookId, target), { success: '操作完成' });
  const isBusy = removal.isBusy || statusChange.isBusy;

  if (!isOnShelf)
    return (
      <BottomBar key="off">
        <Button
          size="large"
          type="secondary"
          title="已下架，点击上架"
          loading={statusChange.isBusy}
          onPress={() => void statusChange.run(0)}
        />
      </BottomBar>
    );
  return (
    <BottomBar key="on">
      <Button size="large" type="secondary" title="删除" loading={isBusy} onPress={() => void removal.run()} />
      <Button
        size="large"
        type="secondary"
        title="编辑"
        loading={isBusy}
        onPress={() => navigation.replace('BookCreateScreen', { isEdit: 1, bookId })}
      />
      <Button size="large" title="下架" loading={isBusy} onPress={() => void statusChange.run(1)} />
    </BottomBar>
  );
}

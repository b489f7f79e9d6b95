import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { Loading } from '#/components/page/Loading';
import type { RequestState } from '#/components/requests/useRequest';
import { confirm } from '#/kit';
import { NOT_IN_LIBRARY, type PictureBook } from '#/screens/book/requests/books';

type Props<Answer> = {
  isbn: string;
  request: RequestState<Answer>;
  bookOf: (answer: Answer) => PictureBook | null | undefined;
  children: (book: PictureBook, answer: Answer) => ReactNode;
};

/**
 * Shows the scanned book, or offers to add it if the library doesn't have it. Closes if the request fails: the user can scan
 * again.
 */
export function ScanResult<Answer>({ isbn, request, bookOf, children }: Props<Answer>) {
  const page = usePage();
  const { data, hasFailed } = request;
  const isFailed = data === undefined && hasFailed;
  const close = useEffectEvent(() => page.close());
  useEffect(() => {
    if (isFailed) close();
  }, [isFailed]);

  if (data === undefined) return <Loading />;
  const book = bookOf(data);
  return book && String(book.bookId) !== NOT_IN_LIBRARY ? children(book, data) : <AddQuestion isbn={isbn} />;
}

function AddQuestion({ isbn }: { isbn: string }) {
  const navigation = useNavigation<Navigation<'BookStack'>>();
  const page = usePage();
  const askToAdd = useEffectEvent(async (signal: AbortSignal) => {
    const isConfirmed = await confirm({
      title: '书库里没有这本书',
      content: '是否需要将这本书添加到书库？',
      confirmText: '添加到书库',
      cancelText: '下次再说',
      signal,
    });
    if (signal.aborted) return;
    if (isConfirmed) navigation.replace('BookCreateScreen', { isbn });
    else page.close();
  });
  useEffect(() => {
    const controller = new AbortController();
    void askToAdd(controller.signal);
    return () => controller.abort();
  }, []);
  return null;
}

import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { Loading } from '#/components/page/Loading';
import type { RequestState } from '#/components/requests/useRequest';
import { confirm } from '#/kit';
import { NOT_HELD, type PictureBook } from '#/screens/book/requests/books';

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
export function Scanned<Answer>({ isbn, request, bookOf, children }: Props<Answer>) {
  const page = usePage();
  const { data, hasFailed } = request;
  const isLost = data === undefined && hasFailed;
  const close = useEffectEvent(() => page.close());
  useEffect(() => {
    if (isLost) close();
  }, [isLost]);

  if (data === undefined) return <Loading />;
  const book = bookOf(data);
  return book && String(book.bookId) !== NOT_HELD ? children(book, data) : <AddOffer isbn={isbn} />;
}

function AddOffer({ isbn }: { isbn: string }) {
  const navigation = useNavigation<Navigation<'BookStack'>>();
  const page = usePage();
  const offer = useEffectEvent(async (signal: AbortSignal) => {
    const isWanted = await confirm({
      title: '书库里没有这本书',
      content: '是否需要将这本书添加到书库？',
      confirmText: '添加到书库',
      cancelText: '下次再说',
      signal,
    });
    if (signal.aborted) return;
    if (isWanted) navigation.replace('BookCreateScreen', { isbn });
    else page.close();
  });
  useEffect(() => {
    const asking = new AbortController();
    void offer(asking.signal);
    return () => asking.abort();
  }, []);
  return null;
}

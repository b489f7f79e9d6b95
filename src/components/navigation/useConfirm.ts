import { useEffect, useRef } from 'react';
import { confirm } from '#/kit';
import { usePage } from './usePage';

/**
 * Like `confirm`, for a question that may come late, when the user is already elsewhere: the dialog opens in the page's own root
 * view. The answer is false if the page has been closed.
 */
export function useConfirm() {
  const page = usePage();
  const leaving = useRef<AbortSignal>(undefined);
  useEffect(() => {
    const stay = new AbortController();
    leaving.current = stay.signal;
    return () => stay.abort();
  }, []);
  return (question: Parameters<typeof confirm>[0]) =>
    new Promise<boolean>((answer) => {
      const signal = leaving.current;
      if (signal?.aborted) answer(false);
      else page.runInRoot(() => answer(confirm({ ...question, signal })));
    });
}

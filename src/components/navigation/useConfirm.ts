import { useEffect, useRef } from 'react';
import { confirm } from '#/kit';
import { usePage } from './usePage';

/**
 * `confirm` for work that may ask late: the question lies over the page that asks it, wherever the user is by now, and is
 * answered by no where that page has gone.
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
      else page.goOn(() => answer(confirm({ ...question, signal })));
    });
}

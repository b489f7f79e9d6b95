import { useEffect, useRef } from 'react';
import { confirm } from '#/kit';
import { usePage } from './usePage';

/**
 * Like `confirm`, for a question that may come late, when the user is already elsewhere: the dialog opens in the page's own root
 * view. `close` closes it. The answer is false if it has been closed, or the page, before the user has answered.
 */
export function useConfirm() {
  const page = usePage();
  const leaving = useRef<AbortController>(undefined);
  useEffect(() => {
    leaving.current = new AbortController();
    return () => leaving.current?.abort();
  }, []);
  const ask = (question: Parameters<typeof confirm>[0]) =>
    new Promise<boolean>((answer) => {
      const signal = leaving.current?.signal;
      if (signal?.aborted) answer(false);
      else page.runInRoot(() => answer(confirm({ ...question, signal })));
    });
  const close = () => {
    leaving.current?.abort();
    leaving.current = new AbortController();
  };
  return Object.assign(ask, { close });
}

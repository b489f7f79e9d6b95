import { useCallback, useRef } from 'react';
import { confirm, prompt } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { type Course, useAction } from './useAction';

/** `status`: 1 pass, 2 reject, with the reason in `remark`. */
export type Decide = (ids: Id[], status: 1 | 2, remark: string) => Promise<unknown>;

/** Passes or rejects what waits for a review, after a question. */
export function useReview(decide: Decide, after: Course<unknown>) {
  const sending = useAction(decide, after);
  const asking = useRef<AbortController>(undefined);
  const begin = () => {
    asking.current = new AbortController();
    return asking.current.signal;
  };
  const ask = (ids: Id[], status: 1 | 2, question: string) =>
    confirm({ title: '提示', content: question, onConfirm: () => sending.run(ids, status, ''), signal: begin() });
  return {
    isBusy: sending.isBusy,
    pass: (ids: Id[], question: string) => ask(ids, 1, question),
    rejectWithoutReason: (ids: Id[], question: string) => ask(ids, 2, question),
    /** Asks for the reason. */
    reject: (ids: Id[]) =>
      prompt({
        title: '提示',
        content: '请输入审核不通过原因',
        placeholder: '请输入不通过原因',
        onConfirm: (remark) => sending.run(ids, 2, remark),
        signal: begin(),
      }),
    /** Closes the question: there is nothing left to decide on. */
    takeBack: useCallback(() => asking.current?.abort(), []),
  };
}

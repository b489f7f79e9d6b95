import { useCallback, useEffect, useRef } from 'react';
import { confirm, prompt } from '#/kit';
import { type ActionOptions, useAction } from './useAction';

/** `status`: 1 pass, 2 reject, with the reason in `remark`. */
type Decide = (status: 1 | 2, remark: string) => Promise<unknown>;

/** Passes or rejects something under review, after the user has confirmed it. */
export function useReview(decide: Decide, after: ActionOptions<unknown>) {
  const sending = useAction(decide, after);
  const asking = useRef<AbortController>(undefined);
  useEffect(() => () => asking.current?.abort(), []); // closes the dialog: what it asks about has gone, or has been decided on
  const newSignal = () => {
    asking.current = new AbortController();
    return asking.current.signal;
  };
  const ask = (status: 1 | 2, question: string) =>
    confirm({ title: '提示', content: question, onConfirm: () => sending.run(status, ''), signal: newSignal() });
  return {
    isBusy: sending.isBusy,
    pass: (question: string) => ask(1, question),
    rejectWithoutReason: (question: string) => ask(2, question),
    reject: () =>
      prompt({
        title: '提示',
        content: '请输入审核不通过原因',
        placeholder: '请输入不通过原因',
        onConfirm: (remark) => sending.run(2, remark),
        signal: newSignal(),
      }),
    /** Closes the dialog when there is nothing left to decide on. */
    closeDialog: useCallback(() => asking.current?.abort(), []),
  };
}

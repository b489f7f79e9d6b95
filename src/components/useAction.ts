import { useRef, useState } from 'react';
import { toast } from '../kit';
import { RequestError } from '../services/requestClient';
import { leaveFreely } from './useUnsavedChanges';

type After<Answer> = {
  /** Said after the answer has come, never before. */
  success?: string;
  /** Leaves the screen: the action stays busy until the screen has gone. */
  close?: (answer: Answer) => void;
  /** Goes on without leaving, for example to the next screen. */
  then?: (answer: Answer) => void;
};

/**
 * A submit, a payment, a like or a delete: one tap, one request. Further presses are ignored until it has ended.
 * The request client has already said why a request failed.
 */
export function useAction<Args extends unknown[], Answer>(
  send: (...args: Args) => Promise<Answer>,
  { success, close, then }: After<Answer> = {},
) {
  const [isBusy, setIsBusy] = useState(false);
  const running = useRef(false); // a second tap can come before the first has drawn

  const set = (busy: boolean) => {
    running.current = busy;
    setIsBusy(busy);
  };

  const run = async (...args: Args) => {
    if (running.current) return;
    set(true);
    let answer: Answer;
    try {
      answer = await send(...args);
    } catch (error) {
      set(false);
      if (error instanceof RequestError) return;
      toast.middle('操作失败，请稍后再试');
      throw error;
    }
    if (success) toast.middle(success);
    if (close) {
      leaveFreely(() => close(answer));
      return;
    }
    set(false);
    then?.(answer);
  };

  return { run, isBusy };
}

import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { leaveFreely } from '#/components/navigation/useUnsavedChanges';
import { isOnlyRoot, toast } from '#/kit';
import { RequestError } from '#/services/requestClient';

/** Long enough to read a short message. */
const READING_TIME = 1000;

type After<Answer> = {
  /** Said after the answer has come, never before. */
  success?: string;
  /** Leaves the screen, unless the user has done so: the action stays busy until the screen has gone. */
  close?: (answer: Answer) => void;
  /** How long the success can be read before `close`, in ms. */
  closeAfter?: number;
  /** Goes on without leaving, for example to the next screen. */
  next?: (answer: Answer) => void;
};

/**
 * A submit, a payment, a like or a delete: one tap, one request. Further presses are ignored until it has ended.
 * The request client has already said why a request failed.
 */
export function useAction<Args extends unknown[], Answer>(
  send: (...args: Args) => Promise<Answer>,
  { success, close, closeAfter, next }: After<Answer> = {},
) {
  const [isBusy, setIsBusy] = useState(false);
  const running = useRef(false); // a second tap can come before the first has drawn
  const screen = useContext(NavigationContext); // there is none above the screens

  const set = (busy: boolean) => {
    running.current = busy;
    setIsBusy(busy);
  };

  /** Answers whether it worked, so that a dialog that waits for it stays open when it didn't. */
  const run = async (...args: Args): Promise<boolean> => {
    if (running.current) return false;
    set(true);
    let answer: Answer;
    try {
      answer = await send(...args);
    } catch (error) {
      set(false);
      if (error instanceof RequestError) return false;
      toast.middle('操作失败，请稍后再试');
      throw error;
    }
    if (success) {
      toast.hide(); // the failure of the attempt before would keep this from being seen
      toast.middle(success);
    }
    if (!close) {
      set(false);
      next?.(answer);
      return true;
    }
    const leave = () => (screen?.isFocused() === false ? set(false) : leaveFreely(() => close(answer)));
    // Where the host's own page comes next, the words would go with the root view.
    const isLast = success && isOnlyRoot() && !screen?.canGoBack();
    const pause = closeAfter ?? (isLast ? READING_TIME : 0);
    if (pause) setTimeout(leave, pause);
    else leave();
    return true;
  };

  return { run, isBusy };
}

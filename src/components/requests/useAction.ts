import { useRef, useState } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { confirm, DOUBLE_TAP, toast } from '#/kit';
import { RequestError } from '#/services/requestClient';
import { isRefusal } from './useRequest';
import { useSender } from './useSender';

/** Long enough to read a short message. */
const READING_TIME = 1000;

/** What goes with the sending. */
export type Course<Answer> = {
  /** Asked first. The dialog waits for the outcome, and stays open when the action fails. */
  asks?: Pick<Parameters<typeof confirm>[0], 'title' | 'content' | 'confirmText'>;
  /** Said after the answer has come, never before. */
  success?: string;
  /** Closes the page that the action belongs to; a function closes it in another way than going back. */
  closes?: boolean | ((answer: Answer) => void);
  /** How long the success can be read before the page closes, in ms. */
  closeAfter?: number;
  /** Keeps the user on the page until the answer has come, as an action that closes it does by itself. */
  holds?: boolean;
  /** What else follows a success, such as the next screen or a reload. */
  next?: (answer: Answer) => void;
  /** The platform says no: what the page shows may have changed since, and is to be read again. */
  refused?: () => void;
};

/** The question before something is deleted for good. */
export const deletion = { title: '删除提示', content: '删除后无法恢复，确定要删除吗？' };

/**
 * A submit, a payment, a like or a delete: one tap, one request. Further presses are ignored until it has ended. The
 * request client has already said why a request failed. Where `send` answers false, the user has changed their mind, in
 * the host's payment for example: nothing has failed, and nothing is said or closed.
 */
export function useAction<Args extends unknown[], Answer>(
  send: (...args: Args) => Promise<Answer | false>,
  { asks, success, closes = false, closeAfter, holds = closes !== false, next, refused }: Course<Answer> = {},
) {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false); // a second tap can come before the first has drawn
  const page = usePage();
  const sender = useSender();

  const start = async (...args: Args): Promise<boolean> => {
    if (isRunning.current) return false;
    isRunning.current = true;
    setIsBusy(true);
    toast.hide(); // what was said a moment ago would keep a failure from being seen
    // However fast the platform is: the second tap would begin it anew.
    const doubleTap = new Promise((done) => setTimeout(done, DOUBLE_TAP));
    const uncover = holds ? page.cover('正在处理，请稍候') : undefined;
    const end = async () => {
      await doubleTap;
      uncover?.();
      isRunning.current = false;
      setIsBusy(false);
    };

    let answer: Answer | false = false;
    try {
      answer = await sender.work(() => send(...args));
    } catch (error) {
      if (!(error instanceof RequestError)) {
        toast.middle('操作失败，请稍后再试');
        await end();
        throw error;
      }
      if (isRefusal(error)) refused?.();
    }
    if (answer === false) {
      await end();
      return false;
    }
    if (success) {
      toast.hide(); // the failure of the attempt before would keep this from being seen
      toast.middle(success);
    }
    page.goOn(() => next?.(answer));
    if (!closes) {
      void end();
      return true;
    }
    // Busy until the page has gone: a tap on its way out begins nothing.
    const close = () => {
      uncover?.();
      page.close(typeof closes === 'function' ? () => closes(answer) : undefined);
    };
    // Where the host's own page comes next, the words would go with the root view.
    const pause = closeAfter ?? (success && page.isLast() ? READING_TIME : 0);
    if (pause) setTimeout(close, pause);
    else close();
    return true;
  };

  /** Answers whether it worked. */
  const run = (...args: Args) => (asks ? confirm({ ...asks, onConfirm: () => start(...args) }) : start(...args));

  return { run, isBusy };
}

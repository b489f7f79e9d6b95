import { useRef, useState } from 'react';
import { useConfirm } from '#/components/navigation/useConfirm';
import { usePage } from '#/components/navigation/usePage';
import { onNextReturn } from '#/components/navigation/useReturn';
import { type confirm, DOUBLE_TAP, toast, useSay } from '#/kit';
import { countLaunches } from '#/services/host';
import { countChanges, RequestError } from '#/services/requestClient';
import { sendOnce } from './sendOnce';
import { useAnswers } from './useAnswers';
import { useSender } from './useSender';

/** Long enough to read a short message. */
const READING_TIME = 1000;
/** How long a button stays busy, in ms, while the page reads what has come of it. */
const CATCHING_UP = 2000;

/** What goes with the sending. */
export type Course<Answer> = {
  /** Asked first. The dialog waits for the outcome, and stays open only where trying again may help. */
  confirms?: Pick<Parameters<typeof confirm>[0], 'title' | 'content' | 'confirmText' | 'cancelText'>;
  /** Said after the answer has come, never before. A function says what has come of it; "" says nothing. */
  success?: string | ((answer: Answer) => string);
  /** Closes the page that the action belongs to; a function closes it in another way than going back. */
  closes?: boolean | ((answer: Answer) => void);
  /** Closes the page after a refusal, too: it has no other purpose. */
  closesRefused?: boolean;
  /** How long the success can be read before the page closes, in ms. */
  closeAfter?: number;
  /** Keeps the user on the page until the answer has come, as an action that closes it does by itself. */
  holds?: boolean;
  /** What else follows a success, such as the next screen. */
  next?: (answer: Answer) => void;
  /** Opens what was asked for, unless the user has left the page meanwhile. */
  opens?: (answer: Answer) => void;
  /** Lays the change over what is on show (`mend` of `useAnswers`): it isn't asked again. For a like in a long list. */
  mends?: (answer: Answer) => void;
  /**
   * Adds what would be there twice, as a new form does unless it says false: after an answer that was lost the next press
   * asks first. An object stands for what is added, where another page can send it as well, or where one thing is added after
   * the other.
   */
  creates?: boolean | object;
};

/** The question before something is deleted for good. */
export const deletion = { title: '删除提示', content: '删除后无法恢复，确定要删除吗？' };

/**
 * A submit, a like or a delete: one tap, one request. (A purchase is a `usePayment`.) Further presses are ignored until it
 * has ended. The request client has already said why a request failed. Where `send` returns false, the user has changed
 * their mind: nothing has failed, and nothing is said or closed.
 *
 * Whatever has been changed, or was refused because others have changed it, everything on show is asked again: no page has
 * to see to that.
 */
export function useAction<Args extends unknown[], Answer>(
  send: (...args: Args) => Promise<Answer | false>,
  course: Course<Answer> = {},
) {
  const { confirms, success, closes = false, closesRefused, closeAfter, next, opens, mends, creates } = course;
  const { holds = closes !== false } = course;
  const [wanted, setWanted] = useState<Args>();
  const isRunning = useRef(false); // a second tap can come before the first has drawn
  const lastEnd = useRef<Promise<void>>(undefined);
  const [itself] = useState({});
  const added = creates === true ? itself : creates;
  const ask = useConfirm();
  const page = usePage();
  const sender = useSender();
  const answers = useAnswers();
  const say = useSay();

  const start = async (...args: Args): Promise<boolean | undefined> => {
    if (isRunning.current) return false;
    isRunning.current = true;
    setWanted(args);
    toast.hide(); // what was said a moment ago would keep a failure from being seen
    // However fast the platform is: the second tap would begin it anew.
    const doubleTap = wait(DOUBLE_TAP);
    let uncover: (() => void) | undefined;
    const end = async () => {
      await doubleTap;
      uncover?.();
      isRunning.current = false;
      setWanted(undefined);
    };

    const recheckForms = answers.holdForms();
    const changes = countChanges();
    const hasChanged = () => countChanges() > changes;
    const sendNow = () => {
      if (holds) uncover = page.cover('正在处理，请稍候');
      return sender.work(() => send(...args));
    };
    let answer: Answer | false = false;
    let isRefused = false;
    try {
      answer = await (added ? sendOnce(added, sendNow) : sendNow());
    } catch (error) {
      if (!(error instanceof RequestError)) {
        say('操作失败，请稍后再试');
        await end();
        throw error;
      }
      isRefused = error.isRefusal;
    }
    if (answer === false) {
      const isOver = isRefused && closesRefused && !page.isFirst();
      if (isOver) void answers.overtake();
      else if (isRefused || hasChanged()) void answers.readAgain();
      if (isRefused) recheckForms();
      await end();
      if (isOver) page.close();
      return isRefused ? undefined : false;
    }

    const words = typeof success === 'function' ? success(answer) : success;
    if (words) {
      toast.hide(); // the failure of the attempt before would keep this from being seen
      say(words);
    }
    const isOutdated = !mends && hasChanged();
    const catchingUp = isOutdated && !closes && Promise.race([answers.readAgain(), wait(CATCHING_UP)]);
    if (isOutdated && closes) void answers.overtake(); // the page below asks for the rest on the return
    attempt(() => mends?.(answer));
    const launches = countLaunches();
    attempt(() => page.goOn(() => next?.(answer)));
    if (page.isShown()) attempt(() => page.goOn(() => opens?.(answer)));
    if (!closes) {
      uncover?.();
      lastEnd.current = Promise.resolve(catchingUp).then(end);
      return true;
    }
    // Busy until the page has gone: a tap on its way out begins nothing.
    const close = () => {
      uncover?.();
      const isLeft = attempt(() => page.close(typeof closes === 'function' ? () => closes(answer) : undefined));
      if (!isLeft) void end();
    };
    // Where a page of the host comes next, the words would go with the root view.
    const pause = closeAfter ?? (success && page.isFirst() ? READING_TIME : 0);
    if (page.isFirst() && countLaunches() > launches) {
      // The host closes what lies in front: by now that is what came next.
      uncover?.();
      onNextReturn(close);
    } else if (!pause) close();
    else {
      // Nothing is waited for any more: the words are to be read.
      uncover?.();
      uncover = page.cover();
      setTimeout(close, pause);
    }
    return true;
  };

  /** Returns whether it worked: false where it can be tried again, nothing where the platform has said no. */
  const run = async (...args: Args) => {
    if (!confirms) return start(...args);
    let outcome: boolean | undefined = false;
    const onConfirm = async () => {
      await lastEnd.current; // what is confirmed is no second tap: it waits for the page to catch up
      outcome = await start(...args);
      return outcome;
    };
    await ask({ ...confirms, onConfirm });
    return outcome;
  };

  return {
    run,
    isBusy: wanted !== undefined,
    /** What it was called with, until the page shows the outcome: a switch stands by then where it was moved to. */
    wanted,
  };
}

const wait = (time: number) => new Promise<void>((done) => setTimeout(done, time));

/** The change has been made by now: a fault in what follows is reported, and neither undoes it nor locks the page. */
function attempt(step: () => void) {
  try {
    step();
    return true;
  } catch (error) {
    void Promise.reject(error);
    return false;
  }
}

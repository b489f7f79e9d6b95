import { useRef, useState } from 'react';
import { useConfirm } from '#/components/navigation/useConfirm';
import { usePage } from '#/components/navigation/usePage';
import { type confirm, toast, useSay } from '#/kit';
import { countLaunches } from '#/services/host';
import { countChanges, RequestError } from '#/services/requestClient';
import { sendOnce } from './sendOnce';
import { useAnswers } from './useAnswers';
import { useSender } from './useSender';
import { useTurn } from './useTurn';

/** Long enough, in ms, to read a short message. */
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
   * Sent twice, it would add the same thing twice: after a lost answer, the next press asks the user first. A new form has
   * this by itself, unless it says false. An object in place of `true` stands for the thing: where another page can send the
   * same, or where several things are added one after the other.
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
  const { confirms, success, closes = false, closeAfter, next, opens, mends, creates } = course;
  const { holds = closes !== false } = course;
  const turn = useTurn<Args>();
  const lastEnd = useRef<Promise<void>>(undefined);
  const [itself] = useState({});
  const ask = useConfirm();
  const page = usePage();
  const sender = useSender();
  const answers = useAnswers();
  const say = useSay();

  /** The whole course of one tap. Its steps follow below, in their order. */
  const start = async (...args: Args): Promise<boolean | undefined> => {
    if (!turn.begin(args)) return false;
    toast.hide(); // what was said a moment ago would keep a failure from being seen
    const recheckForms = answers.holdForms();
    const changes = countChanges();
    const { answer, isRefused } = await deliver(args);
    const hasChanged = countChanges() > changes;

    if (answer === false) {
      // Others have changed it, or a part of the work was done before the rest failed.
      if (isRefused || hasChanged) void answers.readAgain();
      if (isRefused) recheckForms();
      await turn.end();
      return isRefused ? undefined : false;
    }
    attempt(() => tell(answer));
    const caughtUp = catchUp(answer, hasChanged);
    const hasLaunched = goOn(answer);
    turn.uncover();
    if (closes) void leave(answer, hasLaunched);
    else lastEnd.current = Promise.race([caughtUp, wait(CATCHING_UP)]).then(() => turn.end(caughtUp));
    return true;
  };

  /** Sends it. The answer is false where there is none, or where the user has changed their mind. */
  const deliver = async (args: Args): Promise<{ answer: Answer | false; isRefused?: boolean }> => {
    const added = creates === true ? itself : creates;
    const sendNow = () => {
      if (holds) turn.cover();
      return sender.work(() => send(...args));
    };
    try {
      return { answer: await (added ? sendOnce(added, sendNow) : sendNow()) };
    } catch (error) {
      if (error instanceof RequestError) return { answer: false, isRefused: error.isRefusal };
      say('操作失败，请稍后再试');
      await turn.end();
      throw error;
    }
  };

  const tell = (answer: Answer) => {
    const words = typeof success === 'function' ? success(answer) : success;
    if (!words) return;
    toast.hide(); // the failure of the attempt before would keep this from being seen
    say(words);
  };

  /** Lets all pages show what has changed. One that stays waits for that; the one below asks for the rest on the return. */
  const catchUp = async (answer: Answer, hasChanged: boolean) => {
    if (mends) attempt(() => mends(answer));
    else if (hasChanged && closes) void answers.overtake();
    else if (hasChanged) await answers.readAgain();
  };

  /** Returns whether that has launched something, which lies above the page by now. */
  const goOn = (answer: Answer) => {
    const launches = countLaunches();
    attempt(() => page.goOn(() => next?.(answer)));
    if (page.isShown()) attempt(() => page.goOn(() => opens?.(answer)));
    return countLaunches() > launches;
  };

  /** Its turn doesn't end before the page has gone: a tap on the way out begins nothing. */
  const leave = async (answer: Answer, hasLaunched: boolean) => {
    // Closing the root view takes the message away with it, a failure's too: it has to stay long enough to be read.
    const time = closeAfter ?? (success && page.isFirst() ? READING_TIME : 0);
    try {
      await page.closeLater(time, hasLaunched, typeof closes === 'function' ? () => closes(answer) : undefined);
    } catch (error) {
      void turn.end();
      throw error;
    }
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
    isBusy: turn.isBusy,
    /** What it was called with, until the page shows the outcome: a switch stands by then where it was moved to. */
    wanted: turn.wanted,
  };
}

const wait = (time: number) => new Promise<void>((done) => setTimeout(done, time));

/** The change has been made by now: a fault in what follows is reported, and neither undoes it nor locks the page. */
function attempt(step: () => void) {
  try {
    step();
  } catch (error) {
    void Promise.reject(error);
  }
}

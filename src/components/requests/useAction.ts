import { useRef, useState } from 'react';
import { useConfirm } from '#/components/navigation/useConfirm';
import { usePage } from '#/components/navigation/usePage';
import { type confirm, toast, useToast } from '#/kit';
import { countLaunches } from '#/services/host';
import { countChanges, RequestError } from '#/services/requestClient';
import { sendOnce } from './sendOnce';
import { useAnswerCache } from './useAnswerCache';
import { useSender } from './useSender';
import { useTurn } from './useTurn';

/** Long enough, in ms, to read a short message. */
const READING_TIME = 1000;
/** The longest time, in ms, for which a button stays busy while the page reloads after the change. */
const LONGEST_RELOAD = 2000;

/** What happens before and after the request of an action. */
export type ActionOptions<Answer> = {
  /** A dialog that asks the user first. It closes when the request has ended, but stays open if trying again may help. */
  confirms?: Pick<Parameters<typeof confirm>[0], 'title' | 'content' | 'confirmText' | 'cancelText'>;
  /** The message after a success. A function builds it from the answer; "" shows none. */
  success?: string | ((answer: Answer) => string);
  /** Closes the page after a success. A function replaces going back. */
  closes?: boolean | ((answer: Answer) => void);
  /** How long the message stays before the page closes, in ms. */
  closeAfter?: number;
  /** Blocks the page until the request has ended. The default is true if the action `closes` the page. */
  blocksPage?: boolean;
  /** Called after a success, for example to open the next screen. */
  next?: (answer: Answer) => void;
  /** Like `next`, but not called if the user has left the page meanwhile. */
  opens?: (answer: Answer) => void;
  /** Puts the change into the cached answers (`updateCache` of `useAnswerCache`), which then don't reload. For a like in a long list. */
  updatesCache?: (answer: Answer) => void;
  /**
   * For a request that creates something: after a lost response, the next press asks the user first, because the thing may
   * exist already. `useRecordForm` sets this for new records. Pass an object that stands for the thing, in place of `true`, if
   * another page can send the same, or if several things are added one after the other.
   */
  creates?: boolean | object;
};

/** The question before something is deleted permanently. */
export const deletion = { title: '删除提示', content: '删除后无法恢复，确定要删除吗？' };

/**
 * Sends a change, such as a submit, a like or a delete: one tap, one request. (For a purchase, use `usePayment`.) Further
 * presses are ignored until it has ended. The request client has already shown why a request failed. `send` returns false if
 * the user has changed their mind: then no message appears, and the page stays open.
 *
 * After a change or a refusal, the data on all pages reloads by itself: no page has to do that.
 */
export function useAction<Args extends unknown[], Answer>(
  send: (...args: Args) => Promise<Answer | false>,
  options: ActionOptions<Answer> = {},
) {
  const { confirms, success, closes = false, closeAfter, next, opens, updatesCache, creates } = options;
  const { blocksPage = closes !== false } = options;
  const turn = useTurn<Args>();
  const lastEnd = useRef<Promise<void>>(undefined);
  const isAsking = useRef(false);
  const [itself] = useState({});
  const ask = useConfirm();
  const page = usePage();
  const sender = useSender();
  const answers = useAnswerCache();
  const showToast = useToast();

  /** Everything that one tap does. The functions for its steps follow below, in their order. */
  const start = async (...args: Args): Promise<boolean | undefined> => {
    if (!turn.begin(args)) return false;
    toast.hide(); // an older message would keep an error message from showing
    const recheckForms = answers.prepareFormReload();
    const changes = countChanges();
    const { answer, isRefused } = await sendRequest(args);
    const hasChanged = countChanges() > changes;

    if (answer === false) {
      // Others have changed the data, or a part of the change was saved before the rest failed.
      if (isRefused || hasChanged) void answers.reloadAll();
      if (isRefused) recheckForms();
      await turn.end();
      return isRefused ? undefined : false;
    }
    attempt(() => showSuccess(answer));
    turn.markSaved(args);
    const isShown = showChange(answer, hasChanged);
    const hasLaunched = runNextSteps(answer);
    turn.uncover();
    if (closes) void closePage(answer, hasLaunched);
    else lastEnd.current = Promise.race([isShown, wait(LONGEST_RELOAD)]).then(turn.end);
    return true;
  };

  /** Sends the request. `answer` is false if it failed, or if the user has changed their mind. */
  const sendRequest = async (args: Args): Promise<{ answer: Answer | false; isRefused?: boolean }> => {
    const added = creates === true ? itself : creates;
    const sendNow = () => {
      if (blocksPage) turn.cover();
      return sender.work(() => send(...args));
    };
    try {
      return { answer: await (added ? sendOnce(added, sendNow) : sendNow()) };
    } catch (error) {
      if (error instanceof RequestError) return { answer: false, isRefused: error.isRefusal };
      showToast('操作失败，请稍后再试');
      await turn.end();
      throw error;
    }
  };

  const showSuccess = (answer: Answer) => {
    const message = typeof success === 'function' ? success(answer) : success;
    if (!message) return;
    toast.hide(); // the error message of the last attempt would keep this one from showing
    showToast(message);
  };

  /** Makes all pages show the change. If this one closes, the page below it reloads on return. */
  const showChange = async (answer: Answer, hasChanged: boolean) => {
    if (updatesCache) attempt(() => updatesCache(answer));
    else if (hasChanged && closes) void answers.reloadPending();
    else if (hasChanged) await answers.reloadAll();
  };

  /** Calls `next` and `opens`. Returns whether they have launched something, which now lies above the page. */
  const runNextSteps = (answer: Answer) => {
    const launches = countLaunches();
    attempt(() => page.runInRoot(() => next?.(answer)));
    if (page.isShown()) attempt(() => page.runInRoot(() => opens?.(answer)));
    return countLaunches() > launches;
  };

  /** Closes the page. The turn doesn't end before that: taps on a closing page do nothing. */
  const closePage = async (answer: Answer, hasLaunched: boolean) => {
    // A page of the host may come next, where no toast is visible. So the user first gets time to read the message, or the
    // error of a request that has failed on the way.
    const time = closeAfter ?? (success && page.isFirst() ? READING_TIME : 0);
    try {
      await page.closeLater(time, hasLaunched, typeof closes === 'function' ? () => closes(answer) : undefined);
    } catch (error) {
      void turn.end();
      throw error;
    }
  };

  /** Returns true after a success, false if the user can try again, and undefined if the platform has refused. */
  const run = async (...args: Args) => {
    if (!confirms) return start(...args);
    if (isAsking.current || turn.isFurtherTap()) return false;
    let outcome: boolean | undefined = false;
    const onConfirm = async () => {
      await lastEnd.current; // a confirmed action isn't ignored like a second tap: it waits for the last one to end
      outcome = await start(...args);
      return outcome;
    };
    isAsking.current = true;
    await ask({ ...confirms, onConfirm }).finally(() => {
      isAsking.current = false;
    });
    return outcome;
  };

  return {
    run,
    isBusy: turn.isBusy,
    /** The arguments of the running action. */
    pendingArgs: turn.pendingArgs,
    /**
     * For a switch, whose stored position was loaded at `answeredAt`: the arguments of the last action that has changed it since,
     * or is about to. So it moves at once, and stays there even if the page can't reload.
     */
    sentArgs: turn.sentArgs,
  };
}

const wait = (time: number) => new Promise<void>((done) => setTimeout(done, time));

/** Runs a step after the change has been saved: an error in it is reported, but doesn't stop the steps that follow. */
function attempt(step: () => void) {
  try {
    step();
  } catch (error) {
    void Promise.reject(error);
  }
}

import { fail, type Request, RequestError, requestClient } from './requestClient';

/** A request that only asks. `useRequest` and `usePaging` keep its answers by its `id` and its arguments. */
export type Question<Args extends unknown[], Answer> = ((...args: Args) => Promise<Answer>) & { readonly id: number };

/** How long, in ms, a break in the connection may last without anybody hearing of it. */
const GAP = 2000;

let questions = 0;

/**
 * Makes the function of an endpoint that only asks, whatever its method is: it does no harm to send it twice. `read`
 * takes what was asked for out of the answer's body. An answer without it is a failure, unless `read` says what a
 * missing record stands for.
 */
export function question<Args extends unknown[], Body, Answer>(
  request: (...args: Args) => Request,
  read: (body: Body) => Answer | null | undefined,
): Question<Args, Answer> {
  const send = async (...args: Args) => {
    const body = await requestClient<Body>(request(...args), GAP);
    return attempt(() => read(body)) ?? fail(new RequestError());
  };
  const id = ++questions;
  const ask = (...args: Args) => (takeAhead(id, args) as Promise<Answer> | undefined) ?? send(...args);
  return Object.assign(ask, { id });
}

/** A question that was sent before its screen is there. */
let ahead: { asked: string; answer: Promise<unknown>; at: number } | undefined;
/** By then, in ms, the screen has asked, or it asks something else. */
const SOON = 1000;

/** Sends what a screen that is about to open asks first. That screen gets this answer or this failure. */
export function askAhead<Args extends unknown[], Answer>(question: Question<Args, Answer>, ...args: Args) {
  ahead = { asked: JSON.stringify([question.id, args]), answer: question(...args), at: Date.now() };
  ahead.answer.catch(() => {}); // the screen hears of it
}

function takeAhead(id: number, args: unknown[]) {
  if (!ahead || Date.now() - ahead.at > SOON || ahead.asked !== JSON.stringify([id, args])) return undefined;
  const { answer } = ahead;
  ahead = undefined;
  return answer;
}

/** A record inside another one can't be read where the outer one is missing. */
function attempt<Answer>(read: () => Answer) {
  try {
    return read();
  } catch {
    return undefined;
  }
}

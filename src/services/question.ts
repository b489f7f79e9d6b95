import { isAskedQuietly, quietly } from './pageRequests';
import { fail, type Request, requestClient, unreadable } from './requestClient';

/** A request that only asks. `useRequest` and `usePaging` keep its answers by its `id` and its arguments. */
export type Question<Args extends unknown[], Answer> = ((...args: Args) => Promise<Answer>) & { readonly id: number };

/** What a list in pages is asked with; they count from 1. `cursor`: what the page before has named as the next one. */
export type Page = { page: number; pageSize: number; cursor?: string };

/** A page of a list that names the next one beside its rows. `mayGoOn`: whether one follows, where its length doesn't tell. */
export type CursorPage<Row> = { rows: readonly Row[]; next?: string; mayGoOn?: boolean };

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
  const ask = async (...args: Args) => {
    const isQuiet = isAskedQuietly();
    const body = await requestClient<Body>(request(...args), true);
    const answer = attempt(() => read(body));
    if (answer != null) return answer;
    if (isQuiet) throw unreadable();
    return fail(unreadable());
  };
  return Object.assign(ask, { id: ++questions });
}

/** Makes a question of one whose answer a page can do without: nobody hears that it has failed. */
export const quiet = <Args extends unknown[], Answer>(ask: Question<Args, Answer>): Question<Args, Answer> =>
  Object.assign((...args: Args) => quietly(() => ask(...args)), { id: ask.id });

/** `read` where the answer's body is the record itself: saved again, an empty one would wipe what is stored. */
export const filled = <Stored extends object>(body: Stored) => (Object.keys(body).length > 0 ? body : undefined);

/** `read` where no screen looks at the answer yet. */
export const asItComes = (body: unknown) => body;

/** `read` where the body is a list, or holds one that the platform calls `data` or `list`. A missing one has no rows. */
export const listOf = <Row>(body: Row[] | { data?: Row[] | null; list?: Row[] | null }): Row[] =>
  (Array.isArray(body) ? body : [body.data, body.list].find(Array.isArray)) ?? [];

/**
 * An answer whose lists can all be read: for one without entries the platform may send null. `names` are those of the
 * lists, however deep they lie.
 */
export function withLists<Answer>(answer: Answer, ...names: string[]): Answer {
  if (typeof answer !== 'object' || answer === null) return answer;
  if (Array.isArray(answer)) return answer.map((each) => withLists(each, ...names)) as Answer;
  const entries = Object.entries(answer).map(([name, value]) => [
    name,
    value === null && names.includes(name) ? [] : withLists(value, ...names),
  ]);
  return Object.fromEntries(entries) as Answer;
}

/**
 * Without the nulls that stand for records that have gone. A page of a list keeps them until it is drawn: its length tells
 * whether another one follows.
 */
export const withoutGaps = <Row>(rows: readonly Row[]) => rows.filter((row) => row !== null);

/** A record inside another one can't be read where the outer one is missing. */
function attempt<Answer>(read: () => Answer) {
  try {
    return read();
  } catch {
    return undefined;
  }
}

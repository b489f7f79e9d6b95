import { isAskedQuietly, quietly } from './pageRequests';
import { fail, type Request, requestClient, unreadable } from './requestClient';

/** A request that changes nothing. `useRequest` and `usePaging` cache its answers by its `id` and its arguments. */
export type Question<Args extends unknown[], Answer> = ((...args: Args) => Promise<Answer>) & { readonly id: number };

/** Which page of a list to load, counted from 1. `cursor`: the `next` of the page before. */
export type Page = { page: number; pageSize: number; cursor?: string };

/**
 * A page of a list. `next`: the cursor of the next page. `mayHaveMore`: whether there may be a next page; if it is missing, a full
 * page means yes.
 */
export type CursorPage<Row> = { rows: readonly Row[]; next?: string; mayHaveMore?: boolean };

let questions = 0;

/**
 * Makes the request function of an endpoint that changes nothing, whatever its HTTP method is, so that it is safe to send it
 * twice. `read` takes the data out of the response's body. If it returns null or undefined, the request fails: where missing
 * data is allowed, `read` returns a default.
 */
export function question<Args extends unknown[], Body, Answer>(
  request: (...args: Args) => Request,
  read: (body: Body) => Answer | null | undefined,
): Question<Args, Answer> {
  const ask = async (...args: Args) => {
    const isQuiet = isAskedQuietly();
    const body = await requestClient<Body>(request(...args), true);
    const answer = tryToRead(() => read(body));
    if (answer != null) return answer;
    if (isQuiet) throw unreadable();
    return fail(unreadable());
  };
  return Object.assign(ask, { id: ++questions });
}

/** The same question, but without a message when it fails: for data that a page can do without. */
export const quiet = <Args extends unknown[], Answer>(ask: Question<Args, Answer>): Question<Args, Answer> =>
  Object.assign((...args: Args) => quietly(() => ask(...args)), { id: ask.id });

/** `read` for a body that is the record itself. An empty body is a failure: saved again, it would erase the stored record. */
export const nonEmpty = <Stored extends object>(body: Stored) => (Object.keys(body).length > 0 ? body : undefined);

/** `read` for a record whose fields may all be missing, such as amounts of 0. Only an answer without a body is a failure. */
export const maybeEmpty = <Stored extends object>(body: Stored | '') => body || undefined;

/** `read` for an answer that no screen uses yet: returns the body unchanged. */
export const rawBody = (body: unknown) => body;

/** `read` for a body that is a list, or has one in `data` or `list`. A missing list counts as empty. */
export const listOf = <Row>(body: Row[] | { data?: Row[] | null; list?: Row[] | null }): Row[] =>
  (Array.isArray(body) ? body : [body.data, body.list].find(Array.isArray)) ?? [];

/**
 * Replaces null by an empty list in the fields that `names` lists, however deeply nested: the platform may send null for an
 * empty list.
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
 * Removes the nulls that stand for deleted records. Call it only to render a page of a list: the page's full length tells
 * whether there is a next page.
 */
export const withoutNulls = <Row>(rows: readonly Row[]) => rows.filter((row) => row !== null);

/** Returns undefined if `read` throws, as it does when it reads a field of a missing record. */
function tryToRead<Answer>(read: () => Answer) {
  try {
    return read();
  } catch {
    return undefined;
  }
}

import { fail, RequestError } from '#/services/requestClient';
import { isSame } from './mergeChanges';

/** Data that a page shows, with the function that reloads it: a `useRequest`, for example. */
export type Reloadable<Answer> = { data?: Answer; reload: () => Promise<Answer | undefined> };

/**
 * For a decision, such as an approval, on data that a page shows: reloads the data first, and throws a refusal if `textOf` the
 * data has changed since. The page then shows the new data.
 */
export async function checkUnchanged<Answer>(
  { data, reload }: Reloadable<Answer>,
  textOf: (answer: Answer) => unknown,
  message = '内容已被修改，请核对后再操作',
) {
  const latest = await latestOf(reload);
  if (data === undefined || !isSame(textOf(latest), textOf(data))) refuseAsChanged(message);
}

/** Reloads the data to decide on. If that fails, throws an error that isn't a refusal, so that the user can try again. */
export async function latestOf<Answer>(reload: Reloadable<Answer>['reload']) {
  const latest = await reload();
  if (latest === undefined) throw new RequestError(); // the request client has already shown the reason
  return latest;
}

/** Shows the message, and throws a refusal: someone else has changed the data. */
export const refuseAsChanged = (message: string) => fail(new RequestError(message, CHANGED));

/** Whether an error means that someone else has changed the data. */
export const isChanged = (error: RequestError) => error.status === CHANGED;

const CHANGED = 409;

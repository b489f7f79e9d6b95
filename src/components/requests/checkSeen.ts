import { fail, RequestError } from '#/services/requestClient';
import { isSame } from './mergeChanges';

/** What a page shows, and how it is read again: a `useRequest`, for example. */
export type Shown<Answer> = { data?: Answer; reload: () => Promise<Answer | undefined> };

/**
 * For a decision on what a page shows: asks for it again, and fails as a refusal does when `textOf` it has changed since.
 * The page shows the new text then.
 */
export async function checkSeen<Answer>(
  { data, reload }: Shown<Answer>,
  textOf: (answer: Answer) => unknown,
  words = '内容已被修改，请核对后再操作',
) {
  const latest = await latestOf(reload);
  if (data === undefined || !isSame(textOf(latest), textOf(data))) refuseChanged(words);
}

/** Reads again what is to be decided on. Nobody decides on what can't be read, but may try again: it is no refusal. */
export async function latestOf<Answer>(reload: Shown<Answer>['reload']) {
  const latest = await reload();
  if (latest === undefined) throw new RequestError(); // why has been said
  return latest;
}

/** Says that others have changed what is to be decided on, and fails as a refusal does. */
export const refuseChanged = (words: string) => fail(new RequestError(words, CHANGED));

/** Whether something has failed for that reason. */
export const isChanged = (error: RequestError) => error.status === CHANGED;

const CHANGED = 409;

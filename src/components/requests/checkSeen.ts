import { fail, RequestError } from '#/services/requestClient';
import { isSame } from './mergeChanges';
import type { useRequest } from './useRequest';

type Shown<Answer> = Pick<ReturnType<typeof useRequest<unknown[], Answer>>, 'data' | 'reload'>;

/**
 * For a decision on what a page shows: asks for it again, and fails as a refusal does when `textOf` it has changed since.
 * The page shows the new text then.
 */
export async function checkSeen<Answer>({ data, reload }: Shown<Answer>, textOf: (answer: Answer) => unknown) {
  const latest = await reload();
  if (latest === undefined) throw new RequestError(undefined, CHANGED); // why has been said
  if (data === undefined || !isSame(textOf(latest), textOf(data)))
    fail(new RequestError('内容已被修改，请核对后再操作', CHANGED));
}

/** What a refusal answers where others have changed the record. */
export const CHANGED = 409;

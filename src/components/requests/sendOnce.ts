import { confirm } from '#/kit';
import { LostAnswer, RequestError } from '#/services/requestClient';

/** Things that may exist already: the request that creates them was sent, but its response was lost. */
const mayBeThere = new WeakSet<object>();

/** Whether the thing that `added` stands for may exist already, because the last response was lost. */
export const mayExist = (added: object) => mayBeThere.has(added);

/**
 * Sends a request that would create the same thing twice if it were sent twice. If the last response was lost, it asks the user
 * first. Returns false if the user cancels, or if `send` returns false. `added` is an object that stands for the thing.
 */
export async function sendOnce<Answer>(added: object, send: () => Promise<Answer | false>) {
  if (mayExist(added) && !(await confirm(repetition))) return false;
  try {
    const answer = await send();
    if (answer !== false) mayBeThere.delete(added);
    return answer;
  } catch (error) {
    if (error instanceof LostAnswer) mayBeThere.add(added);
    else if (error instanceof RequestError && error.isRefusal) mayBeThere.delete(added);
    throw error;
  }
}

const repetition = { title: '提示', content: '上次提交可能已经成功，仍要再次提交吗？' };

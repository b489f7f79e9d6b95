import { confirm } from '#/kit';
import { LostAnswer, RequestError } from '#/services/requestClient';

/** What was added, but for an answer. */
const mayBeThere = new WeakSet<object>();

/**
 * Sends what would be there twice if it were sent twice. After an answer that was lost it asks first, and returns false
 * where the user thinks better, as `send` does where it has sent nothing. `added` stands for what is added.
 */
export async function sendOnce<Answer>(added: object, send: () => Promise<Answer | false>) {
  if (mayBeThere.has(added) && !(await confirm(repetition))) return false;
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

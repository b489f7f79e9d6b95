import { type ActionOptions, useAction } from '#/components/requests/useAction';

/** For a page where the user chooses or writes something: `run` passes it to `receive`, of the page below, and closes. */
export const useReturnResult = <Args extends unknown[]>(
  receive?: (...args: Args) => void,
  options?: Pick<ActionOptions<void>, 'confirms'>,
) => useAction(async (...args: Args) => void receive?.(...args), { ...options, closes: true });

/** Asked before a ready-made text replaces what the user has written. */
export const replacement = { title: '提示', content: '评语会替换已填写的内容，确定选用吗？' };

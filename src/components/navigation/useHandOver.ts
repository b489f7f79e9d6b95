import { type Course, useAction } from '#/components/requests/useAction';

/** For a page on which something is chosen or written: `run` gives that to `receive`, of the page below, and closes. */
export const useHandOver = <Args extends unknown[]>(
  receive?: (...args: Args) => void,
  course?: Pick<Course<void>, 'confirms'>,
) => useAction(async (...args: Args) => void receive?.(...args), { ...course, closes: true });

/** The question before ready-made words take the place of those that the user has written. */
export const replacement = { title: '提示', content: '评语会替换已填写的内容，确定选用吗？' };

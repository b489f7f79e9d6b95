import { createElement } from 'react';
import { renderToString } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { RequestError } from '#/services/requestClient';
import { useAction } from './useAction';

const { seen, see } = vi.hoisted(() => {
  const seen: string[] = [];
  return { seen, see: (event: string) => async () => void seen.push(event) };
});
let changes = 0;
let press = { lastTapAt: 0 };

vi.mock('#/kit', () => ({
  DOUBLE_TAP: 10,
  lastPress: () => press,
  toast: { hide() {} },
  useToast: () => (words: string) => seen.push(words),
}));
vi.mock('#/services/requestClient', async (original) => ({
  ...(await original<object>()),
  countChanges: () => changes,
}));
vi.mock('#/components/navigation/useConfirm', () => ({
  useConfirm: () => async (question: { onConfirm: () => Promise<unknown> }) => {
    seen.push('a question');
    await new Promise((read) => setTimeout(read, 5));
    await question.onConfirm();
  },
}));
vi.mock('#/components/navigation/usePage', () => ({
  usePage: () => ({
    cover: () => () => {},
    isFirst: () => false,
    isShown: () => true,
    runInRoot: (run: () => void) => run(),
    closeLater: see('closes'),
  }),
}));
vi.mock('./useSender', () => ({ useSender: () => ({ work: (work: () => unknown) => work() }) }));
vi.mock('./useAnswerCache', () => ({
  useAnswerCache: () => ({
    prepareFormReload: () => see('forms check'),
    reloadAll: see('all is read'),
    reloadPending: see('late is read'),
  }),
}));

type Given = Parameters<typeof useAction<[], unknown>>;
type Action = ReturnType<typeof useAction<[], unknown>>;

/** Rendered once to run the hook; its output doesn't matter. */
function Page({ given, take }: { given: Given; take: (action: Action) => void }) {
  take(useAction(...given));
  return null;
}

function actionOf(...given: Given) {
  const made: Action[] = [];
  renderToString(createElement(Page, { given, take: (action) => made.push(action) }));
  return made[0] as Action;
}

const change = async () => {
  changes += 1;
};
const fail = (status: number) => async () => {
  throw new RequestError('', status);
};

test.each([
  ['a success', change, true, '好, all is read, next', '好, late is read, next, closes'],
  ['a success that changes nothing', async () => {}, true, '好, next', '好, next, closes'],
  ['a refusal', fail(409), undefined, 'all is read, forms check'],
  ['a failure', fail(500), false, ''],
  ['a failure after a part was saved', () => change().then(fail(500)), false, 'all is read'],
  ['a user who changes their mind', async () => false, false, ''],
])('%s, on a page that stays and on one that closes', async (_, send, returned, onStaying, onClosing = onStaying) => {
  const options = { success: '好', next: see('next') };
  const staying = actionOf(send, options);
  const closing = actionOf(send, { ...options, closes: true });
  expect([await staying.run(), seen.splice(0).join(', ')]).toEqual([returned, onStaying]);
  expect([await closing.run(), seen.splice(0).join(', ')]).toEqual([returned, onClosing]);
});

test('after an action has finished, a new press runs it again, but further taps of the same press don’t', async () => {
  vi.useFakeTimers();
  const { run } = actionOf(async () => {});
  const tap = async (tapped: typeof press) => {
    press = Object.assign(tapped, { lastTapAt: performance.now() });
    const hasBegun = await run();
    await vi.advanceTimersByTimeAsync(7);
    return hasBegun;
  };
  const [edit, editAnother] = [{ lastTapAt: 0 }, { lastTapAt: 0 }];
  const begun: unknown[] = [];
  for (const tapped of [edit, edit, edit, editAnother]) begun.push(await tap(tapped));
  expect(begun).toEqual([true, false, false, true]);
  vi.useRealTimers();
});

test('only the first of two taps asks a question, whether the second comes before the answer or just after the end', async () => {
  const { run } = actionOf(see('sent'), { confirms: { title: '提示', content: '确定吗？' } });
  press = { lastTapAt: performance.now() };
  const first = run();
  expect(await run()).toBe(false);
  await first;
  expect(await run()).toBe(false);
  expect(seen.splice(0)).toEqual(['a question', 'sent']);
});

test('an unexpected exception shows a message, and the button can be pressed again', async () => {
  const { run } = actionOf(async () => {
    throw new Error('a slip');
  });
  await expect(run()).rejects.toThrow('a slip');
  await expect(run()).rejects.toThrow('a slip');
  expect(seen).toEqual(['操作失败，请稍后再试', '操作失败，请稍后再试']);
});

import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { toast } from '#/kit/toast';
import { nonEmpty, question, withLists } from './question';
import { RequestError, unreadable } from './requestClient';

vi.mock('#/kit/toast', () => ({ toast: { middle: vi.fn() } }));

/** How the platform answers one attempt: after `after` ms, with `status`. Without `status`, the connection fails. */
type Attempt = { status?: number; body?: unknown; after?: number };
const noConnection: Attempt = {};
const noAnswer: Attempt = { after: Number.POSITIVE_INFINITY };
const found: Attempt = { status: 200, body: { data: 'notice' } };

const fetch = vi.fn();
const answerWith = (...attempts: Attempt[]) =>
  fetch.mockImplementation(async (_: string, { signal }: { signal: AbortSignal }) => {
    const { status, body, after = 50 } = (attempts.length > 1 ? attempts.shift() : attempts[0]) as Attempt;
    await new Promise<void>((answer, stop) => {
      signal.addEventListener('abort', () => stop(signal.reason));
      if (after < Number.POSITIVE_INFINITY) setTimeout(answer, after);
    });
    if (!status) throw new TypeError('Failed to fetch');
    return new Response(JSON.stringify(body ?? {}), { status });
  });

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', fetch.mockReset());
  vi.mocked(toast.middle).mockReset();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const read = question(
  (id: number) => ({ url: `http://school/${id}`, method: 'post' }),
  ({ data }: { data: string }) => data,
);

const readWhole = question(() => ({ url: 'http://school/setting', method: 'get' }), nonEmpty<{ value: string }>);

/** Sends a question. Returns its result, how many attempts and ms it took, and all messages that the user saw. */
async function ask(send: () => Promise<unknown> = () => read(7)) {
  const start = Date.now();
  let end = 0;
  const result = send()
    .catch((error) => error)
    .finally(() => {
      end = Date.now();
    });
  await vi.runAllTimersAsync();
  const messages = vi.mocked(toast.middle).mock.calls.flat();
  return { result: await result, attempts: fetch.mock.calls.length, took: end - start, messages };
}

it.each([
  ['a break in the connection', [noConnection, noConnection, found], 3],
  ['a platform that restarts', [{ status: 502 }, { status: 500 }, { status: 503 }, found], 4],
])('repeats the request after %s, without a message to the user', async (_, attempts, count) => {
  answerWith(...attempts);
  expect(await ask()).toMatchObject({ result: 'notice', attempts: count, messages: [] });
});

it.each([
  ['can’t be reached', noConnection, 4, 3000, '网络连接失败，请检查网络'],
  ['is broken', { status: 500 }, 4, 3000, '系统错误，请稍后再试'],
  ['refuses', { status: 403, body: { message: '没有权限' } }, 1, 100, '没有权限'],
  ['fails after a long while', { status: 504, after: 10_000 }, 1, 10_100, '系统错误，请稍后再试'],
  ['never answers', noAnswer, 1, 30_100, '请求超时，请稍后再试'],
])(
  'shows one message, within the time limit, about a platform that %s',
  async (_, answer, attempts, limit, message) => {
    answerWith(answer);
    const { result, took, ...rest } = await ask();
    expect(rest).toEqual({ attempts, messages: [message] });
    expect(result).toBeInstanceOf(RequestError);
    expect(took).toBeLessThan(limit);
  },
);

it.each([[{}], [{ data: null }], [null], ['']])(
  'treats a response without its record as a failure: %j',
  async (body) => {
    answerWith({ status: 200, body });
    expect(await ask()).toMatchObject({ result: unreadable(), attempts: 1, messages: ['系统错误，请稍后再试'] });
  },
);

it.each([[{}], [null], ['']])('treats an empty record as a failure: %j', async (body) => {
  answerWith({ status: 200, body });
  expect(await ask(readWhole)).toMatchObject({ result: unreadable() });
  answerWith({ status: 200, body: { value: '' } });
  expect(await ask(readWhole)).toMatchObject({ result: { value: '' } });
});

it('reads null as an empty list, at any depth', () => {
  const school = { name: null, children: [{ staffList: null, children: null }, { staffList: [{ id: 1 }] }, null] };
  expect(withLists(school, 'children', 'staffList')).toEqual({
    name: null,
    children: [{ staffList: [], children: [] }, { staffList: [{ id: 1 }] }, null],
  });
});

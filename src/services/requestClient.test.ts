import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { inspect } from 'node:util';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { toast } from '#/kit/toast';
import { settings } from '#/settings';
import { userStore } from '#/store/userStore';
import { platformTime } from '#/utils/platformTime';
import { runFromPage, sendFromPage } from './pageRequests';
import { LostAnswer, RequestError, requestClient } from './requestClient';

vi.mock('#/kit/toast', () => ({ toast: { middle: vi.fn() } }));

type ReceivedRequest = Pick<IncomingMessage, 'method' | 'url' | 'headers'> & { body: string };
const received: ReceivedRequest[] = [];
let answer: (response: ServerResponse) => void;
let host: string;
let url: string;

const server = createServer(async (request, response) => {
  let body = '';
  for await (const part of request) body += part;
  received.push({ method: request.method, url: request.url, headers: request.headers, body });
  answer(response);
});

beforeAll(async () => {
  await new Promise<void>((listening) => server.listen(0, listening));
  host = `http://localhost:${(server.address() as AddressInfo).port}`;
  settings.apiUrl.prod = `${host}/api`;
  settings.siteUrl.brand1.prod = `${host}/site`;
  settings.batchExportUrl = `${host}/export`;
  url = `${host}/api/v1`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  received.length = 0;
  vi.mocked(toast.middle).mockClear();
  userStore.setState(userStore.getInitialState());
});

const answerWith = (status: number, body = '') => {
  answer = (response) => response.writeHead(status).end(body);
};
const failure = async (method = 'get') => {
  const error = await requestClient({ url, method }).then(
    () => undefined,
    (reason) => reason,
  );
  expect(error).toBeInstanceOf(RequestError);
  expect(vi.mocked(toast.middle).mock.calls).toEqual([[error.message]]);
  return error as RequestError;
};

it.each([
  [200, '{"code":7,"message":"没有权限"}', { code: 7, message: '没有权限' }],
  [201, '[]', []],
  [200, '', ''],
  [204, '', ''],
])('returns the body of a successful response: %i %s', async (status, body, expected) => {
  answerWith(status, body);
  expect(await requestClient({ url, method: 'get' })).toEqual(expected);
  expect(toast.middle).not.toHaveBeenCalled();
});

it.each([
  [400, '{"message":"手机号已存在","code":3}', '手机号已存在', { message: '手机号已存在', code: 3 }],
  [500, '{"message":""}', '系统错误，请稍后再试', { message: '' }],
  [500, '{}', '系统错误，请稍后再试', {}],
  [500, 'null', '系统错误，请稍后再试', null],
  [404, '', '系统错误，请稍后再试', ''],
  [403, '"请先登录"', '请先登录', '请先登录'],
  [500, '<html>Server Error</html>', '系统错误，请稍后再试', undefined],
  [200, '<html>Sign in to this network</html>', '系统错误，请稍后再试', undefined],
])('shows why a request has failed: %i %s', async (status, body, text, data) => {
  answerWith(status, body);
  expect(await failure()).toMatchObject({ message: text, status, data });
});

it.each([
  ['a broken connection', () => (answer = (response) => void response.destroy())],
  ['a gateway that has given up waiting', () => answerWith(504, '{"message":"Gateway Timeout"}')],
  ['half a minute without an answer', () => (answer = () => void vi.advanceTimersByTime(30_000))],
])('after %s, says that a change may have been saved, and doesn’t send it again', async (_, prepareAnswer) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  prepareAnswer();
  // Some changes are made by a GET.
  for (const method of ['post', 'get']) {
    vi.mocked(toast.middle).mockClear();
    const error = await failure(method);
    expect(error).toBeInstanceOf(LostAnswer);
    expect(error.message).toBe('网络中断，可能已提交成功');
  }
  vi.useRealTimers();
  expect(received).toHaveLength(2);
});

it.each([
  [400, true],
  [404, true],
  [409, true],
  [401, false],
  [408, false],
  [429, false],
  [500, false],
])('tells whether a failed response is a refusal: %i %s', async (status, isRefusal) => {
  answerWith(status, '{"message":"不行"}');
  expect((await failure('post')).isRefusal).toBe(isRefusal);
});

it('blocks further requests of a page once the host has switched to another child, even in the middle of its work', async () => {
  answerWith(200);
  userStore.setState({ userId: '525', studentId: '521' });
  const send = () => requestClient({ url, method: 'post' });
  const work = runFromPage({ user: userStore.getState() }, async () => {
    await send();
    userStore.setState({ studentId: '522', studentName: '陈一鸣' });
    await send();
  });
  await expect(work).rejects.toThrow('当前已切换到陈一鸣，请重新打开本页');
  expect(received).toHaveLength(1);
  await send();
  expect(received).toHaveLength(2);
});

it('while pages of two children are at work, sends what names a child, and never what the other page may have meant', async () => {
  answerWith(200);
  const workFor = (studentId: string, request: object) => {
    userStore.setState({ userId: '525', studentId, studentName: '陈一鸣' });
    return runFromPage({ user: userStore.getState() }, async () => {
      await new Promise((resume) => setTimeout(resume));
      await requestClient({ url, method: 'post', ...request });
    });
  };
  const works = [workFor('521', {}), workFor('521', { data: { sid: 521 } }), workFor('522', { data: { sid: 522 } })];
  const results = await Promise.allSettled(works);
  expect(results.map(({ status }) => status)).toEqual(['rejected', 'fulfilled', 'fulfilled']);
  expect(received.map(({ body }) => body).toSorted()).toEqual(['{"sid":521}', '{"sid":522}']);
});

it('drops a response that was sent after the host had switched to another child', async () => {
  userStore.setState({ userId: '525', studentId: '521' });
  answer = (response) => {
    userStore.setState({ studentId: '522', studentName: '陈一鸣' });
    response.end('{"name":"陈一鸣"}');
  };
  const question = sendFromPage({ user: userStore.getState() }, () => requestClient({ url, method: 'get' }, true));
  await expect(question).rejects.toThrow('当前已切换到陈一鸣，请重新打开本页');
});

it('sends the headers of the account that is signed in at that moment', async () => {
  answerWith(200);
  await requestClient({ url, method: 'get' });
  expect(received[0]?.headers).toMatchObject({
    ...{ bid: 'app', brand: '1', os: 'android' },
    ...{ authorization: '', version: '', env: 'prod', 'app-type': '0', 'accept-language': 'zh_CN' },
  });
  userStore.setState({ Authorization: 'token-1', Version: '3.2', Env: 'test', appType: 3 });
  await requestClient({ url, method: 'get' });
  expect(received[1]?.headers).toMatchObject({
    authorization: 'token-1',
    version: '3.2',
    env: 'test',
    'app-type': '3',
  });
});

it.each([
  ['/api/v1/roles', 'token-1'],
  ['/site/api/invite/qrcode', 'token-1'],
  ['/export/api/batchExportPdf', 'token-1'],
  ['/production/app/json/appConfig.json', undefined],
  ['/apis', undefined],
])('a request to %s carries the token %s', async (path, token) => {
  answerWith(200);
  userStore.setState({ Authorization: 'token-1' });
  await requestClient({ url: host + path, method: 'get' });
  expect(received[0]?.headers.authorization).toBe(token);
});

it('keeps the token out of its errors', async () => {
  userStore.setState({ Authorization: 'secret-token' });
  const answers = [
    () => answerWith(500, '{}'),
    () => answerWith(200, 'no JSON'),
    () => {
      answer = (response) => response.destroy();
    },
  ];
  for (const prepareAnswer of answers) {
    prepareAnswer();
    vi.mocked(toast.middle).mockClear();
    const error = await failure();
    expect(received.at(-1)?.headers.authorization).toBe('secret-token');
    expect(inspect(error, { depth: null, showHidden: true }) + JSON.stringify(error)).not.toContain('secret-token');
  }
});

it('sends parameters as a query and data as JSON, and an empty object for a POST without data', async () => {
  answerWith(200);
  const send = (method: string, more = {}) => requestClient({ url: `${url}/a`, method, ...more });
  await send('get', { params: { ids: [1, 2], name: '小 班&', none: undefined } });
  await send('POST');
  await send('patch');
  await send('PUT', { data: { name: '小一班' } });
  expect(received.map(({ method, url, body }) => [method, decodeURIComponent(url ?? ''), body])).toEqual([
    ['GET', '/api/v1/a?ids[]=1&ids[]=2&name=小 班&', ''],
    ['POST', '/api/v1/a', '{}'],
    ['PATCH', '/api/v1/a', ''],
    ['PUT', '/api/v1/a', '{"name":"小一班"}'],
  ]);
});

it('takes the time from responses of the platform, errors included, but not from other servers or a cache', async () => {
  const date = 'Mon, 30 Nov 2026 10:00:00 GMT';
  const changesTime = async (
    status: number,
    body: string,
    { location, from = url }: { location?: string; from?: string } = {},
  ) => {
    const before = platformTime();
    answer = (response) => {
      answer = (next) => next.writeHead(200, { date }).end('{}'); // where a redirect leads
      response.writeHead(status, { date, ...(location && { location }) }).end(body);
    };
    await requestClient({ url: from, method: 'get' }).catch(() => {});
    return Math.abs(platformTime() - before) > 60_000;
  };
  expect(await changesTime(200, '<html>Sign in to this network</html>')).toBe(false);
  expect(await changesTime(302, '', { location: url.replace('localhost', '127.0.0.1') })).toBe(false);
  expect(await changesTime(200, '')).toBe(false);
  expect(await changesTime(200, '{}', { from: `${host}/production/app/json/appConfig.json` })).toBe(false); // may be a cached answer
  expect(await changesTime(403, '{"message":"没有权限"}')).toBe(true);
  expect(new Date(platformTime()).toISOString()).toMatch(/^2026-11-30T10:00:0/);
});

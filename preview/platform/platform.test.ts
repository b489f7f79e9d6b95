import { createServer, request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import dayjs from 'dayjs';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { signAddress } from '#/components/media/upload/signAddress.ts';
import { createPlatform } from './index.ts';

const main = createServer();
const site = createServer();
let platform: ReturnType<typeof createPlatform>;

beforeAll(async () => {
  platform = createPlatform({ main: await listen(main), site: await listen(site) });
  main.on('request', async (req, res) => {
    if (!(await platform.handle(req, res))) res.writeHead(418).end();
  });
  site.on('request', platform.handleSite);
});

afterAll(() => {
  for (const server of [main, site]) server.close().closeAllConnections();
});

async function listen(server: Server) {
  await new Promise<void>((done) => server.listen(0, done));
  return portOf(server);
}

const portOf = (server: Server) => (server.address() as AddressInfo).port;

type Answer = { status: number; headers: Record<string, unknown>; body: string; json: () => unknown };

/** Sends a request with `http`, because `fetch` can't set the `host` header. */
function ask(
  server: Server,
  method: string,
  path: string,
  headers: Record<string, string> = {},
  body?: string | Buffer,
) {
  return new Promise<Answer>((done, fail) => {
    const sent = request({ port: portOf(server), method, path, headers }, async (res) => {
      const text = Buffer.concat(await Array.fromAsync(res as AsyncIterable<Buffer>)).toString();
      done({ status: res.statusCode ?? 0, headers: res.headers, body: text, json: () => JSON.parse(text) });
    });
    sent.on('error', fail).end(body);
  });
}

const account = (world: string, name: string) => {
  const found = platform.world(world).accounts.find((one) => one.name === name);
  if (!found) throw new Error(`No account ${name}`);
  return found;
};

const api = (world: string, as: string, method: string, path: string, body?: unknown) =>
  ask(
    main,
    method,
    `/${platform.world(world).number}/api${path}`,
    { authorization: account(world, as).deviceInfo.Authorization, 'content-type': 'application/json' },
    body === undefined ? undefined : JSON.stringify(body),
  );

/** Sends a request to the world's controls, as the host and journeys do. */
const control = (world: string, topic: string, body: unknown) =>
  ask(main, 'POST', `/preview/worlds/${world}/${topic}`, {}, JSON.stringify(body));

const setFaults = (world: string, ...faults: unknown[]) => control(world, 'faults', faults);

const requests = async (world: string) =>
  (await ask(main, 'GET', `/preview/worlds/${world}/requests`)).json() as Record<string, unknown>[];

test('both addresses of the API accept a token of their own world, and answer any other with a 401', async () => {
  const { number } = platform.world('tokens');
  const roles = (address: string, authorization: string) =>
    ask(main, 'GET', `/${number}${address}/v1/contact/roles`, { authorization });
  const token = account('tokens', 'teacher').deviceInfo.Authorization;

  expect((await roles('/api', token)).status).toBe(200);
  expect((await roles('/test/api', token)).status).toBe(200);
  for (const wrong of ['', 'token-1-guessed', account('elsewhere', 'teacher').deviceInfo.Authorization]) {
    const answer = await roles('/api', wrong);
    expect([answer.status, answer.json()]).toEqual([401, { message: '登录已失效，请重新登录' }]);
  }
  expect((await ask(main, 'GET', '/somewhere')).status).toBe(418);
});

test('parents can see and change only their own child', async () => {
  const own = account('rights', 'parent').userInfo.studentId;
  const other = account('rights', 'joint').userInfo.studentId;
  const change = { name: '李小辰', gender: 1, avatar: '' };

  expect((await api('rights', 'parent', 'GET', `/v1/contact/students/${own}`)).status).toBe(200);
  expect((await api('rights', 'parent', 'GET', `/v1/contact/students/${other}`)).status).toBe(403);
  expect((await api('rights', 'parent', 'PATCH', `/v1/contact/students/${other}/info`, change)).status).toBe(403);
  expect(
    (await api('rights', 'parent', 'PATCH', '/v1/contact/students/leave', { ids: [own], reason: '搬家' })).status,
  ).toBe(403);

  await api('rights', 'parent', 'PATCH', `/v1/contact/students/${own}/info`, change);
  const seen = await api('rights', 'father', 'GET', `/v1/contact/students/${own}`);
  expect(seen.json()).toMatchObject({ name: '李小辰', classInfo: { className: '小一班' } });
  expect(account('rights', 'parent').userInfo.studentName).toBe('李小辰');
});

test('the worlds unused for longest are deleted when there are too many, but never the main one', async () => {
  const statusIn = async (number: number) => (await ask(main, 'GET', `/${number}/api/v1/contact/roles`)).status;
  const [first, old, used] = ['main', 'old', 'used'].map((name) => platform.world(name).number);
  for (let index = 0; index < 120; index++) {
    platform.world(`crowd-${index}`);
    expect(await statusIn(used ?? 0)).toBe(401);
  }
  expect([await statusIn(first ?? 0), await statusIn(old ?? 0)]).toEqual([401, 404]);
});

test('a request that names no child is answered for the child selected in the host', async () => {
  const classOf = async () => {
    const answer = await api('siblings', 'siblings', 'GET', `/app/v1/weekPlans?startDate=${monday}`);
    return (answer.json() as { classId: number }).classId;
  };
  const monday = dayjs()
    .startOf('day')
    .subtract((dayjs().day() + 6) % 7, 'day')
    .format('YYYY-MM-DD');
  const before = await classOf();
  const [, second] = account('siblings', 'siblings').children;
  expect(await control('siblings', 'child', { as: 'siblings', childId: second?.id })).toMatchObject({
    status: 200,
    body: expect.stringContaining(`"studentName":"${second?.name}"`),
  });
  expect(await classOf()).not.toBe(before);
  expect((await control('siblings', 'child', { as: 'parent', childId: second?.id })).status).toBe(404);
});

test('a new login makes the old token invalid', async () => {
  const old = account('login', 'parent').deviceInfo.Authorization;
  const renewed = (await control('login', 'login', { as: 'parent' })).json() as ReturnType<typeof account>;
  const { number } = platform.world('login');
  const statusWith = async (authorization: string) =>
    (await ask(main, 'GET', `/${number}/api/v1/contact/roles`, { authorization })).status;
  expect(await statusWith(old)).toBe(401);
  expect(await statusWith(renewed.deviceInfo.Authorization)).toBe(200);
});

test('a new child with invalid data is refused, and a valid one appears only in its own world', async () => {
  const { children } = (await api('here', 'teacher', 'GET', '/v1/contact/school/departments')).json() as {
    children: { children: { id: number }[] }[];
  };
  const classId = children[0]?.children[0]?.id;
  const child = { name: '新同学', gender: 2, classId, parentList: [{ relation: '2', mobile: '13912345678' }] };
  const search = `/v1/contact/students/search?keyword=${encodeURIComponent('新同学')}`;

  for (const [wrong, message] of [
    [{ name: '' }, '请填写姓名'],
    [{ gender: 7 }, '性别不正确'],
    [{ classId: 1 }, '该班级不存在'],
    [{ parentList: [{ relation: 2, mobile: '123' }] }, '家长手机号码格式不正确'],
  ] as const) {
    const answer = await api('here', 'teacher', 'POST', '/v1/contact/students', { ...child, ...wrong });
    expect([answer.status, answer.json()]).toEqual([400, { message }]);
  }
  await api('here', 'teacher', 'POST', '/v1/contact/students', child);
  expect((await api('here', 'principal', 'GET', search)).json()).toMatchObject({ list: [{ name: '新同学' }] });
  expect((await api('there', 'principal', 'GET', search)).json()).toEqual({ list: [] });
});

test('the first page of a world decides the scene with which its school starts', async () => {
  await setFaults('new');
  platform.world('new', 'empty');
  platform.world('new', 'large');
  expect((await api('new', 'teacher', 'GET', '/v1/contact/school/departments')).json()).toMatchObject({ children: [] });
  expect(platform.world('large', 'large').accounts).toHaveLength(platform.world('new').accounts.length);
  const { list } = (await api('large', 'teacher', 'GET', '/v1/contact/staffs')).json() as { list: unknown[] };
  expect(list).toHaveLength(500);
});

test('a fault replaces, delays or drops the responses to the requests that it matches', async () => {
  const roles = () => api('faults', 'teacher', 'GET', '/v1/contact/roles');
  const normal = (await roles()).body;

  await setFaults('faults', {
    path: '/v1/contact/r*',
    method: 'get',
    status: 503,
    body: { message: '维护中' },
    times: 2,
  });
  expect((await api('faults', 'teacher', 'GET', '/v1/contact/staffs')).status).toBe(200);
  for (const expected of [503, 503, 200]) expect((await roles()).status).toBe(expected);

  for (const [body, sent, type] of [
    [null, 'null', 'application/json'],
    [[1], '[1]', 'application/json'],
    ['<h1>502</h1>', '<h1>502</h1>', 'text/html'],
  ] as const) {
    await setFaults('faults', { body });
    const answer = await roles();
    expect([answer.status, answer.body]).toEqual([200, sent]);
    expect(answer.headers['content-type']).toContain(type);
  }

  await setFaults('faults', { delay: 60 });
  const start = performance.now();
  expect((await roles()).body).toBe(normal);
  expect(performance.now() - start).toBeGreaterThan(55);

  await setFaults('faults', { drop: true, times: 1 });
  await expect(roles()).rejects.toThrow();
  expect((await roles()).body).toBe(normal);
  const path = `/v1/interaction/entrust/${account('faults', 'parent').userInfo.studentId}`;
  await setFaults('faults', { method: 'POST', lose: true, times: 1 });
  await expect(api('faults', 'parent', 'POST', path, { content: '下午四点来接' })).rejects.toThrow();
  const notes = await api('faults', 'parent', 'GET', path.replace('entrust', 'entrust/parent/list'));
  expect(notes.body).toContain('下午四点来接');

  expect((await setFaults('faults', { paht: '/v1' })).status).toBe(400);
});

test('a write that a fault answers with an error changes no data', async () => {
  const address = {
    name: '王',
    mobile: '13912345678',
    province_code: 330000,
    city_code: 330100,
    district_code: 330106,
    address: '1号',
  };
  const relay = (method: string, param: object) =>
    api('writes', 'principal', 'POST', '/v1/crm/query', { method, url: '/api/hw/address', param });
  const count = async () => ((await relay('get', {})).json() as { data: { data: { total: number } } }).data.data.total;
  const before = await count();

  // A fault also matches the inner request of a relayed call.
  await setFaults('writes', { method: 'post', path: '/api/hw/address', status: 500, times: 1 });
  expect(await count()).toBe(before);
  expect((await relay('post', address)).status).toBe(500);
  expect(await count()).toBe(before);
  expect((await relay('post', address)).status).toBe(200);
  expect(await count()).toBe(before + 1);
});

test('a world lists its requests in order, with their query, headers and body', async () => {
  await api('list', 'teacher', 'GET', '/v1/contact/students/search?keyword=a%26b&ids[]=1&ids[]=2');
  await api('list', 'teacher', 'POST', '/v1/auth/smsCode', { reCode: '86', mobile: '13912345678', userType: 1 });
  await ask(site, 'GET', `/${platform.world('list').number}/test/notice/list?page=1`);

  const { Authorization } = account('list', 'teacher').deviceInfo;
  expect(await requests('list')).toMatchObject([
    {
      method: 'GET',
      path: '/v1/contact/students/search',
      query: { keyword: 'a&b', ids: ['1', '2'] },
      headers: { authorization: Authorization },
    },
    { method: 'POST', path: '/v1/auth/smsCode', body: { mobile: '13912345678' }, note: '短信验证码：1234' },
    { method: 'GET', path: '/notice/list', query: { page: '1' } },
  ]);
});

test('the file store accepts only uploads with a valid signature, and lets everyone download', async () => {
  const path = '/v1/toolkit/storage/volcengine/temporary_credential?code=media';
  const answer = (await api('store', 'parent', 'GET', path)).json() as Record<string, string>;
  const { accessKey = '', secretKey = '', securityToken = '', region = '', endpoint = '', bucket = '' } = answer;
  const credential = {
    accessKeyId: accessKey,
    secretAccessKey: secretKey,
    sessionToken: securityToken,
    region,
    endpoint,
    bucket,
  };
  const send = (method: string, address: string, headers: Record<string, string> = {}, body?: string) => {
    const { host, pathname, search } = new URL(address);
    return ask(main, method, pathname + search, { host, ...headers }, body);
  };
  const key = "prod/face/2024-03-05/it's (1) 图.txt";
  const address = signAddress('PUT', key, credential);
  const plain = answer.domain + new URL(address).pathname;

  expect((await send('PUT', address, { 'content-type': 'text/plain' }, '0123456789')).status).toBe(200);
  expect(await send('GET', plain)).toMatchObject({ status: 200, body: '0123456789' });
  expect(await send('GET', `${plain}?x-tos-process=image/resize,w_9`)).toMatchObject({ body: '0123456789' });
  for (const [range, part] of [
    ['bytes=2-4', '234'],
    ['bytes=7-', '789'],
    ['bytes=-2', '89'],
  ] as const) {
    expect(await send('GET', plain, { range })).toMatchObject({ status: 206, body: part });
  }
  expect((await send('HEAD', signAddress('HEAD', key, credential))).headers['content-length']).toBe('10');

  for (const wrong of [
    plain,
    address.replace('face', 'book'),
    address.replace('Expires=1800', 'Expires=9999'),
    signAddress('GET', key, credential),
    signAddress('PUT', key, { ...credential, secretAccessKey: 'x' }),
  ]) {
    expect((await send('PUT', wrong, {}, 'x')).status).toBe(403);
  }
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 1801_000 });
  expect(await send('PUT', address, {}, 'x')).toMatchObject({
    status: 403,
    body: expect.stringContaining('签名已过期'),
  });
  vi.useRealTimers();

  const preflight = { origin: 'http://localhost:1', 'access-control-request-headers': 'content-type' };
  expect(await send('OPTIONS', address, preflight)).toMatchObject({
    status: 204,
    headers: { 'access-control-allow-origin': '*', 'access-control-allow-headers': 'content-type' },
  });
});

test('the mobile site recognises the account of a web view by its session cookie', async () => {
  const { number } = platform.world('site');
  const { deviceInfo, label } = account('site', 'parent');
  const headers = { 'content-type': 'application/json', origin: 'http://elsewhere.example' };
  const session = await ask(
    site,
    'POST',
    `/${number}/session`,
    headers,
    JSON.stringify({ token: deviceInfo.Authorization }),
  );
  expect(session.headers['access-control-allow-origin']).toBe(`http://localhost:${portOf(main)}`);

  const [cookie = ''] = String(session.headers['set-cookie']).split(';');
  expect((await ask(site, 'GET', `/${number}/test/notice`, { cookie })).body).toContain(label);
  expect((await ask(site, 'GET', `/${number}/test/notice`)).body).not.toContain(label);
});

test('an order counts as paid once the host says so', async () => {
  const isMember = async () =>
    ((await api('pay', 'father', 'GET', '/v1/base/order/parent')).json() as { isOpen: boolean }).isOpen;
  const order = await api('pay', 'father', 'POST', '/v1/base/order/vip/create', { packageId: 1, payMethod: 2 });
  const { orderNo } = order.json() as { orderNo: string };

  const pay = (orderNo: string) => control('pay', 'payments', { orderNo });
  expect((await pay('unknown')).status).toBe(404);
  expect(await isMember()).toBe(false);
  expect((await pay(orderNo)).status).toBe(200);
  expect(await isMember()).toBe(true);
});

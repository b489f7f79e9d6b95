import { beforeEach, expect, it, vi } from 'vitest';

beforeEach(() => vi.resetModules());

async function start(Env?: string) {
  const { userStore } = await import('#/store/userStore');
  if (Env !== undefined) userStore.setState({ Env });
  return { userStore, ...(await import('./serviceAddresses')) };
}

it('keeps the environment of the first use, even if it changes later', async () => {
  const { userStore, eduUrl, webUrl, getEnv } = await start('test');
  expect(eduUrl`/v1/a`).toBe('http://localhost:8080/test/api/v1/a');
  userStore.getState().setEnv('prod');
  expect([eduUrl``, webUrl``, getEnv()]).toEqual([
    'http://localhost:8080/test/api',
    'http://localhost:8081/test',
    'test',
  ]);
});

it.each(['prod', 'staging', ''])('uses the build’s own environment if the host names "%s"', async (Env) => {
  const { eduUrl, getEnv } = await start(Env);
  expect([eduUrl``, getEnv()]).toEqual(['http://localhost:8080/api', 'prod']);
});

it.each([
  ['../staff', '..%2Fstaff'],
  ['a/b', 'a%2Fb'],
  ['7?x=1#y', '7%3Fx%3D1%23y'],
  ['%2e%2e', '%252e%252e'],
  [1024, '1024'],
])('the id %s stays one segment of the path', async (id, segment) => {
  const { eduUrl } = await start();
  const address = eduUrl`/v1/students/${id}/base`;
  expect(new URL(address).pathname).toBe(`/api/v1/students/${segment}/base`);
});

import { beforeEach, expect, it, vi } from 'vitest';
import { getVolcengineTosCredential } from '#/services/requests/app';
import { useObsStore } from './useObsStore';

vi.mock('#/services/requests/app', () => ({ getVolcengineTosCredential: vi.fn() }));

const NOW = 1_700_000_000_000;
const ask = vi.mocked(getVolcengineTosCredential);
const answer = (accessKey: string) => ({
  ...{ accessKey, secretKey: 'secret', securityToken: 'session', expiresAt: NOW / 1000 + 3600 },
  ...{ region: 'cn', endpoint: 'tos.example', bucket: 'media', domain: 'media.example' },
});
const { fetch } = useObsStore.getState();

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  ask.mockReset();
  useObsStore.setState(useObsStore.getInitialState());
});

it('keeps a credential until 5 minutes before it expires', async () => {
  ask.mockResolvedValueOnce(answer('first')).mockResolvedValueOnce(answer('second'));
  const first = await fetch();
  expect(first).toEqual({
    ...{ accessKeyId: 'first', secretAccessKey: 'secret', sessionToken: 'session', expiresAt: NOW + 3_600_000 },
    ...{ region: 'cn', endpoint: 'tos.example', bucket: 'media', domain: 'media.example' },
  });
  vi.setSystemTime(first.expiresAt - 300_001);
  expect(await fetch()).toBe(first);
  vi.setSystemTime(first.expiresAt - 300_000);
  expect((await fetch()).accessKeyId).toBe('second');
});

it('fails when no credential comes, and asks again next time', async () => {
  ask.mockRejectedValueOnce(new Error('no network')).mockResolvedValueOnce(answer('first'));
  await expect(fetch()).rejects.toThrow('no network');
  expect((await fetch()).accessKeyId).toBe('first');
});

import { afterEach, expect, test, vi } from 'vitest';
import { signAddress } from './signAddress';

const access = {
  accessKeyId: 'testAK',
  secretAccessKey: 'testSK',
  sessionToken: '',
  region: 'cn-beijing',
  endpoint: 'tos-cn-beijing.volces.com',
  bucket: 'examplebucket',
};

afterEach(() => vi.useRealTimers());

test("signs as the object store's own documentation does", () => {
  vi.useFakeTimers({ now: new Date('2022-01-01T00:00:00Z') });
  const address = new URL(signAddress('GET', 'exampleobject', access, 86_400));
  expect(address.origin + address.pathname).toBe('https://examplebucket.tos-cn-beijing.volces.com/exampleobject');
  expect(Object.fromEntries(address.searchParams)).toEqual({
    'X-Tos-Algorithm': 'TOS4-HMAC-SHA256',
    'X-Tos-Credential': 'testAK/20220101/cn-beijing/tos/request',
    'X-Tos-Date': '20220101T000000Z',
    'X-Tos-Expires': '86400',
    'X-Tos-SignedHeaders': 'host',
    'X-Tos-Signature': '353aa55583eceb222aad4bdcb70d4045a202a4af9a3096f25a656b82c8ec2f56',
  });
});

test('keeps the scheme of the endpoint, escapes each segment of the key and includes the session token', () => {
  const local = { ...access, endpoint: 'http://localhost:8080', sessionToken: 'a+b/c' };
  const address = new URL(signAddress('PUT', "图片/it's (1)?.jpg", local));
  expect(address.origin).toBe('http://examplebucket.localhost:8080');
  expect(address.pathname).toBe('/%E5%9B%BE%E7%89%87/it%27s%20%281%29%3F.jpg');
  expect(address.searchParams.get('X-Tos-Security-Token')).toBe('a+b/c');
  expect(address.searchParams.get('X-Tos-Expires')).toBe('1800');
});

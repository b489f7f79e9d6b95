import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { putFile } from '#/device/putFile';
import { getVolcengineTosCredential } from '#/services/requests/app';
import { useObsStore } from '#/store/useObsStore';
import { uploadObs } from './uploadObs';

vi.mock('#/device/putFile', () => ({ putFile: vi.fn() }));
vi.mock('#/services/requests/app', () => ({ getVolcengineTosCredential: vi.fn() }));

const file = { uri: '/cache/a.jpg', type: 'image/jpeg', size: 7 };

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  vi.stubGlobal(
    'fetch',
    vi.fn(async () => {
      throw new Error('offline');
    }),
  );
  vi.mocked(getVolcengineTosCredential).mockImplementation(async () => ({
    accessKey: 'AK',
    secretKey: 'SK',
    securityToken: 'T',
    region: 'r',
    endpoint: 'store.example',
    bucket: 'b',
    domain: 'https://media.example',
    expiresAt: Date.now() / 1000 + 3600,
  }));
  useObsStore.setState(useObsStore.getInitialState());
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

test('uploads the file and returns its address, even if the request for the new object fails afterwards', async () => {
  vi.mocked(putFile).mockResolvedValue(200);
  expect(await uploadObs(file, 'prod/a.jpg')).toEqual({ url: 'https://media.example/prod/a.jpg', fileSize: 7 });
  const [uri, address, type] = vi.mocked(putFile).mock.calls[0] ?? [];
  expect([uri, type]).toEqual(['/cache/a.jpg', 'image/jpeg']);
  expect(address).toMatch(/^https:\/\/b\.store\.example\/prod\/a\.jpg\?.*X-Tos-Expires=1800.*X-Tos-Signature=/);
  expect(useObsStore.getState().progress).toBe(1);
});

test('reports the progress at most four times a second', async () => {
  const reported: number[] = [];
  const stop = useObsStore.subscribe(({ progress }) => reported.push(progress));
  vi.mocked(putFile).mockImplementation(async (_uri, _address, _type, report) => {
    report(5, 0);
    for (const sent of [10, 20, 30, 40]) {
      report(sent, 100);
      vi.advanceTimersByTime(125);
    }
    return 204;
  });
  await uploadObs(file, 'a');
  stop();
  expect([...new Set(reported)]).toEqual([0, 0.1, 0.3, 1]);
});

test('a refused PUT fails with its status, and the next try asks for a new credential', async () => {
  vi.mocked(putFile).mockResolvedValueOnce(403).mockResolvedValue(200);
  await expect(uploadObs(file, 'a')).rejects.toThrow('TOS presigned PUT failed, status=403');
  await uploadObs(file, 'a');
  await uploadObs(file, 'a');
  expect(getVolcengineTosCredential).toHaveBeenCalledTimes(2);
});

import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { beforeEach, expect, test, vi } from 'vitest';
import { saveToAlbum } from './album';
import { deleteFile } from './deleteFile';

vi.mock('expo-file-system', () => ({}));
vi.mock('expo-media-library', () => ({ Asset: { create: vi.fn() }, requestPermissionsAsync: vi.fn() }));
vi.mock('./deleteFile', () => ({ deleteFile: vi.fn() }));
vi.mock('./picture', () => ({ compressionImage: async () => ({ uri: 'anew.jpg' }) }));

beforeEach(() => vi.clearAllMocks());

test.each([
  { granted: true, refused: [], saved: ['kite.jpg'] },
  { granted: true, refused: ['kite.jpg'], saved: ['kite.jpg', 'anew.jpg'] },
  { granted: true, refused: ['kite.jpg', 'anew.jpg'], saved: ['kite.jpg', 'anew.jpg'], error: 'No kite.jpg' },
  { granted: false, refused: ['kite.jpg'], saved: ['kite.jpg'], error: '请在系统设置中允许访问相册' },
])('if the album refuses $refused: tries $saved, reports $error', async ({ granted, refused, saved, error }) => {
  vi.mocked(requestPermissionsAsync).mockResolvedValue({ granted } as never);
  vi.mocked(Asset.create).mockImplementation(async (uri) => {
    if ((refused as string[]).includes(uri)) throw new Error(`No ${uri}`);
    return {} as Asset;
  });
  expect(await saveToAlbum('kite.jpg').catch(({ message }) => message)).toBe(error);
  expect(vi.mocked(Asset.create).mock.calls.flat()).toEqual(saved);
  expect(vi.mocked(deleteFile).mock.calls.flat().toSorted()).toEqual(saved.toSorted());
});

import { beforeEach, expect, test, vi } from 'vitest';
import { deleteFile } from '#/device/deleteFile';
import { compressVideo, videoFacts } from '#/device/video';
import { hideGlobalModal, showGlobalModal, toast } from '#/kit';
import { sendVideo } from './sendVideo';
import { uploadObs } from './uploadObs';

vi.mock('#/device/video', () => ({ compressVideo: vi.fn(), videoFacts: vi.fn() }));
vi.mock('#/device/deleteFile', () => ({ deleteFile: vi.fn() }));
vi.mock('#/device/temporaryCopy', () => ({ temporaryCopy: async (_: string, name: string) => `/tmp/${name}` }));
vi.mock('#/kit', () => ({
  toast: { middle: vi.fn(), hide: vi.fn(), status: vi.fn(), endStatus: vi.fn() },
  showGlobalModal: vi.fn(),
  hideGlobalModal: vi.fn(),
}));
vi.mock('#/store/useObsStore', () => ({ useObsStore: { getState: () => ({ setProgress() {} }) } }));
vi.mock('./UploadProgress', () => ({ UploadProgress: () => null }));
vi.mock('./uploadObs', () => ({
  uploadObs: vi.fn(async ({ uri }: { uri: string }) => ({ url: `https://media.example${uri}` })),
}));

const MB = 1024 * 1024;
const picked = { realPath: 'file:///album/clip.mp4', fileName: 'clip.mp4', mime: 'video/mp4', size: 1 };
const deleted = () => new Set(vi.mocked(deleteFile).mock.calls.flat());
/** The last message. Failures that follow each other quickly share one toast. */
const lastMessage = () => vi.mocked(toast.middle).mock.lastCall?.[0].split('\n').at(-1);

beforeEach(() => {
  vi.clearAllMocks();
});

test.each([
  { size: 10 * MB, duration: 360_000, uploaded: '/tmp/clip.mp4' },
  { size: 10 * MB + 1, duration: 1000, compressed: '/tmp/small.mp4', uploaded: '/tmp/small.mp4' },
  { size: 200 * MB, duration: 1000, compressed: new Error('no encoder'), uploaded: '/tmp/clip.mp4' },
  {
    size: 200 * MB + 1,
    duration: 1000,
    compressed: new Error('no encoder'),
    lastMessage: '文件太大，请使用压缩工具压缩后上传',
  },
  { size: MB, duration: 360_001, lastMessage: '视频长度不能超过6分钟' },
])(
  '$size bytes, $duration ms: uploads $uploaded, shows $lastMessage',
  async ({ size, duration, compressed, uploaded, ...expected }) => {
    vi.mocked(videoFacts).mockImplementation(async (uri) => ({ duration, size: uri === compressed ? 5 : size }));
    vi.mocked(compressVideo).mockImplementation(async () => {
      if (typeof compressed === 'string') return compressed;
      throw compressed ?? new Error('not to be compressed');
    });

    const file = await sendVideo('babyTask', picked);
    expect(file?.url).toBe(uploaded && `https://media.example${uploaded}`);
    expect(lastMessage()).toBe(expected.lastMessage);
    expect(compressVideo).toHaveBeenCalledTimes(compressed ? 1 : 0);
    expect(deleted()).toEqual(new Set(['/tmp/clip.mp4', ...(typeof compressed === 'string' ? [compressed] : [])]));
    expect(vi.mocked(hideGlobalModal).mock.calls.length).toBe(vi.mocked(showGlobalModal).mock.calls.length);
  },
);

test('a video without a path, or one that can’t be read or uploaded, shows a message and returns nothing', async () => {
  expect(await sendVideo('babyTask', {})).toBeUndefined();
  expect(lastMessage()).toBe('请选择视频');

  vi.mocked(videoFacts).mockRejectedValueOnce(new Error('unreadable'));
  expect(await sendVideo('babyTask', picked)).toBeUndefined();
  expect(lastMessage()).toBe('上传失败');

  vi.mocked(videoFacts).mockResolvedValue({ duration: 1, size: 1 });
  vi.mocked(uploadObs).mockRejectedValueOnce(new Error('status=500'));
  expect(await sendVideo('babyTask', picked)).toBeUndefined();
  expect(lastMessage()).toBe('上传失败');
  expect(deleted()).toContain('/tmp/clip.mp4');
});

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
const said = () => vi.mocked(toast.middle).mock.lastCall?.[0].split('\n').at(-1);

beforeEach(() => {
  vi.clearAllMocks();
});

test.each([
  { size: 10 * MB, duration: 360_000, sent: '/tmp/clip.mp4' },
  { size: 10 * MB + 1, duration: 1000, smaller: '/tmp/small.mp4', sent: '/tmp/small.mp4' },
  { size: 200 * MB, duration: 1000, smaller: new Error('no encoder'), sent: '/tmp/clip.mp4' },
  {
    size: 200 * MB + 1,
    duration: 1000,
    smaller: new Error('no encoder'),
    said: '文件太大，请使用压缩工具压缩后上传',
  },
  { size: MB, duration: 360_001, said: '视频长度不能超过6分钟' },
])('$size bytes, $duration ms: uploads $sent, shows $said', async ({ size, duration, smaller, sent, ...expected }) => {
  vi.mocked(videoFacts).mockImplementation(async (uri) => ({ duration, size: uri === smaller ? 5 : size }));
  vi.mocked(compressVideo).mockImplementation(async () => {
    if (typeof smaller === 'string') return smaller;
    throw smaller ?? new Error('not to be compressed');
  });

  const file = await sendVideo('babyTask', picked);
  expect(file?.url).toBe(sent && `https://media.example${sent}`);
  expect(said()).toBe(expected.said);
  expect(compressVideo).toHaveBeenCalledTimes(smaller ? 1 : 0);
  expect(deleted()).toEqual(new Set(['/tmp/clip.mp4', ...(typeof smaller === 'string' ? [smaller] : [])]));
  expect(vi.mocked(hideGlobalModal).mock.calls.length).toBe(vi.mocked(showGlobalModal).mock.calls.length);
});

test('a video without a path, or one that can’t be read or uploaded, shows a message and returns nothing', async () => {
  expect(await sendVideo('babyTask', {})).toBeUndefined();
  expect(said()).toBe('请选择视频');

  vi.mocked(videoFacts).mockRejectedValueOnce(new Error('unreadable'));
  expect(await sendVideo('babyTask', picked)).toBeUndefined();
  expect(said()).toBe('上传失败');

  vi.mocked(videoFacts).mockResolvedValue({ duration: 1, size: 1 });
  vi.mocked(uploadObs).mockRejectedValueOnce(new Error('status=500'));
  expect(await sendVideo('babyTask', picked)).toBeUndefined();
  expect(said()).toBe('上传失败');
  expect(deleted()).toContain('/tmp/clip.mp4');
});

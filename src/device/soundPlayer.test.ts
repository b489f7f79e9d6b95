import type { AudioStatus } from 'expo-audio';
import { beforeEach, expect, test, vi } from 'vitest';
import { openSound } from './soundPlayer';

type Status = Partial<AudioStatus>;
const phone = vi.hoisted(() => ({
  duration: 12.04,
  currentTime: 0,
  emit: (_: Status) => {},
  addListener(_: string, listener: (status: Status) => void) {
    phone.emit = (status) => listener({ duration: phone.duration, currentTime: 0, error: null, ...status });
    return { remove() {} };
  },
  play: vi.fn(),
  pause: vi.fn(),
  seekTo: vi.fn(),
  release: vi.fn(),
}));
vi.mock('expo-audio', () => ({ setAudioModeAsync: async () => {}, createAudioPlayer: () => phone }));

beforeEach(() => vi.clearAllMocks());

test('a sound that couldn’t be loaded keeps its error, although Android reports it only once', () => {
  const reported = vi.fn();
  openSound('https://media.example/a.mp3', reported);
  phone.emit({ error: 'Source error' });
  phone.emit({ playbackState: 'idle' });
  expect(reported).toHaveBeenLastCalledWith(expect.objectContaining({ error: 'Source error' }));
});

test('a sound that has ended plays again from the start or a chosen position, even if an iPhone ends it before its duration', () => {
  const reported = vi.fn();
  const sound = openSound('https://media.example/a.mp3', reported);
  const end = () => {
    phone.emit({ currentTime: 12.04, didJustFinish: true });
    phone.currentTime = 12;
    phone.emit({ currentTime: 12 });
    expect(reported).toHaveBeenLastCalledWith(expect.objectContaining({ hasEnded: true }));
  };
  end();
  sound.play();
  expect(phone.seekTo.mock.calls).toEqual([[0]]);

  end();
  sound.seek(5);
  phone.currentTime = 5;
  sound.play();
  expect(phone.seekTo.mock.calls).toEqual([[0], [5]]);
});

test('a paused sound stays paused, even if an iPhone resumes it after a call, and release frees its player at once', () => {
  const reported = vi.fn();
  const sound = openSound('https://media.example/a.mp3', reported);
  sound.play();
  phone.emit({ playing: true });
  expect(reported).toHaveBeenLastCalledWith(expect.objectContaining({ playing: true }));
  sound.pause();
  phone.pause.mockClear();
  phone.emit({ playing: true });
  expect(reported).toHaveBeenLastCalledWith(expect.objectContaining({ playing: false }));
  expect(phone.pause).toHaveBeenCalledOnce();

  sound.release();
  expect(phone.release).toHaveBeenCalledOnce();
});

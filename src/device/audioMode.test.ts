import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startRecording } from './audioRecorder';
import { openSound } from './soundPlayer';

const setAudioModeAsync = vi.hoisted(() => vi.fn(async (_: object) => {}));
const recorder = vi.hoisted(() => ({
  uri: 'file:///talk.m4a',
  isRecording: true,
  prepareToRecordAsync: vi.fn(async () => {}),
  record: vi.fn(),
  pause: vi.fn(),
  getStatus: () => ({ durationMillis: 700 }),
  stop: vi.fn(async (): Promise<object> => ({ url: 'file:///talk.m4a' })),
}));
const allowSleep = vi.hoisted(() => vi.fn());
const stayAwake = vi.hoisted(() => vi.fn(() => allowSleep));
vi.mock('./stayAwake', () => ({ stayAwake }));
vi.mock('expo-audio', () => ({
  setAudioModeAsync,
  createAudioPlayer: () => ({ addListener() {} }),
  requestRecordingPermissionsAsync: async () => ({ granted: true }),
  RecordingPresets: { HIGH_QUALITY: {} },
  AudioModule: {
    AudioRecorder: class {
      constructor() {
        // biome-ignore lint/correctness/noConstructorReturn: the tests have to hold the recorder that is created
        return recorder;
      }
    },
  },
}));

const nothing = () => {};
const playing = { allowsRecording: false, playsInSilentMode: true };
const recording = { ...playing, allowsRecording: true };
beforeEach(() => vi.clearAllMocks());
afterEach(() => vi.useRealTimers());

test('sounds play on a phone in silent mode, and opening a sound doesn’t end a recording', async () => {
  openSound('https://media.example/a.mp3');
  expect(setAudioModeAsync.mock.calls).toEqual([[playing]]);

  const session = await startRecording(nothing, nothing);
  openSound('https://media.example/b.mp3');
  await session.stop();
  expect(setAudioModeAsync.mock.calls.slice(1)).toEqual([[recording], [playing]]);
});

test('if the microphone is in use elsewhere, recording fails and the phone returns to playback', async () => {
  recorder.prepareToRecordAsync.mockRejectedValueOnce(new Error('A call is going on'));
  await expect(startRecording(nothing, nothing)).rejects.toThrow('A call is going on');
  expect(setAudioModeAsync.mock.calls).toEqual([[recording], [playing]]);
});

test('the phone stays awake while it records, and reports when the system has interrupted the recording, as for a call', async () => {
  vi.useFakeTimers();
  const onPause = vi.fn();
  const session = await startRecording(nothing, onPause);
  expect(stayAwake).toHaveBeenCalledOnce();
  expect(allowSleep).not.toHaveBeenCalled();
  recorder.isRecording = false;
  vi.advanceTimersByTime(900); // the phone may resume by itself
  expect(onPause).not.toHaveBeenCalled();
  vi.advanceTimersByTime(5000);
  expect(onPause).toHaveBeenCalledOnce();
  expect(recorder.pause).toHaveBeenCalledOnce();
  expect(allowSleep).toHaveBeenCalledOnce();

  recorder.isRecording = true;
  session.resume();
  expect(recorder.record).toHaveBeenCalledTimes(2);
  expect(await session.stop()).toBe('file:///talk.m4a');
});

test('a recording is kept even if the phone can’t return to playback, and a broken one from Android is an error', async () => {
  const session = await startRecording(nothing, nothing);
  setAudioModeAsync.mockRejectedValueOnce(new Error('A call is going on'));
  expect(await session.stop()).toBe('file:///talk.m4a');

  const short = await startRecording(nothing, nothing);
  recorder.stop.mockResolvedValueOnce({ durationMillis: 40 });
  await expect(short.stop()).rejects.toThrow('Nothing was recorded');
  expect(setAudioModeAsync).toHaveBeenLastCalledWith(playing);
});

import { beforeEach, expect, test, vi } from 'vitest';
import { startRecording } from './audioRecorder';
import { openSound } from './soundPlayer';

const setAudioModeAsync = vi.hoisted(() => vi.fn(async (_: object) => {}));
const prepare = vi.hoisted(() => vi.fn(async () => {}));
vi.mock('expo-audio', () => ({
  setAudioModeAsync,
  createAudioPlayer: () => ({ addListener() {} }),
  requestRecordingPermissionsAsync: async () => ({ granted: true }),
  RecordingPresets: { HIGH_QUALITY: {} },
  AudioModule: {
    AudioRecorder: class {
      uri = 'file:///talk.m4a';
      prepareToRecordAsync = prepare;
      record() {}
      async stop() {}
    },
  },
}));

const playing = { allowsRecording: false, playsInSilentMode: true };
const recording = { ...playing, allowsRecording: true };
beforeEach(() => vi.clearAllMocks());

test('a phone on silent is heard, and a sound that opens ends no recording', async () => {
  openSound('https://media.example/a.mp3');
  expect(setAudioModeAsync.mock.calls).toEqual([[playing]]);

  const take = await startRecording(() => {});
  openSound('https://media.example/b.mp3');
  await take.stop();
  expect(setAudioModeAsync.mock.calls.slice(1)).toEqual([[recording], [playing]]);
});

test('a microphone that is in use elsewhere leaves the phone as it was', async () => {
  prepare.mockRejectedValueOnce(new Error('A call is going on'));
  await expect(startRecording(() => {})).rejects.toThrow('A call is going on');
  expect(setAudioModeAsync.mock.calls).toEqual([[recording], [playing]]);
});

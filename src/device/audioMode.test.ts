import { expect, test, vi } from 'vitest';
import { startRecording } from './audioRecorder';
import { openSound } from './soundPlayer';

const setAudioModeAsync = vi.hoisted(() => vi.fn(async (_: object) => {}));
vi.mock('expo-audio', () => ({
  setAudioModeAsync,
  createAudioPlayer: () => ({}),
  requestRecordingPermissionsAsync: async () => ({ granted: true }),
  RecordingPresets: { HIGH_QUALITY: {} },
  AudioModule: {
    AudioRecorder: class {
      uri = 'file:///talk.m4a';
      async prepareToRecordAsync() {}
      record() {}
      async stop() {}
    },
  },
}));

test('a phone on silent is heard, and a sound that opens ends no recording', async () => {
  const playing = { allowsRecording: false, playsInSilentMode: true };
  openSound('https://media.example/a.mp3');
  expect(setAudioModeAsync.mock.calls).toEqual([[playing]]);

  const recording = await startRecording(() => {});
  openSound('https://media.example/b.mp3');
  await recording.stop();
  expect(setAudioModeAsync.mock.calls.slice(1)).toEqual([[{ ...playing, allowsRecording: true }], [playing]]);
});

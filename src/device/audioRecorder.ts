import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync } from 'expo-audio';
import { settings } from '#/settings';
import { setRecording } from './audioMode';
import type { Recording } from './mediaTypes';

/** AAC, two channels. A recorder wants the options of its own system among the common ones. */
const { ios, android, web: _, ...common } = RecordingPresets.HIGH_QUALITY;
const options = { ...common, ...(settings.os === 'ios' ? ios : android) };

/** Starts to record the microphone; `onPosition` hears the length of the take, in ms, ten times a second. */
export async function startRecording(onPosition: (ms: number) => void): Promise<Recording> {
  const { granted } = await requestRecordingPermissionsAsync();
  if (!granted) throw new Error('The microphone is not allowed');
  await setRecording(true);

  const recorder = new AudioModule.AudioRecorder(options);
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    await setRecording(false);
    throw error;
  }
  const reports = setInterval(() => onPosition(Math.round(recorder.getStatus().durationMillis)), 100);

  return {
    pause: () => recorder.pause(),
    resume: () => recorder.record(),
    async stop() {
      await recorder.stop();
      clearInterval(reports);
      await setRecording(false);
      if (!recorder.uri) throw new Error('Nothing was recorded');
      return recorder.uri;
    },
  };
}

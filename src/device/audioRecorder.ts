import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync } from 'expo-audio';
import { AppState } from 'react-native';
import { settings } from '#/settings';
import { setRecording } from './audioMode';
import type { Recording } from './mediaTypes';
import { stayAwake } from './stayAwake';

/**
 * AAC, two channels.
 *
 * Workaround: expo-audio merges the options of the system into the common ones only in its hook, which works in components only.
 * Remove it when expo-audio exports a function that creates a recorder.
 */
const { ios, android, web: _, ...common } = RecordingPresets.HIGH_QUALITY;
const options = { ...common, ...(settings.os === 'ios' ? ios : android) };

/** How often the recorder is checked, in ms, and after how many checks an interruption is reported: it may end by itself. */
const CHECK_INTERVAL = 100;
const MAX_INTERRUPTED_CHECKS = 10;

/**
 * Starts to record the microphone. `onPosition` is called ten times a second with the length of the recording, in ms. `onPause`
 * is called when the phone has interrupted the recording; `resume` continues it.
 */
export async function startRecording(onPosition: (ms: number) => void, onPause: () => void): Promise<Recording> {
  const { granted } = await requestRecordingPermissionsAsync();
  if (!granted) throw new Error('The microphone is not allowed');
  const recorder = await startRecorder().catch(async (error) => {
    await setRecording(false).catch(() => {});
    throw error;
  });

  let isActive = true;
  let allowSleep = stayAwake(); // a phone that locks itself would stop recording
  const setActive = (next: boolean) => {
    isActive = next;
    allowSleep();
    if (isActive) allowSleep = stayAwake();
  };
  let interruptedChecks = 0;
  const timer = setInterval(() => {
    onPosition(Math.round(recorder.getStatus().durationMillis));
    // Workaround: expo-audio doesn't report that the system has interrupted a recording, as for a call. Remove it
    // when expo-audio has an event for this.
    interruptedChecks =
      isActive && !recorder.isRecording && AppState.currentState === 'active' ? interruptedChecks + 1 : 0;
    if (interruptedChecks <= MAX_INTERRUPTED_CHECKS) return;
    try {
      recorder.pause(); // otherwise it couldn't resume later
    } catch {}
    setActive(false);
    onPause();
  }, CHECK_INTERVAL);

  return {
    pause() {
      recorder.pause();
      setActive(false);
    },
    resume() {
      recorder.record();
      setActive(true);
    },
    async stop() {
      clearInterval(timer);
      setActive(false);
      try {
        const result: unknown = await recorder.stop();
        if (!recorder.uri || isBroken(result)) throw new Error('Nothing was recorded');
        return recorder.uri;
      } finally {
        await setRecording(false).catch(() => {}); // the recording is saved even if this fails
      }
    },
  };
}

async function startRecorder() {
  await setRecording(true);
  const recorder = new AudioModule.AudioRecorder(options);
  await recorder.prepareToRecordAsync();
  recorder.record();
  return recorder;
}

/**
 * Workaround: if a recording was too short and its file is broken, `stop` of expo-audio doesn't fail on Android, but returns no
 * `url`. An iPhone never returns anything. Remove it when `stop` fails then.
 */
const isBroken = (result: unknown) => Boolean(result) && !(result as { url?: string }).url;

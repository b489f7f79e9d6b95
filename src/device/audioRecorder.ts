import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync } from 'expo-audio';
import { AppState } from 'react-native';
import { settings } from '#/settings';
import { setRecording } from './audioMode';
import type { Recording } from './mediaTypes';
import { stayAwake } from './stayAwake';

/** AAC, two channels. A native recorder expects the options of its own system merged into the common ones. */
const { ios, android, web: _, ...common } = RecordingPresets.HIGH_QUALITY;
const options = { ...common, ...(settings.os === 'ios' ? ios : android) };

/** How often the recorder is checked, in ms, and how many checks a phone has to resume by itself, as after a call. */
const GLANCE = 100;
const PATIENCE = 10;

/**
 * Starts to record the microphone. `onPosition` is called ten times a second with the length of the recording, in ms. `onPause`
 * is called when the phone has interrupted the recording; `resume` continues it.
 */
export async function startRecording(onPosition: (ms: number) => void, onPause: () => void): Promise<Recording> {
  const { granted } = await requestRecordingPermissionsAsync();
  if (!granted) throw new Error('The microphone is not allowed');
  const recorder = await begin().catch(async (error) => {
    await setRecording(false).catch(() => {});
    throw error;
  });

  let isOn = true;
  let letSleep = stayAwake(); // a phone that locks itself would stop recording
  const turn = (isNowOn: boolean) => {
    isOn = isNowOn;
    letSleep();
    if (isOn) letSleep = stayAwake();
  };
  let silent = 0;
  const glances = setInterval(() => {
    onPosition(Math.round(recorder.getStatus().durationMillis));
    // Not judged by the position: an iPhone may go on counting while it is interrupted.
    silent = isOn && !recorder.isRecording && AppState.currentState === 'active' ? silent + 1 : 0;
    if (silent <= PATIENCE) return;
    try {
      recorder.pause(); // otherwise it couldn't resume later
    } catch {}
    turn(false);
    onPause();
  }, GLANCE);

  return {
    pause() {
      recorder.pause();
      turn(false);
    },
    resume() {
      recorder.record();
      turn(true);
    },
    async stop() {
      clearInterval(glances);
      turn(false);
      try {
        const outcome: unknown = await recorder.stop();
        if (!recorder.uri || isBroken(outcome)) throw new Error('Nothing was recorded');
        return recorder.uri;
      } finally {
        await setRecording(false).catch(() => {}); // the recording is saved even if this fails
      }
    },
  };
}

async function begin() {
  await setRecording(true);
  const recorder = new AudioModule.AudioRecorder(options);
  await recorder.prepareToRecordAsync();
  recorder.record();
  return recorder;
}

/** Android returns no `url` if a recording was too short and its file is broken. An iPhone never returns anything. */
const isBroken = (outcome: unknown) => Boolean(outcome) && !(outcome as { url?: string }).url;

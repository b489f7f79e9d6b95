import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync } from 'expo-audio';
import { AppState } from 'react-native';
import { settings } from '#/settings';
import { setRecording } from './audioMode';
import type { Recording } from './mediaTypes';
import { stayAwake } from './stayAwake';

/** AAC, two channels. A recorder wants the options of its own system among the common ones. */
const { ios, android, web: _, ...common } = RecordingPresets.HIGH_QUALITY;
const options = { ...common, ...(settings.os === 'ios' ? ios : android) };

/** How often a take is looked at, in ms, and how many looks a phone may take to go on by itself, as after a call. */
const GLANCE = 100;
const PATIENCE = 10;

/**
 * Starts to record the microphone. `onPosition` hears the length of the take, in ms, ten times a second; `onPause` hears when
 * the phone has interrupted it, and `resume` goes on.
 */
export async function startRecording(onPosition: (ms: number) => void, onPause: () => void): Promise<Recording> {
  const { granted } = await requestRecordingPermissionsAsync();
  if (!granted) throw new Error('The microphone is not allowed');
  const recorder = await begin().catch(async (error) => {
    await setRecording(false).catch(() => {});
    throw error;
  });

  let isOn = true;
  let letSleep = stayAwake(); // a phone that locks itself in the midst of a sentence would stop listening
  const turn = (isNowOn: boolean) => {
    isOn = isNowOn;
    letSleep();
    if (isOn) letSleep = stayAwake();
  };
  let silent = 0;
  const glances = setInterval(() => {
    onPosition(Math.round(recorder.getStatus().durationMillis));
    // An iPhone's status may go on counting.
    silent = isOn && !recorder.isRecording && AppState.currentState === 'active' ? silent + 1 : 0;
    if (silent <= PATIENCE) return;
    try {
      recorder.pause(); // or it wouldn't go on later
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
        await setRecording(false).catch(() => {}); // the take is there all the same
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

/** An Android that is stopped at once leaves a broken file, which its answer doesn't name. An iPhone answers with nothing. */
const isBroken = (outcome: unknown) => Boolean(outcome) && !(outcome as { url?: string }).url;

import { setAudioModeAsync } from 'expo-audio';

let isRecording = false;

/** Switches the phone to recording or back to playback: in the mode for recording an iPhone plays through the earpiece. */
export function setRecording(isOn: boolean) {
  isRecording = isOn;
  return setMode();
}

/**
 * To be called before a sound plays: otherwise an iPhone on silent plays nothing, and the host's pages may have changed the
 * mode.
 */
export const prepareToPlay = () => {
  if (!isRecording) setMode().catch(() => {}); // changing the mode would end the recording
};

const setMode = () => setAudioModeAsync({ allowsRecording: isRecording, playsInSilentMode: true });

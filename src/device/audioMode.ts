import { setAudioModeAsync } from 'expo-audio';

let isRecording = false;

/** Turns the phone to its microphone, or back to what it plays: an iPhone would go on playing through the earpiece. */
export function setRecording(isOn: boolean) {
  isRecording = isOn;
  return setMode();
}

/** An iPhone on silent lets nothing be heard without it. The host's own pages may have chosen another mode since. */
export const prepareToPlay = () => {
  if (!isRecording) setMode().catch(() => {}); // it would end what is being recorded
};

const setMode = () => setAudioModeAsync({ allowsRecording: isRecording, playsInSilentMode: true });

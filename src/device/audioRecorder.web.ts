import { blobAddress } from './blobAddress.web';
import type { Recording } from './mediaTypes';

/** A browser never interrupts a recording, so `onPause` isn't called. */
export async function startRecording(onPosition: (ms: number) => void, _onPause: () => void): Promise<Recording> {
  const microphone = await navigator.mediaDevices.getUserMedia({ audio: true });
  const isMp4 = MediaRecorder.isTypeSupported('audio/mp4');
  const recorder = new MediaRecorder(microphone, { mimeType: isMp4 ? 'audio/mp4' : 'audio/webm' });
  const finished = new Promise<Blob>((done) => {
    recorder.ondataavailable = ({ data }) => done(data);
  });
  recorder.start();

  // The browser doesn't say how long the recording is.
  let earlierLength = 0;
  let resumedAt = performance.now();
  const position = () => earlierLength + (recorder.state === 'recording' ? performance.now() - resumedAt : 0);
  const timer = setInterval(() => onPosition(position()), 100);

  return {
    pause() {
      earlierLength = position();
      recorder.pause();
    },
    resume() {
      resumedAt = performance.now();
      recorder.resume();
    },
    async stop() {
      recorder.stop();
      clearInterval(timer);
      for (const track of microphone.getTracks()) track.stop();
      return blobAddress(await finished, isMp4 ? 'recording.m4a' : 'recording.webm');
    },
  };
}

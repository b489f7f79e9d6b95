import { useCallback, useEffect, useRef, useState } from 'react';
import { startRecording } from '#/device/audioRecorder';
import { deleteFile } from '#/device/deleteFile';
import type { Recording } from '#/device/mediaTypes';
import { toast } from '#/kit';

type State = 'idle' | 'recording' | 'paused' | 'stopped';

/** Records a voice message, which the user can start again. When the screen unmounts, the microphone is switched off. */
export function useVoiceRecorder() {
  const [state, setState] = useState<State>('idle');
  const [position, setPosition] = useState(0);
  const recording = useRef<Recording>(null);
  const isBusy = useRef(false);
  const hasClosed = useRef(false);

  const turnOff = useCallback(() => {
    recording.current?.stop().then(deleteFile, () => {}); // nobody needs a recording whose screen is closed
  }, []);
  useEffect(() => {
    hasClosed.current = false;
    return () => {
      hasClosed.current = true;
      turnOff();
    };
  }, [turnOff]);

  /** Ignores a tap while the step before is still running. Shows a toast if the step fails. */
  const runStep = async <Answer>(step: () => Promise<Answer>) => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    try {
      return await step();
    } catch {
      toast.middle('录音失败，请检查麦克风');
      return undefined;
    } finally {
      isBusy.current = false;
    }
  };

  const begin = async () => {
    const next = await startRecording(setPosition, () => setState('paused'));
    recording.current = next;
    if (hasClosed.current) turnOff();
    else setState('recording');
  };

  const end = async (next: State) => {
    try {
      const uri = await recording.current?.stop();
      setState(next);
      return uri;
    } catch (error) {
      setState('idle'); // there is no recording to continue
      throw error;
    } finally {
      recording.current = null;
      setPosition(0);
    }
  };

  return {
    state,
    position,
    start: () => runStep(begin),
    pause() {
      try {
        recording.current?.pause();
        setState('paused');
      } catch {
        // The recording continues, so the state stays "recording".
      }
    },
    resume: () =>
      runStep(async () => {
        recording.current?.resume();
        setState('recording');
      }),
    /** Returns the file URI of the recording. */
    stop: () => runStep(() => end('stopped')),
    /** Deletes the recording and begins a new one. */
    restart: () =>
      runStep(async () => {
        deleteFile((await end('idle').catch(() => undefined)) ?? '');
        await new Promise((done) => setTimeout(done, 100)); // the phone needs a moment to free the microphone
        if (!hasClosed.current) await begin();
      }),
  };
}

import { useState } from 'react';
import { fail, LostAnswer } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import type { Recording } from './RecordingRow';

type Steps<Form> = {
  /** Stores the record, and returns its id. */
  create: (form: Form) => Promise<Id | undefined>;
  /** Submits the recording: the platform then starts to make the transcript. */
  endRecording: (id: Id) => Promise<unknown>;
  isEnded: (id: Id) => Promise<boolean>;
};

/**
 * Saves a new record, then submits its recording if the form has one. If only the second step fails, the next try repeats only
 * that step, because the record is already there.
 */
export function useRecordedCreation<Form extends { recording?: Recording }>(steps: Steps<Form>) {
  const [savedId, setSavedId] = useState<Id>(); // of a record whose recording isn't submitted yet
  const save = async (form: Form) => {
    const id = savedId ?? (await steps.create(form));
    if (!form.recording) return { id };
    if (!id) return fail(new LostAnswer()); // without an id the recording can't be submitted
    try {
      await steps.endRecording(id);
    } catch (error) {
      // Maybe only the response was lost, now or at the last try: the record itself tells whether it has a recording.
      const isEnded = await steps.isEnded(id).catch(() => false);
      if (!isEnded) {
        setSavedId(id);
        throw error;
      }
    }
    return { id, isRecorded: true };
  };
  return { save, isPartlySaved: savedId !== undefined };
}

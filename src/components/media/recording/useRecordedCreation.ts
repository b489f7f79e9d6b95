import { useState } from 'react';
import { fail, LostAnswer } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import type { Recording } from './RecordingRow';

type Steps<Form> = {
  /** Stores the record, and returns its id. */
  create: (form: Form) => Promise<Id | undefined>;
  /** Submits the recording: the platform makes its transcript from then on. */
  endRecording: (id: Id) => Promise<unknown>;
  isEnded: (id: Id) => Promise<boolean>;
};

/**
 * Saves a new record, whose recording may have been made elsewhere. The record is there after the first step: where only
 * the second has failed, that alone is tried again.
 */
export function useRecordedCreation<Form extends { recording?: Recording }>(steps: Steps<Form>) {
  const [halfMade, setHalfMade] = useState<Id>();
  const save = async (form: Form) => {
    const id = halfMade ?? (await steps.create(form));
    if (!form.recording) return { id };
    if (!id) return fail(new LostAnswer()); // nobody knows what the recording belongs to
    try {
      await steps.endRecording(id);
    } catch (error) {
      // Only the answer may have been lost, now or the last time: the record itself tells.
      const isEnded = await steps.isEnded(id).catch(() => false);
      if (!isEnded) {
        setHalfMade(id);
        throw error;
      }
    }
    return { id, isRecorded: true };
  };
  return { save, isHalfMade: halfMade !== undefined };
}

import { useState } from 'react';
import type { Recording } from '#/components/media/RecordingRow';
import { asMaterials, create, endRecording } from '#/screens/listening/requests';
import type { Id } from '#/services/serviceAddresses';
import type { Photo } from './ChildPictures';

export type NewListening = {
  studentIds: Id[];
  /** The class and the names of those children. */
  studentName: string;
  contextDescription: string;
  photos: Photo[];
  /** Left out where the talk is still to be recorded. */
  recording?: Recording;
};

/**
 * Makes a record and then submits its recording, if there is one. The record is there after the first step: where only the
 * second one has failed, that alone is tried again.
 */
export function useCreation() {
  const [created, setCreated] = useState<Id>();
  const make = async ({ studentIds, contextDescription, photos, recording }: NewListening) => {
    const { listeningId } = await create({
      type: studentIds.length > 1 ? 2 : 1,
      contextDescription,
      studentIds,
      materials: asMaterials(photos),
      fileUrl: recording?.url,
    });
    return listeningId;
  };
  const save = async (form: NewListening) => {
    const listeningId = created ?? (await make(form));
    const isRecorded = form.recording !== undefined;
    if (isRecorded) {
      await endRecording({ listeningId }).catch((error) => {
        setCreated(listeningId);
        throw error;
      });
    }
    return { listeningId, isRecorded };
  };
  return { save, isHalfMade: created !== undefined };
}

import { useState } from 'react';
import { isSame } from '#/components/requests/mergeChanges';
import { endMeeting, type MeetingForm, postMeet, updateMeetRecode } from '#/screens/meet/requests/meetings';
import type { Id } from '#/services/serviceAddresses';
import { bodyOf, type MeetingFields } from './meetingForm';

/**
 * Makes a meeting. One with a recording is over at once, which is a second step: where that fails, the next attempt goes on
 * with the meeting that is there, and makes no other one.
 */
export function useCreation() {
  const [made, setMade] = useState<{ meetingId: Id; form: MeetingForm }>();
  const create = async (fields: MeetingFields) => {
    const form = bodyOf(fields);
    const { recording } = fields;
    const { meetingId } = made ?? (await postMeet({ ...form, fileUrl: recording?.url ?? '' }));
    if (made && !isSame(made.form, form)) await updateMeetRecode({ ...form, meetingId });
    setMade({ meetingId, form });
    if (recording) await endMeeting({ meetingId });
  };
  return { create, isMade: made !== undefined };
}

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
  const [halfMade, setHalfMade] = useState<{ meetingId: Id; sent: MeetingForm }>();
  const create = async (fields: MeetingFields) => {
    const form = bodyOf(fields);
    const { recording } = fields;
    let meeting = halfMade ?? { ...(await postMeet({ ...form, fileUrl: recording?.url ?? '' })), sent: form };
    const { meetingId } = meeting;
    try {
      if (!isSame(meeting.sent, form)) await updateMeetRecode({ ...form, meetingId });
      meeting = { meetingId, sent: form };
      if (recording) await endMeeting({ meetingId });
    } catch (error) {
      setHalfMade(meeting);
      throw error;
    }
  };
  return { create, isHalfMade: halfMade !== undefined };
}

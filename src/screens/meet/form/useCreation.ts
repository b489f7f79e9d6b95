import { useState } from 'react';
import { isSame } from '#/components/requests/mergeChanges';
import { useAnswers } from '#/components/requests/useAnswers';
import {
  endMeeting,
  getMeetRecodeDetail,
  type MeetingForm,
  postMeet,
  updateMeetRecode,
} from '#/screens/meet/requests/meetings';
import { fail, LostAnswer } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { bodyOf, type MeetingFields } from './meetingForm';

/**
 * Makes a meeting. One with a recording is over at once, which is a second step: where that fails, the next attempt goes on
 * with the meeting that is there, and makes no other one.
 */
export function useCreation() {
  const [halfMade, setHalfMade] = useState<{ meetingId: Id; sent: MeetingForm }>();
  const { ask } = useAnswers();

  const end = async (meetingId: Id) => {
    try {
      await endMeeting({ meetingId });
    } catch (error) {
      // Only the answer may have been lost, now or the last time: the meeting itself tells.
      const meeting = await ask(getMeetRecodeDetail, { meetingId }).catch(() => undefined);
      if (!meeting || meeting.status < 4) throw error;
    }
  };
  const create = async (fields: MeetingFields) => {
    const form = bodyOf(fields);
    const { recording } = fields;
    let meeting = halfMade ?? { ...(await postMeet({ ...form, fileUrl: recording?.url ?? '' })), sent: form };
    if (!recording) return;
    const { meetingId } = meeting;
    if (!meetingId) return fail(new LostAnswer());
    try {
      if (!isSame(meeting.sent, form)) await updateMeetRecode({ ...form, meetingId });
      meeting = { meetingId, sent: form };
      await end(meetingId);
    } catch (error) {
      setHalfMade(meeting);
      throw error;
    }
  };
  return { create, isHalfMade: halfMade !== undefined };
}

/*
 * Runs the app's own request functions against a test school, to check who may do what with a
 * meeting and how it moves from planned to finished minutes. Each user has a phone with the same
 * requests, and the tests move the school's clock instead of waiting. Both tests share one school,
 * so its meetings and its clock carry over from the first to the second.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

/**
 * A function, so that the app's modules are imported when it is called and not when the tests are
 * loaded.
 */
const load = async () => ({
  ...(await import('#/screens/meet/requests/meetings.ts')),
  ...(await import('#/screens/meet/requests/transcript.ts')),
  ...(await import('#/screens/meet/requests/summary.ts')),
  ...(await import('#/screens/meet/requests/exports.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool('empty', '2026-11-30 09:00');
});
afterAll(() => school.close());

/**
 * The token -1 asks for the first page, and status 0 for meetings in any state.
 */
const first = { status: 0, pageToken: '-1', perPage: 3 };
const form = {
  subject: '教研会',
  description: '',
  location: '三楼',
  startTime: 1_796_000_000,
  materials: [],
  fileUrl: '',
};

test('any participant can record a meeting, but only its organiser can cancel it or correct the transcript', async () => {
  const principal = await school.phone('principal', load);
  const teacher = await school.phone('teacher', load);
  const stranger = await school.phone('cook', load);
  const userIds = [principal.teacherId, teacher.teacherId];

  const { meetingId } = await principal.postMeet({ ...form, userIds });
  // Asks as the invited teacher, so each use also shows that a participant can read the meeting.
  const stateOf = async () => (await teacher.getMeetRecodeDetail({ meetingId })).status;
  // Someone who isn't invited sees no meeting in the list and gets the same answer as for one that
  // doesn't exist.
  expect((await stranger.getMeetRecodeList(first)).rows).toEqual([]);
  await expect(stranger.getMeetRecodeDetail({ meetingId })).rejects.toThrow('该会议不存在');
  // A participant does find the meeting, so the refusal here is about not being the organiser.
  await expect(teacher.cancelMeeting({ meetingId })).rejects.toThrow('只有会议发起人');

  await teacher.startMeeting({ meetingId });
  // A meeting that has begun can get more people and files, but keeps its subject.
  await principal.addMeetingParticipant({ meetingId, userIds: [stranger.teacherId] });
  // An update replaces the list of people, so it has to name the added cook again, or the next
  // request would not find the meeting.
  const [who, what] = [[...userIds, stranger.teacherId], [{ name: '流程.pdf', url: 'https://a/b.pdf', type: 4 }]];
  await principal.updateMeetRecode({ ...form, meetingId, subject: '别的', userIds: who, materials: what });
  // The old subject shows that the new one was ignored. A partial match is needed because the
  // server gives each material an id.
  expect(await stranger.getMeetRecodeDetail({ meetingId })).toMatchObject({ subject: '教研会', materials: what });

  // The teacher ends a meeting that the principal organised: recording is open to participants.
  await teacher.endMeeting({ meetingId });
  expect(await stateOf()).toBe(4);
  // The minutes take some seconds to make, and the clock stands still until the next step moves it
  // on.
  await expect(teacher.getMeetingSummary({ meetingId })).rejects.toThrow('还没有生成');
  await school.time('2026-11-30 09:05');
  expect(await stateOf()).toBe(5);

  const page = async (pageToken: string) => teacher.getMeetingTranscript({ meetingId, pageToken, perPage: 20 });
  const { rows, next = '' } = await page('-1');
  const [segment] = rows;
  // Ends the test with a clear message and lets the type checker treat the segment as present
  // below.
  if (!segment) throw new Error('The transcript is empty');
  const segmentId = segment.id;
  // The second page must begin with another segment, or the token had no effect.
  expect((await page(next)).rows[0]).not.toMatchObject({ id: segmentId });

  const renaming = { meetingId, originalSpeakerLabel: segment.speakerLabel, newSpeakerLabel: '林园长' };
  await expect(teacher.updateMeetRecodeTranscriptAllSpeaker(renaming)).rejects.toThrow('只有会议发起人');
  // The order matters: all segments of this speaker are renamed first, and then the first one
  // alone gets another label, which the general change would otherwise not find.
  await principal.updateMeetRecodeTranscriptAllSpeaker(renaming);
  await principal.updateMeetRecodeTranscriptSpeaker({ meetingId, segmentId, speakerLabel: '大家' });
  await principal.updateMeetRecodeTranscript({ meetingId, segmentId, transcriptText: '开始吧' });
  expect((await page('-1')).rows[0]).toMatchObject({ speakerLabel: '大家', transcriptText: '开始吧' });
  // The name is still in the statistics although the first segment has lost it, so changing one
  // segment left the speaker's others alone.
  expect(await teacher.getMeetingSpeakerStatistics({ meetingId })).toContainEqual({ speakerLabel: '林园长' });

  await principal.addMeetingTodo({ meetingId, description: '新建待办事项' });
  const [todo, ...others] = (await teacher.getMeetingSummary({ meetingId })).todos ?? [];
  expect(others.at(-1)).toMatchObject({ description: '新建待办事项' });
  await principal.deleteMeetingTodo({ meetingId, todoId: todo?.id ?? 0 });
  expect((await teacher.getMeetingSummary({ meetingId })).todos).toEqual(others);

  const { materialId } = await principal.addMeetRecodeMaterial({
    meetingId,
    name: '照片',
    url: 'https://a/b.jpg',
    type: 1,
  });
  await principal.deleteMeetRecodeMaterial({ meetingId, materialId });
  // From here on the teacher is the organiser, which the deletion in the next step needs.
  await principal.transferMeeting({ meetingId, userId: teacher.teacherId });
  await teacher.deleteMeetRecode({ meetingId });
  // The principal is still a participant after the transfer, so the list is empty because the
  // meeting is gone, not for lack of access.
  expect((await principal.getMeetRecodeList(first)).rows).toEqual([]);
});

test('the recording, the minutes and the transcript of a meeting can be exported as files', async () => {
  const principal = await school.phone('principal', load);
  const { meetingId } = await principal.postMeet({ ...form, userIds: [principal.teacherId] });
  // Ends the meeting without starting it, which is allowed, and without an uploaded recording, so
  // the server has to supply one.
  await principal.endMeeting({ meetingId });
  await school.time('2026-12-01 09:00');
  for (const [type, name] of [
    [1, '教研会.wav'],
    [2, '教研会纪要.pdf'],
    [3, '教研会记录.pdf'],
  ] as const) {
    const chosen = { meetingId, type, format: 'pdf', showSpeaker: false, showTimestamp: true } as const;
    const { fileName, fileUrl } = await principal.exportMeetRecode(chosen);
    expect(fileName).toBe(name);
    // Checks for real content behind the link, not for an exact size.
    expect((await school.file(fileUrl)).length).toBeGreaterThan(1000);
  }
});

/*
 * Checks the way from a stored meeting to form fields and back to a request body. `fieldsOf` reads
 * the `MeetingDetail`, its result is laid over `emptyMeeting`, and `bodyOf` builds what would be
 * sent.
 */
import { expect, test } from 'vitest';
import type { MeetingDetail } from '#/screens/meet/requests/meetings';
import { bodyOf, emptyMeeting, fieldsOf, hasLostChanges, withOrganizer } from './meetingForm';

const organizer = { userId: 401, name: '林慧敏' };
const teacher = { userId: 402, name: '张雨婷' };
/**
 * The organiser is in here twice, with the id 401 as a number and as a string, and the start time
 * is 5 seconds past a whole minute.
 */
const stored: MeetingDetail = {
  meetingId: 7,
  subject: '教研会',
  startTime: 1_700_000_045,
  status: 1,
  organizer,
  participants: [teacher, { ...organizer, userId: '401' }],
};
/** Some servers send null for a list without entries. */
const withNulls = { ...stored, description: null, participants: null, materials: null } as unknown as MeetingDetail;

test('the organiser is listed once among the participants, in the first place', () => {
  // The repeat keeps the first place but the later value wins, hence '401' as a string.
  expect(bodyOf({ ...emptyMeeting(organizer), ...fieldsOf(stored) })).toMatchObject({
    userIds: ['401', 402],
    startTime: 1_700_000_040,
    description: '',
  });
  expect(bodyOf({ ...emptyMeeting(organizer), ...fieldsOf(withNulls) })).toMatchObject({
    ...{ userIds: [401], materials: [], description: '' },
  });
  expect(withOrganizer(organizer, [teacher, { userId: '401', name: '' }]).map(({ userId }) => String(userId))).toEqual([
    '401',
    '402',
  ]);
});

test('once a meeting has begun, only its participants and files can be changed', () => {
  const begun = { ...emptyMeeting(organizer), ...fieldsOf({ ...stored, status: 2 }) };
  const typed = { ...begun, subject: '别的', participants: [teacher] };
  // The typed subject gives way to the fixed one, while the typed participants are sent.
  expect(bodyOf(typed)).toMatchObject({ subject: '教研会', userIds: [402] });
  expect([hasLostChanges(begun), hasLostChanges({ ...begun, participants: [] }), hasLostChanges(typed)]).toEqual([
    false,
    false,
    true,
  ]);
});

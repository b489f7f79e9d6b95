import type { Recording } from '#/components/media/recording/RecordingRow';
import { isSame } from '#/components/requests/mergeChanges';
import type { MeetingDetail, MeetingForm, NewMaterial, Participant } from '#/screens/meet/requests/meetings';
import { platformTime } from '#/utils/platformTime';

/** What the organiser fills in. */
export type MeetingFields = {
  subject: string;
  description: string;
  location: string;
  /** Unix seconds, of a whole minute; 0 until it is chosen. */
  startTime: number;
  participants: Participant[];
  materials: NewMaterial[];
  /** Of a new meeting that is over already. */
  recording?: Recording;
  /** Set once the meeting has begun: these values can no longer be changed. */
  fixed?: Pick<MeetingForm, 'subject' | 'description' | 'location' | 'startTime'>;
  /** It has ended or was cancelled: nothing can be changed any more. */
  isOver?: boolean;
};

export const emptyMeeting = (...participants: Participant[]): MeetingFields => ({
  subject: '',
  description: '',
  location: '',
  startTime: 0,
  participants,
  materials: [],
});

export function fieldsOf(meeting: MeetingDetail): Partial<MeetingFields> {
  const { subject, organizer, participants, materials, status } = meeting;
  const details = {
    subject,
    description: meeting.description ?? '',
    location: meeting.location ?? '',
    startTime: wholeMinute(meeting.startTime),
  };
  return {
    ...details,
    participants: withoutRepeats([organizer, ...(participants ?? [])]),
    materials: materials ?? [],
    fixed: status === 2 ? details : undefined,
    isOver: status > 2,
  };
}

export const wholeMinute = (seconds: number) => Math.floor(seconds / 60) * 60;

export const thisMinute = () => wholeMinute(platformTime() / 1000);

/** The organiser of a new meeting takes part, and comes first. */
export const withOrganizer = (organizer: Participant, chosen: readonly Participant[]) =>
  withoutRepeats([organizer, ...chosen]);

/** The platform may name the organiser among the others as well, with an id of another type. */
const withoutRepeats = (people: readonly Participant[]) => [
  ...new Map(people.map((person) => [String(person.userId), person])).values(),
];

export const OVER = '会议已结束或已取消，不能修改';

/** Returns an error message, or undefined if the meeting can be saved. */
export function problemOf({ isOver, subject, startTime, participants }: MeetingFields, isUploading: boolean) {
  if (isOver) return OVER;
  if (isUploading) return '正在上传中';
  return subject.trim() && startTime && participants.length > 0 ? undefined : '带星号为必填项';
}

export function bodyOf({ fixed, ...fields }: MeetingFields): MeetingForm {
  const { subject, description, location, startTime, participants, materials } = { ...fields, ...fixed };
  return { description, location, materials, startTime, subject, userIds: participants.map(({ userId }) => userId) };
}

/** Whether typed changes are lost because the meeting has begun meanwhile. */
export const hasLostChanges = (fields: MeetingFields) =>
  !isSame(bodyOf(fields), bodyOf({ ...fields, fixed: undefined }));

import type { PersonKey } from '../../core/account.ts';

/** 1 staff, 2 children. */
export type Role = 1 | 2;

/** Someone whose attendance is recorded. */
export type Person = {
  role: Role;
  id: number;
  name: string;
  avatar: string;
  /** 0 for staff. */
  classId: number;
  /** The name of the class; for staff that of their department. */
  className: string;
  gradeName: string;
  /** The first day on which they are expected, "YYYY-MM-DD". */
  entryDate: string;
};

/** The start or the end of a shift, for which a punch is expected. Times are "HH:mm". */
export type Slot = {
  /** The slot's number within its day, from the first. */
  timeSlotNum: number;
  time: string;
  isEnd: boolean;
  /** From when until when one can punch for it. */
  opens: string;
  closes: string;
};

export type Punch = {
  time: string;
  /** Where it comes from: a code of `sources`. */
  source: number;
  machine?: string;
  temperature?: string;
  photo?: string;
};

export const sources = { machine: 0, app: 1, morningCheck: 2, rollCall: 4, correction: 5, fillCard: 6 };

type State = 'pending' | 'approved' | 'rejected' | 'withdrawn';

/** An application for one person, and its result. Times are "YYYY-MM-DD HH:mm:ss", or empty if it hasn't happened. */
type Application = {
  id: number;
  /** Whose leave or punch it is. */
  role: Role;
  userId: number;
  /** Who asked: the person themselves, or for a child a parent or a member of staff. */
  applicant: PersonKey;
  /** Who decides. */
  auditId: number;
  reason: string;
  picture: string;
  rejectReason: string;
  createTime: string;
  auditTime: string;
  /** Who has opened their copy. */
  readBy: Set<number>;
};

/** `type` is a code of `leaveTypes`. */
export type Leave = Application & {
  state: State | 'cancelled';
  type: number;
  symptom: string;
  startTime: string;
  endTime: string;
  leaveMins: number;
};

/** An application to add a missing punch. */
export type FillCard = Application & {
  state: State | 'expired';
  signDate: string;
  timeSlotNum: number;
  withdrawTime: string;
};

/** The id of one person's record for one slot of a day. */
export const recordIdOf = (role: Role, userId: number, date: string, timeSlotNum: number) =>
  `${role}-${userId}-${date}-${timeSlotNum}`;

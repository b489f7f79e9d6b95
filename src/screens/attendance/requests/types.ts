import type { Id } from '#/services/serviceAddresses';
import { isStaff, type UserState } from '#/store/userStore';

/** Whose attendance a request is about: 1 staff, 2 children. */
export type Role = 1 | 2;

/** Whose attendance a user has: their own, or that of their child. */
export const roleOf = (user: Pick<UserState, 'userRole'>): Role => (isStaff(user) ? 1 : 2);

/** Parses the value of a deep link. */
export const toRole = (text: string) => Number(text) as Role;

/** One start or end of a shift, with the people who are expected to punch for it. */
export type CheckInSlot = {
  /** The slot's time, shown as its name. */
  signTime: string;
  /** 0 the start of a shift, for which one can be late; 1 its end, which one can leave early. */
  isInOut: number;
  timeSlotNum: number;
  /** The time of a roll call for the slot has to lie between these two, "HH:mm:ss". */
  startTime: string;
  endTime: string;
  checkedNum: number;
  needCheckNum: number;
  /** How many people were late or left early. */
  exceptionNum: number;
  userList: SlotPerson[];
};

export type SlotPerson = {
  userId: Id;
  name: string;
  avatar: string;
  className: string;
  /** 0 and 4: no punch yet; 2 late, 3 left early. */
  status: number;
  /** A code of `checkInSourceFilter`; 4 is a roll call. */
  sourceType: number;
  /** The machine's name, for sources 0 and 2. */
  machineType: string;
  attendTime: string;
  recordId: Id;
  isLeave: number;
  leaveId: Id;
};

/** One expected punch of one person on one day. */
export type AttendanceRecord = {
  recordId: Id;
  userId: Id;
  name: string;
  avatar: string;
  gradeName: string;
  className: string;
  /** 1 the start of a shift, 0 its end. */
  accessSign: number;
  /** The shift's time, "HH:mm". */
  workTime: string;
  timeSlotNum: number;
  /** 1 normal, 2 late, 3 left early, 4 missing. */
  status: number;
  isLeave: number;
  /** 1: a fill-card for it waits for approval. */
  applyStatus: number;
  /** When the person punched; empty where nobody did. */
  signTime: string;
  /** A code of `checkInSourceFilter`. */
  attendanceType: number;
  /** The machine's name, for sources 0 and 2. */
  machineType: string;
  /** In °C; may be empty. */
  temperature: string;
  isDisinfect: boolean;
  /** Pictures taken at the punch. */
  signCapture: string[];
};

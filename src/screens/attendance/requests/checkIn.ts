import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { CheckInSlot, Role } from './types';

/** `status` is the `checkInState` of the filter sheet. */
type Day = { date: string; keyword?: string; status?: number };

/** The slots of a day with their children. Empty `classIds` mean all classes. */
export const getDailyStudentList = question(
  (data: Day & { classIds: Id[] }) => ({
    url: eduUrl`/v1/affairs/attendance/checkin/studentList`,
    method: 'post',
    data,
  }),
  listOf<CheckInSlot>,
);

export const getDailyTeacherList = question(
  (day: Day) => ({
    url: eduUrl`/v1/affairs/attendance/checkin/teacherList`,
    method: 'post',
    data: { ...day, teacherIds: [] },
  }),
  listOf<CheckInSlot>,
);

export type RollCall = {
  checkUserRole: Role;
  timeSlotNum: number;
  /** "YYYY-MM-DD HH:mm:ss" */
  checkTime: string;
  /** Whether to notify the families or the staff. */
  isPush: boolean;
  checkPhoto?: string;
  photoSource?: 2;
};

export function postCheckIn(kind: 'single', data: RollCall & { checkUserId: Id }): Promise<unknown>;
export function postCheckIn(kind: 'batch', data: RollCall & { checkUserIds: Id[] }): Promise<unknown>;
export function postCheckIn(kind: 'single' | 'batch', data: RollCall) {
  return requestClient({ url: eduUrl`/v1/affairs/attendance/checkin/${kind}`, method: 'post', data });
}

/** Cancels roll calls of a day, by the ids of their records. */
export const cancelCheckIn = (data: { cancelRecordIds: Id[]; date: string }) =>
  requestClient({ url: eduUrl`/v1/affairs/attendance/checkin/cancel`, method: 'post', data });

/** Turns a late, early or missing result into a normal one; `modifyDate` is the day with the shift's time. */
export const modifyResult = (data: { modifyUser: Id; modifyRole: Role; modifyDate: string; timeSlotNum: number }) =>
  requestClient({ url: eduUrl`/v1/affairs/attendance/correction/modify`, method: 'put', data });

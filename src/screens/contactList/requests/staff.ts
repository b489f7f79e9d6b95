import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import type { ActivationCount, StaffDetail, StaffRow } from '#/services/requests/school';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// Dates are Unix seconds; `reCode` is the country code of the mobile number.

/** `role` and `department` are the names for `roleId` and `deptIds`. A list that is left out isn't changed. */
export type StaffForm = Pick<StaffDetail, 'name' | 'title' | 'mobile' | 'gender' | 'entryDate'> & {
  reCode: '86';
  role: string;
  department: string;
  roleId: Id;
  deptIds: Id[];
  classIds?: Id[];
  cardList?: string[];
};

export const addTeacher = (data: StaffForm) => requestClient({ url: eduUrl`/v1/contact/staff`, method: 'post', data });

export const updateTeacher = (data: StaffForm & { id: Id }) =>
  requestClient({ url: eduUrl`/v1/contact/staff/${data.id}`, method: 'patch', data });

/** What staff may change of their own record. */
export const editTeacherInfo = (
  data: Omit<StaffDetail, 'title' | 'mobile' | 'role' | 'deptList' | 'teachList' | 'cardList'>,
) => requestClient({ url: eduUrl`/v1/contact/staff/${data.id}/base`, method: 'patch', data });

export const teacherChangeClass = (data: { staff_ids: Id[]; class_ids: Id[] }) =>
  requestClient({ url: eduUrl`/v1/contact/staff/class/batch`, method: 'patch', data });

/** Succeeds even if some of the staff could not leave, and returns those. */
export const teacherLeaveSchool = (data: { ids: Id[]; leaveTime: number; reason: string }) =>
  requestClient<{ failureList?: { name: string; reason: string }[] | null } | null>({
    url: eduUrl`/v1/contact/staff/leave`,
    method: 'patch',
    data,
  }).then((answer) => answer?.failureList ?? []);

export const getTeacherActivate = question(
  () => ({ url: eduUrl`/v1/contact/staff/activate`, method: 'get' }),
  (count: ActivationCount) => count,
);

/** The staff who have never signed in. */
export const getUnactivated = question(
  () => ({ url: eduUrl`/v1/contact/staff/unactivated`, method: 'get' }),
  listOf<StaffRow>,
);

/** The relations to the child that members of a family group can have. */
export const getSchoolRole = question(
  () => ({
    url: eduUrl`/v1/contact/institution/familyGroup`,
    method: 'get',
  }),
  ({ list }: { list: { id: Id; name: string }[] }) => list,
);

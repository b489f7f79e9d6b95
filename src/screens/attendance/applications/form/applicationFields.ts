import { isStaffMember, type UserState } from '#/store/userStore';
import type { ApplyPeople } from './Approver';

/** The fields that the forms for a leave and for a fill-card share. */
export type ApplicationFields = { reason: string; images: { url: string }[]; applyPeople: ApplyPeople };

export const emptyFields: ApplicationFields = { reason: '', images: [], applyPeople: [] };

export type Applicant = Pick<UserState, 'userId' | 'userRole'>;

/** Returns what is wrong with the chosen approver, or undefined. `missing` is the message if none is chosen. */
export function approverProblem([, id]: ApplyPeople, applicant: Applicant, missing: string) {
  if (id === undefined) return missing;
  return isStaffMember(id)(applicant) ? '审批人不能选择自己' : undefined;
}

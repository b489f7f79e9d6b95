import type { Id } from '#/services/serviceAddresses';
import type { ApplyPeople } from './Approver';

/** The fields that the forms for a leave and for a fill-card share. */
export type ApplicationFields = { reason: string; images: { url: string }[]; applyPeople: ApplyPeople };

export const emptyFields: ApplicationFields = { reason: '', images: [], applyPeople: [] };

/** Returns what is wrong with the chosen approver, or undefined. `missing` is the message if none is chosen. */
export function approverProblem([, id]: ApplyPeople, userId: Id, missing: string) {
  if (id === undefined) return missing;
  return String(id) === String(userId) ? '审批人不能选择自己' : undefined;
}

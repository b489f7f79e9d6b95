import type { Id } from '#/services/serviceAddresses';
import type { ApplyPeople } from './Approver';

/** What one fills in for a leave and for a fill-card alike. */
export type ApplicationFields = { reason: string; images: { url: string }[]; applyPeople: ApplyPeople };

export const emptyFields: ApplicationFields = { reason: '', images: [], applyPeople: [] };

/** `missing` is said when nobody is chosen. */
export function approverProblem([, id]: ApplyPeople, userId: Id, missing: string) {
  if (id === undefined) return missing;
  return String(id) === String(userId) ? '审批人不能选择自己' : undefined;
}

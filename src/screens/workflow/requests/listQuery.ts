import type { Id } from '#/services/serviceAddresses';
import type { ModelKind } from './models';

/** What the platform supports so far. */
export const approvalCapabilities = {
  /** The lists contain business approvals, too, and are filtered by model instead of by process. */
  unifiedLists: false,
  /** The filter takes its models from `getApprovalModelOptions`. */
  unifiedModelOptions: false,
  /** The school configures its business approvals. */
  businessManagement: true,
};

/** The filter of an approval list. */
export type ApprovalFilter = {
  /** Applicants. */
  createId?: Id[];
  /** When it was applied for, in Unix seconds; 0 for any time. */
  startTime?: number;
  endTime?: number;
  /** Part of the applicant's name. */
  userName?: string;
  modelId?: string;
  modelKind?: ModelKind;
  processId?: string;
};

export type ApprovalListQuery = ReturnType<typeof buildApprovalListQuery>;

export function buildApprovalListQuery(
  { createId = [], startTime, endTime, userName, modelId, modelKind, processId }: ApprovalFilter,
  page: number,
  { unifiedLists }: Pick<typeof approvalCapabilities, 'unifiedLists'> = approvalCapabilities,
) {
  return {
    createId: createId.length > 0 ? createId : undefined,
    endTime: endTime || undefined,
    page,
    perPage: 10,
    startTime: startTime || undefined,
    userName: userName?.trim() || undefined,
    ...(unifiedLists
      ? { includeBusiness: true, modelId: modelId?.trim() || undefined, modelKind }
      : { processId: processId?.trim() || undefined }),
  };
}

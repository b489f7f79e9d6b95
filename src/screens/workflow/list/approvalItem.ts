import { approvalCapabilities } from '#/screens/workflow/requests/listQuery';
import type { ApprovalItem } from '#/screens/workflow/requests/lists';
import { isRecord } from '#/utils/readRecord';

/** The lists of applications, by their `type`. */
export const approvalLists = { toDo: 1, done: 2, copied: 3, own: 4 } as const;
export type ApprovalListType = (typeof approvalLists)[keyof typeof approvalLists];

/**
 * Who designed the form: "CUSTOM" the school, "BUSINESS" the platform. "UNKNOWN": the list has both kinds, and the platform
 * doesn't say which it is.
 */
export const getApprovalListModelKind = (
  { modelKind }: Pick<ApprovalItem, 'modelKind'>,
  unified = approvalCapabilities.unifiedLists,
) => modelKind || (unified ? 'UNKNOWN' : 'CUSTOM');

type Progress = Pick<ApprovalItem, 'status' | 'currentNodeName' | 'currentHandlers'>;

/** The step at which an application waits, and the people for whom it waits. */
export function getCurrentHandlerText(
  { status, currentNodeName, currentHandlers }: Progress,
  unified = approvalCapabilities.unifiedLists,
) {
  if (status !== 1) return undefined;
  const names = (currentHandlers ?? []).flatMap(({ name }) => name || []);
  if (names.length === 0 && !currentNodeName && !unified) return undefined;
  return `${currentNodeName || '当前节点'} · ${names.join('、') || '待系统分配'}`;
}

/** The form and its answers. Some servers send them as `from` and `fromData`, and a text or a list in the usual fields. */
export const answersOf = ({ form, from, formData, fromData }: ApprovalItem) => ({
  form: [form, from].find(isRecord),
  formData: [formData, fromData].find(isRecord),
});

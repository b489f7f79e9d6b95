import { approvalCapabilities } from '#/screens/workflow/requests/listQuery';
import type { ApprovalItem } from '#/screens/workflow/requests/lists';
import { isRecord } from '#/utils/readRecord';

/** The lists that an application stands in; it can also be opened from elsewhere. */
export const approvalLists = { toDo: 1, done: 2, copied: 3, own: 4 } as const;
export type ApprovalListType = (typeof approvalLists)[keyof typeof approvalLists];

/** Who designed its form: the school, or the platform for a business process. "UNKNOWN": a platform that has both doesn't say. */
export const getApprovalListModelKind = (
  { modelKind }: Pick<ApprovalItem, 'modelKind'>,
  unified = approvalCapabilities.unifiedLists,
) => modelKind || (unified ? 'UNKNOWN' : 'CUSTOM');

type Progress = Pick<ApprovalItem, 'status' | 'currentNodeName' | 'currentHandlers'>;

/** Where an application waits, and for whom. */
export function getCurrentHandlerText(
  { status, currentNodeName, currentHandlers }: Progress,
  unified = approvalCapabilities.unifiedLists,
) {
  if (status !== 1) return undefined;
  const names = (currentHandlers ?? []).flatMap(({ name }) => name || []);
  if (names.length === 0 && !currentNodeName && !unified) return undefined;
  return `${currentNodeName || '当前节点'} · ${names.join('、') || '待系统分配'}`;
}

/** What was filled in. Some servers name it otherwise, and leave a text or a list in its place. */
export const answersOf = ({ form, from, formData, fromData }: ApprovalItem) => ({
  form: [form, from].find(isRecord),
  formData: [formData, fromData].find(isRecord),
});

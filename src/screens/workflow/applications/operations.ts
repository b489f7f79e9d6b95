import { approvalLists } from '#/screens/workflow/list/approvalItem';
import type { ApprovalInstanceDetail } from '#/screens/workflow/requests/applications';
import type { Id } from '#/services/serviceAddresses';

/** `taskId`: null or 0 in some lists if the user has no task; `type`: the list from which it was opened, 0 for elsewhere. */
type Context = { taskId: Id | null; type: number };

/**
 * What the user may do with an application: the title of each button, undefined if it isn't allowed. `isSignature` and
 * `nodeType` say how to decide.
 */
export function operationsOf(detail: ApprovalInstanceDetail, { taskId, type }: Context) {
  const { agree, refuse, allowCancel, sign } = { ...detail.operationPerm, ...detail.settings };
  const isOpen = detail.status === 1 && Boolean(taskId);
  const mayDecide = isOpen && (type === 0 || type === approvalLists.toDo);
  return {
    cancel: isOpen && type === approvalLists.own && allowCancel === true ? '撤回' : undefined,
    refuse: mayDecide && refuse?.show ? refuse.alias || '拒绝' : undefined,
    agree: mayDecide && agree?.show ? agree.alias || '同意' : undefined,
    isSignature: sign === true,
    nodeType: detail.nodeType,
  };
}

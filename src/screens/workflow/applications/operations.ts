import { approvalLists } from '#/screens/workflow/list/approvalItem';
import type { ApprovalInstanceDetail } from '#/screens/workflow/requests/applications';
import type { Id } from '#/services/serviceAddresses';

/** `type`: the list that the application was opened from, 0 for elsewhere. */
type Opening = { taskId: Id; type: number };

/** What the user may do with an application, each by the title of its button, and how it is to be done. */
export function operationsOf({ operationPerm, settings, ...own }: ApprovalInstanceDetail, { taskId, type }: Opening) {
  const { status, nodeType, agree, refuse, allowCancel, sign } = { ...operationPerm, ...settings, ...own };
  const isOpen = status === 1 && taskId !== '';
  const mayDecide = isOpen && (type === 0 || type === approvalLists.toDo);
  return {
    cancel: isOpen && type === approvalLists.own && allowCancel === true ? '撤回' : undefined,
    refuse: mayDecide && refuse?.show ? refuse.alias || '拒绝' : undefined,
    agree: mayDecide && agree?.show ? agree.alias || '同意' : undefined,
    isSignature: sign === true,
    nodeType,
  };
}

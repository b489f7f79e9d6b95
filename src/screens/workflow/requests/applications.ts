import { nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** `alias`: the button's title; without it, the button has the default title. */
type Operation = { show?: boolean; alias?: string };

/** What the user may do, and how. Each field may be in `operationPerm` or in `settings`. */
type Permissions = {
  agree?: Operation;
  refuse?: Operation;
  /** Agreeing needs a signature by hand. */
  sign?: boolean;
  /** The applicant may withdraw. */
  allowCancel?: boolean;
};

/** One application, or one submission of a form. */
export type ApprovalInstanceDetail = {
  modelName: string;
  /** The type of the user's task. "TASK": it is to be handled, not only approved. */
  nodeType?: string;
  /** 1: in progress. */
  status: number;
  operationPerm?: Permissions;
  settings?: Permissions;
};

export const getApprovalDetail = question(
  (instanceId: Id, taskId?: Id) => ({
    url: eduUrl`/v1/affairs/approval/instances/${instanceId}`,
    method: 'get',
    params: { taskId: taskId || undefined },
  }),
  nonEmpty<ApprovalInstanceDetail>,
);

export type ApprovalDecision = {
  taskId: Id;
  /** The picture of the signature; "" without one. */
  sign: string;
  comment: string;
  attachments: { name: string; type: 'image' | 'file'; url: string }[];
};

export const agreeApproval = (data: ApprovalDecision) =>
  requestClient({ url: eduUrl`/v1/affairs/approval/tasks/${data.taskId}/agree`, method: 'put', data });

export const rejectApproval = (data: ApprovalDecision) =>
  requestClient({ url: eduUrl`/v1/affairs/approval/tasks/${data.taskId}/refuse`, method: 'put', data });

/** The applicant withdraws. */
export const cancelApproval = (taskId: Id) =>
  requestClient({
    url: eduUrl`/v1/affairs/approval/tasks/${taskId}/cancel`,
    method: 'put',
    data: { comment: '', taskId },
  });

import type { FormFields, FormValues } from '#/components/designedForms/formSchema';
import { listOf, question, rawBody } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { ApprovalListQuery } from './listQuery';
import type { ModelKind } from './models';

/** One application, as the four lists have it. */
export type ApprovalItem = {
  instanceId: Id;
  /** The user's own task in it, if there is one. */
  taskId?: Id;
  title: string;
  modelName: string;
  modelKind?: ModelKind;
  businessCode?: string;
  form?: FormFields;
  formData?: FormValues;
  /** Some servers use these names for the two fields above. */
  from?: FormFields;
  fromData?: FormValues;
  /** 1 in progress, 2 approved, 3 rejected, 4 withdrawn. */
  status: number;
  /** The step at which it waits, and the people for whom it waits. */
  currentNodeName?: string;
  currentHandlers?: { name?: string }[];
  /** Of the applicant. */
  avatar?: string;
  userName?: string;
  /** Unix seconds, or milliseconds. */
  createTime?: Id;
  /** Only in the list of what waits for the user: the total number of its rows. */
  total?: number;
};

type Rows = { data?: ApprovalItem[]; total?: number };

/** What waits for the user. */
export const getMyTodoApproval = question(
  (params: ApprovalListQuery) => ({ url: eduUrl`/v1/affairs/approval/tasks/todo`, method: 'get', params }),
  (body: Rows): ApprovalItem[] => listOf(body).map((item) => ({ ...item, total: body.total })),
);

export const getTodoApprovalCount = question(
  (params: object) => ({ url: eduUrl`/v1/affairs/approval/tasks/todo/count`, method: 'get', params }),
  rawBody,
);

/** What the user has decided. */
export const getDoneApproval = question(
  (params: ApprovalListQuery) => ({ url: eduUrl`/v1/affairs/approval/tasks/done`, method: 'get', params }),
  listOf<ApprovalItem>,
);

/** What the user was sent a copy of. */
export const getCopyApproval = question(
  (params: ApprovalListQuery) => ({ url: eduUrl`/v1/affairs/approval/tasks/copy`, method: 'get', params }),
  listOf<ApprovalItem>,
);

/** What the user has applied for. */
export const getMyApply = question(
  (params: ApprovalListQuery) => ({ url: eduUrl`/v1/affairs/approval/instances/mine`, method: 'get', params }),
  listOf<ApprovalItem>,
);

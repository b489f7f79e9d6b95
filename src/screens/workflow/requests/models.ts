import { listOf, question, rawBody } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** "CUSTOM": designed by the school; "BUSINESS": a fixed business process. */
export type ModelKind = 'CUSTOM' | 'BUSINESS';

export type ApprovalModel = {
  modelId: Id;
  modelName: string;
  modelKind?: ModelKind;
  /** 0: switched off. */
  status: number;
  iconUrl?: string;
  processId?: string;
};

/** All models of the school. */
export const getApproval = question(
  () => ({ url: eduUrl`/v1/affairs/approval/models`, method: 'get' }),
  listOf<ApprovalModel>,
);

export type BusinessApprovalModel = {
  modelId: Id;
  modelName: string;
  businessCode: string;
  version: Id;
  /** 0: switched off. */
  status: number;
  /** "PUBLISHED": the school has configured it. */
  configStatus?: string;
  iconUrl?: string;
};

export const getBusinessApprovalModels = question(
  () => ({ url: eduUrl`/v1/affairs/approval/business-models`, method: 'get' }),
  listOf<BusinessApprovalModel>,
);

export type ApprovalModelGroup = {
  groupName: string;
  items: { modelId: Id; modelName: string; iconUrl?: string }[];
};

/** The models that the user may apply with. */
export const getMyApproval = question(
  () => ({ url: eduUrl`/v1/affairs/approval/models/my`, method: 'get' }),
  ({ data }: { data?: ApprovalModelGroup[] }) => data?.filter(({ items }) => items?.length > 0),
);

export const getGroup = question(() => ({ url: eduUrl`/v1/affairs/approval/groups`, method: 'get' }), rawBody);

export type ApprovalTemplateCategory = {
  categoryName: string;
  templateList?: { templateId: Id; templateName: string; iconUrl?: string }[];
};

export const getApprovalTemplate = question(
  () => ({ url: eduUrl`/v1/affairs/approval/models/templates`, method: 'get' }),
  listOf<ApprovalTemplateCategory>,
);

export type ApprovalModelOption = { modelId: Id; modelKind: ModelKind; modelName: string; processId?: string };

/** The models of both kinds, for platforms with `unifiedModelOptions`. */
export const getApprovalModelOptions = question(
  (modelKind?: ModelKind) => ({
    url: eduUrl`/v1/affairs/approval/model-options`,
    method: 'get',
    params: { includeBusiness: true, modelKind },
  }),
  listOf<ApprovalModelOption>,
);

export const enableApproval = (modelId: Id) =>
  requestClient({ url: eduUrl`/v1/affairs/approval/models/${modelId}/enable`, method: 'put', data: {} });

export const disableApproval = (modelId: Id) =>
  requestClient({ url: eduUrl`/v1/affairs/approval/models/${modelId}/disable`, method: 'put', data: {} });

export const deleteApproval = (modelId: Id) =>
  requestClient({ url: eduUrl`/v1/affairs/approval/models/${modelId}`, method: 'delete' });

import type { ApprovalModel, BusinessApprovalModel } from '#/screens/workflow/requests/models';
import { settings } from '#/settings';

/** A default icon, if the school hasn't chosen one. */
export const iconOf = (iconUrl?: string) => iconUrl || `${settings.mediaUrl}/production/app/workflow/icon/1.png`;

/** The approvals that the school designed itself. The platform may list its business processes among them. */
export const getCustomOnlyApprovalModels = (
  models: readonly ApprovalModel[],
  business: readonly BusinessApprovalModel[],
) =>
  models.filter(
    ({ modelId, modelKind }) => modelKind !== 'BUSINESS' && !business.some((process) => process.modelId === modelId),
  );

export const customDesign = ({ modelId, modelName, iconUrl, status }: ApprovalModel) => ({
  id: modelId,
  name: modelName,
  iconUrl: iconOf(iconUrl),
  status,
  state: status === 0 ? '已停用' : undefined,
});

export function businessDesign(process: BusinessApprovalModel) {
  const { modelId, modelName, iconUrl, businessCode, version, status, configStatus } = process;
  return {
    id: modelId,
    name: modelName,
    iconUrl: iconOf(iconUrl),
    description: `${businessCode} · v${version}`,
    state: status === 0 ? '已停用' : configStatus === 'PUBLISHED' ? '已配置' : '待配置',
    isReady: status !== 0,
  };
}

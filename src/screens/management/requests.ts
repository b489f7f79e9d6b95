import { nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// Each of these records has different values for on and off.

/** `value`: '1' on, '0' off. */
export type AppSetting = { code: number; value: string };

export const settingList = question(
  () => ({ url: eduUrl`/v1/contact/institution/app/setting`, method: 'get' }),
  ({ data }: { data: AppSetting[] }) => data,
);

export const settingEdit = (data: AppSetting) =>
  requestClient({ url: eduUrl`/v1/contact/institution/app/setting`, method: 'patch', data });

/** 1 on, 0 off. The lists name the staff who join every group of that kind. */
export type ImSetting = {
  enableIm: number;
  allowSendTeacherMsg: number;
  allowSendLeaderMsg: number;
  enableClassTeam: number;
  joinClassTeamStaffIds?: Id[] | null;
  enableFamilyTeam: number;
  joinFamilyTeamStaffIds?: Id[] | null;
};

export const getImSetting = question(
  (instId: Id) => ({ url: eduUrl`/v1/base/institutions/${instId}/im/config`, method: 'get' }),
  nonEmpty<ImSetting>,
);

/** An empty answer doesn't confirm the change. */
export const updateImSetting = (instId: Id, setting: ImSetting) =>
  requestClient<object | ''>({
    url: eduUrl`/v1/base/institutions/${instId}/im/config`,
    method: 'put',
    data: { instId, ...setting },
  });

/** Whose moments and comments must be reviewed. */
export type MomentSetting = { auditStaffMoment: boolean; auditParentMoment: boolean };

export const getMomentSetting = question(
  () => ({ url: eduUrl`/v1/moments/settings`, method: 'get' }),
  ({ auditStaffMoment = false, auditParentMoment = false }: Partial<MomentSetting>) => ({
    auditStaffMoment,
    auditParentMoment,
  }),
);

export const updateMomentSetting = (data: MomentSetting) =>
  requestClient({ url: eduUrl`/v1/moments/settings`, method: 'put', data });

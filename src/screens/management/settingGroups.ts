import type { AppSetting } from './requests';

/** A switch of the school; a locked one is read-only. */
export type SettingRow = AppSetting & { title: string; isLocked?: boolean };

const reviewOfStaff = 19;
const reviewOfChildren = 20;
const reviewOfNotices = 6;

const titles: Record<number, string> = {
  [reviewOfStaff]: '老师入校审核',
  [reviewOfChildren]: '宝贝扫码入班审核',
  [reviewOfNotices]: '需要审核',
};

/** The platform's settings in groups; each group is changed on one page. */
export function settingGroups(settings: readonly AppSetting[]) {
  const rowsOf = (...codes: number[]) =>
    settings
      .filter(({ code }) => codes.includes(code))
      .map((setting): SettingRow => {
        const row = { ...setting, title: titles[setting.code] ?? '' };
        return setting.code === reviewOfStaff ? { ...row, value: '1', isLocked: true } : row;
      });
  return [
    { title: '扫码入班设置', data: rowsOf(reviewOfStaff, reviewOfChildren) },
    { title: '校园通知设置', data: rowsOf(reviewOfNotices) },
  ];
}

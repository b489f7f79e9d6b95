import { settings } from '#/settings';

/** One build serves four apps: the host app's package name tells which one this is. */
export const packageName = settings.packageName.toLowerCase();
export const isTeacher = packageName.includes('teacher');
export const isDebug = packageName.includes('debug');
export const isToviBaby = !packageName.includes(settings.mainApplicationId.toLowerCase());

export const brand = isToviBaby ? 2 : 1;
export const brandName = isToviBaby ? '栖果宝贝' : '栖果智校';

const media = (path: string) => settings.mediaUrl + path;
export const brandLogo = media(`/production/app/logo/${isToviBaby ? 'toviBabyLogo' : 'kidLogoParents'}.png`);
export const defaultAvatar = media('/production/app/avatar/default_avator.png');
export const defaultCover = media('/production/app/babyTask/defaultCover.png');
/** The background of the header for tasks without a picture of their own. */
export const defaultBackground = media('/production/app/babyTask/background.png');
/** A sample archive on the brand-2 site, shown by both brands. */
export const growthArchivesSample = `${settings.siteUrl.brand2.prod}/album?archivesId=${settings.sampleArchiveId}`;

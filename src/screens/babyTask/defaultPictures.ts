import { settings } from '#/settings';

const folder = `${settings.mediaUrl}/production/app/babyTask`;

/** What tasks and templates without pictures of their own show. */
export const defaultCover = `${folder}/defaultCover.png`;
export const defaultBackground = `${folder}/background.png`;

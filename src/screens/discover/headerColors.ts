import { isTeacher, isToviBaby } from '#/utils/build';

/** The header's background is dark, except for the yellow of brand 1's parent app. */
export const isHeaderDark = isTeacher || isToviBaby;

/** The colour of texts and icons in the header. */
export const headerTextColor = isHeaderDark ? '#fff' : '#333';

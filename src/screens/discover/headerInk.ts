import { isTeacher, isToviBaby } from '#/utils/build';

/** The colours behind the header are dark, but for the yellow of brand 1's parent app. */
export const isOnDark = isTeacher || isToviBaby;

/** What stands in the header. */
export const headerInk = isOnDark ? '#fff' : '#333';

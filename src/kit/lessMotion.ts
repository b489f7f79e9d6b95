/** Asked of a browser only. */
export const wantsLessMotion = false;

/** Only browsers are asked for this setting. */
export const prefersReducedMotion = false;

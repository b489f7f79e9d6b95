export const wantsLessMotion = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

import { Easing } from 'react-native';
import { prefersReducedMotion } from '#/kit/reducedMotion';

/** The animations of everything modal. They take no time for users who want less motion. */
export const OPENING = { duration: prefersReducedMotion ? 0 : 250, easing: Easing.out(Easing.cubic) };
export const CLOSING = { duration: prefersReducedMotion ? 0 : 160, easing: Easing.in(Easing.quad) };

import { Easing } from 'react-native';
import { wantsLessMotion } from '#/kit/lessMotion';

/** The animations of everything modal. They take no time for users who want less motion. */
export const OPENING = { duration: wantsLessMotion ? 0 : 250, easing: Easing.out(Easing.cubic) };
export const CLOSING = { duration: wantsLessMotion ? 0 : 160, easing: Easing.in(Easing.quad) };

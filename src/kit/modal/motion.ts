import { Easing } from 'react-native';
import { wantsLessMotion } from '#/kit/lessMotion';

/** Everything above the screens comes and goes at one pace, or at once for who wants less motion. */
export const OPENING = { duration: wantsLessMotion ? 0 : 250, easing: Easing.out(Easing.cubic) };
export const CLOSING = { duration: wantsLessMotion ? 0 : 160, easing: Easing.in(Easing.quad) };

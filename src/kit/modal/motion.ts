import { Easing } from 'react-native';

/** Everything above the screens comes and goes at one pace. */
export const OPENING = { duration: 250, easing: Easing.out(Easing.cubic) };
export const CLOSING = { duration: 160, easing: Easing.in(Easing.quad) };

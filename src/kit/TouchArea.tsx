import { Pressable } from 'react-native';

/** The element behind `Pressable`; browsers have their own version. */
export const TouchArea = Pressable;

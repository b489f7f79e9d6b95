import { Pressable } from 'react-native';

/** What takes the touches of `Pressable`. */
export const TouchArea = Pressable;

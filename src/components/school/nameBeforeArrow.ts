import type { TextStyle } from 'react-native';

/** The name of a class, followed by an arrow. If the name is cut off, the rest of its space is on the left, not at the arrow. */
export const nameBeforeArrow: TextStyle = { flexShrink: 1, textAlign: 'right' };

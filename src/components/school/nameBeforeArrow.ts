import type { TextStyle } from 'react-native';

/** A class's name before an arrow. If the name is cut off, it still ends at the arrow: what is left of its space is before it. */
export const nameBeforeArrow: TextStyle = { flexShrink: 1, textAlign: 'right' };

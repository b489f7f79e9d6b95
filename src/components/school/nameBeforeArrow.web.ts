import type { TextStyle } from 'react-native';

/** A browser aligns a line that is cut off only if the line can wrap. */
export const nameBeforeArrow = {
  flexShrink: 1,
  textAlign: 'right',
  whiteSpace: 'normal',
  display: '-webkit-box',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 1,
} as unknown as TextStyle;

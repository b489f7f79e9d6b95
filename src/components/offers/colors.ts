/** The membership's own colours, in both brands. */
export const gold = {
  /** Words and prices on white. */
  text: '#9A6418',
  /** Words on a golden button. */
  letters: '#4A2E05',
  edge: '#DBB563',
  ground: '#FFFBF0',
} as const;

/** For discounts, and for marked words in a text. */
export const red = '#C8372D';

/** The membership's own colours, in both brands. */
export const gold = {
  /** Words and prices on white. */
  text: '#9A6418',
  edge: '#DBB563',
  ground: '#FFFBF0',
} as const;

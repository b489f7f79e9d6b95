/** The membership's own colours, in both brands. */
export const gold = {
  /** Words and prices on white. */
  text: '#9A6418',
  edge: '#DBB563',
  ground: '#FFFBF0',
  /** Of buttons, under dark letters. */
  button: ['#F9E0A8', '#E8B95B'],
  disabled: ['#FBF0D6', '#F4E0B8'],
} as const;

/** The two kinds of review: behaviour in the kindergarten, written by staff, and at home, written by the family. */
export const IN_SCHOOL = 1;
export const AT_HOME = 3;

export const kinds = [
  { key: String(IN_SCHOOL), title: '在园表现' },
  { key: String(AT_HOME), title: '在家表现' },
];

export const textHeading = (behaveType: number) => (behaveType === AT_HOME ? '家长的话' : '老师的话');

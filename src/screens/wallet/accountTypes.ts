/** The `type` of a bank card: a person's own account, or that of the school or another firm. */
export const PERSONAL = 1;
export const CORPORATE = 2;

export const accountTypes = [
  { key: String(PERSONAL), title: '个人账户' },
  { key: String(CORPORATE), title: '对公账户' },
];

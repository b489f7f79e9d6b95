// What the host answers in `NativeMethods`. React Native's code generator can't read such keys and unions, and skips them
// only in a file of their own.

/** The signed-in account. */
export type UserInfo = {
  /** 1 parent, 2 principal or administrator, 3 other staff; a numeric text will do. */
  userRole: number | string;
  /** false or 0 for an ordinary account. Anything else, or nothing, marks an audit account, which sees no ads. */
  isAuditAccount?: boolean | number;
  /** The user's school. */
  instId: string;
  instName: string;
  mobile: string;
  /** The account's id as a parent; empty for staff. */
  parentId: string;
  parentName: string;
  /** The account's id as a staff member; empty for parents. */
  teacherId: string;
  teacherName: string;
  /** The address of the user's picture. */
  avatar: string;
  /** The child that a parent follows at the moment. */
  studentId: string;
  studentName: string;
  /** Above 0 when the parent holds a joint membership. */
  jointMode: number;
  /** How the school binds attendance cards; 0 lets staff type card numbers. */
  isLimitBindCard: number;
};

/** What every request to the school platform carries, named as its headers. */
export type DeviceInfo = {
  /** The user's token. */
  Authorization: string;
  /** The app's version. */
  Version: string;
  /** The kind of app, 3 for the parent app; a numeric text will do. */
  'App-Type': number | string;
  /** "test" or "prod". */
  Env: string;
  /** Such as "zh_CN". */
  'Accept-Language': string;
};

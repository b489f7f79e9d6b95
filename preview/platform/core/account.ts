/** Someone who can sign in, as the host app knows them. */
export type Account = {
  name: string;
  /** What the account chooser shows. */
  label: string;
  app: 'parent' | 'teacher';
  userInfo: {
    userRole: string;
    isAuditAccount: boolean;
    instId: string;
    instName: string;
    parentId: string;
    parentName: string;
    teacherId: string;
    teacherName: string;
    avatar: string;
    mobile: string;
    studentId: string;
    studentName: string;
    jointMode: number;
    isLimitBindCard: number;
  };
  deviceInfo: Record<'Authorization' | 'Version' | 'App-Type' | 'Env' | 'Accept-Language', string>;
  permissions: string[];
  /** Of a parent: the children whom the host can switch to. */
  children: { id: number; name: string }[];
};

/** The id of a parent or a member of staff, as the school's own records have it. */
export const userIdOf = ({ userInfo }: Account) => Number(userInfo.parentId || userInfo.teacherId);

/** A person's kind and id, "parent 512", for data of several kinds of people: a child and a teacher can have the same id. */
export type PersonKey = `${'child' | 'parent' | 'staff'} ${number}`;

export const userKeyOf = (user: Account): PersonKey =>
  `${user.app === 'parent' ? 'parent' : 'staff'} ${userIdOf(user)}`;

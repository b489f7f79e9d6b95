/** What a school knows of its classes and people. */
export type School = {
  id: number;
  name: string;
  grades: Grade[];
  departments: Department[];
  roles: Role[];
  students: Map<number, Student>;
  parents: Map<number, Parent>;
  staff: Map<number, Staff>;
  /** The ids of new people. */
  nextIds: Record<'student' | 'parent' | 'staff', () => number>;
};

export type Class = { id: number; name: string };
export type Grade = { id: number; name: string; classes: Class[] };
export type Department = { id: number; name: string; children: Department[] };
export type Role = { id: number; roleName: string; isAdmin: 0 | 1 };

type Person = {
  id: number;
  /** The name of this person's account, if the preview can sign in as them. */
  account?: string;
  name: string;
  avatar: string;
  /** 1 male, 2 female. */
  gender: number;
};

export type Student = Person & {
  /** Dates are Unix seconds. */
  birthday: number;
  entryDate: number;
  /** How a name with ambiguous characters is read. */
  polyphone: string;
  studentNumber: string;
  /** 0: in no class yet. */
  classId: number;
  cardList: string[];
  family: Relative[];
};

/** One parent's place in a child's family; `relation` is a code of `relations`. */
export type Relative = { parentId: number; relation: number; isFirst: 0 | 1 };

export type Parent = Omit<Person, 'gender'> & {
  mobile: string;
  /** 0: never signed in. */
  lastLoginTime: number;
};

export type Staff = Person & {
  uuid: string;
  /** The form of address, such as "张老师". */
  title: string;
  mobile: string;
  entryDate: number;
  teachingStartYear: number;
  education: number;
  professionalTitle: number;
  roleId: number;
  deptIds: number[];
  classIds: number[];
  cardList: string[];
  lastLoginTime: number;
};

/** Who wrote something: one of the staff, or a parent for a child. */
export type Author = { staffId: number } | { parentId: number; studentId: number };

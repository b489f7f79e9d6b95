import { listOf, nonEmpty, question, withLists } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { openedFor } from '#/utils/codeTables';

// The classes and people of a school. Dates are Unix seconds.

/** The school, its grades and their classes. */
export type GradeClassNode = {
  id: Id;
  instId: Id;
  parentId: Id;
  type: number;
  name: string;
  children: GradeClassNode[];
  /** Only for a class: how many children's families use the app, and how many don't. */
  studentActivateInfo?: ActivationCount;
  /** Only if requested with `show_stu_card_stat`. */
  studentCardStatInfo?: CardCount;
};

export type ActivationCount = { activatedCount: number; unactivateCount: number };

/** How many children have an attendance card, and how many don't. */
export type CardCount = { bandCount: number; unbindCount: number };

/** Returns the root of the tree, which is the school. `full`: with all of its classes. */
export const getGradeClassList = question(
  (full?: boolean, params: { show_stu_card_stat?: 1 } = {}) => ({
    url: full ? eduUrl`/v1/contact/school/full-departments` : eduUrl`/v1/contact/school/departments`,
    method: 'get',
    params,
  }),
  (school: GradeClassNode) => withLists(school, 'children'),
);

export type EnrolledStudent = {
  id: Id;
  name: string;
  avatar: string;
  parentCount: number;
  /** 0: nobody of the family has signed in yet. */
  activateStatus: number;
  /** Only if requested with `withCard`. */
  cardInfo?: CardInfo;
};

/** `cardNos`: the numbers of the attendance cards, joined by ",". */
export type CardInfo = { isBind: number; cardNos: string };

export const getStudentList = question(
  (params: { classId: Id; withCard?: 1 }) => ({
    url: eduUrl`/v1/contact/students/enrollment`,
    method: 'get',
    params,
  }),
  listOf<EnrolledStudent>,
);

export type StaffMember = { id: Id; uuid: string; name: string; avatar: string; teachList: { className: string }[] };

export const getStaffsList = question(() => ({ url: eduUrl`/v1/contact/staffs`, method: 'get' }), listOf<StaffMember>);

/** `isAdmin` 1 marks the administrator. */
export type Role = { id: Id; roleName: string; isAdmin: number };

export const getRolesList = question(
  () => ({ url: eduUrl`/v1/contact/roles`, method: 'get' }),
  ({ data }: { data: Role[] }) => data,
);

/** Settings of the school, by code. */
export const SchoolConfigCode = {
  /** How the video service is opened: 1 by school, 2 by parent, 3 by student, 4 free access. */
  videoOpening: 26,
  /** "1": the video service is free. */
  freeAccess: 60,
} as const;

const settingOf = (params: { code: number }) => ({
  url: eduUrl`/v1/contact/institution/config`,
  method: 'get',
  params,
  isForAnyChild: true,
});

type Setting = { value: string };

export const getSchoolConfig = question(settingOf, (setting: Setting) => setting);

/** One of `openedFor`. An unknown value is a failure, since the screens couldn't tell what to offer to whom. */
export const getVideoOpening = question(
  () => settingOf({ code: SchoolConfigCode.videoOpening }),
  ({ value }: Setting) => Object.values(openedFor).find((one) => one === Number(value)),
);

/** The root of the tree is the school; its leaves are the departments that can be chosen. */
export type DepartmentNode = { id: Id; name: string; children?: DepartmentNode[]; staffList?: StaffRow[] };

export type StaffRow = { id: Id; name: string; avatar: string; roleName: string; mobile: string };

export const getTeacherDepartments = question(
  (params: { parentId?: Id; fetchChild: 1 }) => ({ url: eduUrl`/v1/contact/departments`, method: 'get', params }),
  (school: DepartmentNode) => withLists(school, 'children', 'staffList'),
);

/** `roleName`: only for staff. `cardInfo`: only for students, if requested with `withCard`. */
export type ContactSearchItem = { id: Id; name: string; avatar: string; roleName?: string; cardInfo?: CardInfo };

export const getSearchStudents = question(
  (params: { keyword: string; withCard?: 1 }) => ({ url: eduUrl`/v1/contact/students/search`, method: 'get', params }),
  listOf<ContactSearchItem>,
);

export const getSearchTeacher = question(
  (params: { keyword: string }) => ({ url: eduUrl`/v1/contact/staff/search`, method: 'get', params }),
  listOf<ContactSearchItem>,
);

export type StudentDetail = {
  id: Id;
  name: string;
  avatar: string;
  /** 1 male, 2 female; 0 or missing if not set. The dates are 0 or missing then, too. */
  gender?: number;
  birthday?: number;
  entryDate?: number;
  /** How to pronounce a name with characters that have several pronunciations. */
  polyphone: string;
  studentNumber: string;
  /** Missing for a child without a class. */
  classInfo?: ClassInfo | null;
  parentList?: FamilyMember[] | null;
  cardList?: string[] | null;
};

export type ClassInfo = { classId: Id; className: string; gradeId: Id; gradeName: string };

export type FamilyMember = {
  id: Id;
  name: string;
  avatar: string;
  mobile: string;
  /** A code of `relations`. */
  relation: Id;
  /** 1: the family group's administrator. */
  isFirst: number;
  /** 0: has never signed in. */
  isActivated: number;
  lastLoginTime: number;
};

export const getStudentDetail = question(
  (studentId: Id) => ({ url: eduUrl`/v1/contact/students/${studentId}`, method: 'get' }),
  nonEmpty<StudentDetail>,
);

export type StaffDetail = {
  id: Id;
  name: string;
  /** The form of address, such as "老师". */
  title: string;
  gender: number;
  mobile: string;
  avatar: string;
  entryDate?: number;
  teachingStartYear?: number;
  education: number;
  professionalTitle: number;
  role?: { id: Id; name: string };
  deptList?: { id: Id; name: string }[] | null;
  teachList?: { classId: Id; className: string; gradeName: string }[] | null;
  cardList?: string[] | null;
};

export const getTeacherInfo = question(
  (params: { id: Id }) => ({ url: eduUrl`/v1/contact/staff`, method: 'get', params }),
  nonEmpty<StaffDetail>,
);

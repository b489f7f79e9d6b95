import { filled, listOf, question, withLists } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id, webUrl } from '#/services/serviceAddresses';
import type { ActivationCount, CardInfo } from './common';

// Dates are Unix seconds; mobile numbers go with the country code `reCode`.

/** The answer is the school itself; its leaves are the departments one can choose. */
export type DepartmentNode = { id: Id; name: string; children?: DepartmentNode[]; staffList?: StaffRow[] };
export type StaffRow = { id: Id; name: string; avatar: string; roleName: string; mobile: string };

export const getTeacherDepartments = question(
  (params: { parentId?: Id; fetchChild: 1 }) => ({ url: eduUrl`/v1/contact/departments`, method: 'get', params }),
  (school: DepartmentNode) => withLists(school, 'children', 'staffList'),
);

/** `roleName` comes with staff, `cardInfo` with students asked for `withCard`. */
export type ContactSearchItem = { id: Id; name: string; avatar: string; roleName?: string; cardInfo?: CardInfo };

export const getSearchStudents = question(
  (params: { keyword: string; withCard?: 1 }) => ({ url: eduUrl`/v1/contact/students/search`, method: 'get', params }),
  listOf<ContactSearchItem>,
);

export const getSearchTeacher = question(
  (params: { keyword: string }) => ({ url: eduUrl`/v1/contact/staff/search`, method: 'get', params }),
  listOf<ContactSearchItem>,
);

/** `type` 2 is a grade; its classes are its `sonDept`. */
export type SchoolDeptNode = { id: Id; name: string; type: number; sonDept?: SchoolDeptNode[] };

export const getGradeClassApi = question(
  () => ({ url: eduUrl`/api/dept/staffSchDeptList`, method: 'post' }),
  (body: { data?: SchoolDeptNode[] | null }) => withLists(listOf(body), 'sonDept'),
);

export type StudentDetail = {
  id: Id;
  name: string;
  avatar: string;
  /** 1 male, 2 female; 0 or missing when not set, as with the dates. */
  gender?: number;
  birthday?: number;
  entryDate?: number;
  /** How a name with ambiguous characters is read. */
  polyphone: string;
  studentNumber: string;
  classInfo: ClassInfo;
  parentList?: FamilyMember[] | null;
  cardList?: string[] | null;
};

export type ClassInfo = { classId: Id; className: string; gradeId: Id; gradeName: string };

export type FamilyMember = {
  id: Id;
  name: string;
  avatar: string;
  mobile: string;
  /** A code of the relations table. */
  relation: Id;
  /** 1: the family group's administrator. */
  isFirst: number;
  /** 0: has never signed in. */
  isActivated: number;
  lastLoginTime: number;
};

export const getStudentDetail = question(
  (studentId: Id) => ({ url: eduUrl`/v1/contact/students/${studentId}`, method: 'get' }),
  filled<StudentDetail>,
);

export type NewFamilyMember = {
  name: string;
  relation: Id;
  mobile: string;
  reCode: '86';
  isFirst: number;
};

/** One who is typed in with others; `cid` counts them. */
export type ParentDraft = NewFamilyMember & { cid: number };

/** `source` tells the platform that the record was written in the app. */
type StudentForm = Pick<StudentDetail, 'name' | 'gender' | 'birthday' | 'entryDate' | 'polyphone' | 'studentNumber'> & {
  classId: Id;
  cardList?: string[];
  source: 3;
};

export const addStudent = (data: StudentForm & { parentList: ParentDraft[] }) =>
  requestClient({ url: eduUrl`/v1/contact/students`, method: 'post', data });

export const updateStudent = (data: Partial<StudentDetail & StudentForm> & { id: Id; source: 3 }) =>
  requestClient({ url: eduUrl`/v1/contact/students/${data.id}/base`, method: 'patch', data });

/** What a family may change of its child; `relation` is that of the parent `parentId`. */
export const editStudentsInfo = (
  data: Omit<StudentDetail, 'classInfo' | 'parentList' | 'cardList'> & { parentId: Id; relation?: Id },
) => requestClient({ url: eduUrl`/v1/contact/students/${data.id}/info`, method: 'patch', data });

export const studentChangeClass = (data: { students: { studentId: Id; newClassId: Id }[] }) =>
  requestClient({ url: eduUrl`/v1/contact/students/shift`, method: 'patch', data });

export const studentLeaveSchool = (data: { ids: Id[]; reason: string }) =>
  requestClient({ url: eduUrl`/v1/contact/students/leave`, method: 'patch', data });

export const getStudentActivate = question(
  () => ({ url: eduUrl`/v1/contact/student/activate`, method: 'get' }),
  (count: ActivationCount) => count,
);

export const getParentDetail = question(
  ({ id, studentId }: { id: Id; studentId: Id }) => ({
    url: eduUrl`/v1/contact/parents/${id}/sid/${studentId}`,
    method: 'get',
  }),
  filled<FamilyMember & { classInfo: ClassInfo }>,
);

export const updateParent = (data: NewFamilyMember & { id: Id; stuId: Id }) =>
  requestClient({ url: eduUrl`/v1/contact/parents/${data.id}`, method: 'put', data });

export const editParentInfo = (data: { id: Id; name: string; avatar: string }) =>
  requestClient({ url: eduUrl`/v1/contact/parent/${data.id}/base`, method: 'patch', data });

/** `sid` and `name` are the child's. Succeeds even when some were refused: the answer tells which. */
export const batchAddParentInfo = (data: { sid: Id; name: string; parentList: ParentDraft[]; source: 3 }) =>
  requestClient<{ failList?: { mobile: string; reason: string }[] | null } | null>({
    url: eduUrl`/v1/contact/parent/batch`,
    method: 'post',
    data,
  }).then((answer) => answer?.failList ?? []);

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
  filled<StaffDetail>,
);

/** `role` and `department` are the names that go with the ids. A list that is left out stays as it is. */
export type StaffForm = Pick<StaffDetail, 'name' | 'title' | 'mobile' | 'gender' | 'entryDate'> & {
  reCode: '86';
  role: string;
  department: string;
  roleId: Id;
  deptIds: Id[];
  classIds?: Id[];
  cardList?: string[];
};

export const addTeacher = (data: StaffForm) => requestClient({ url: eduUrl`/v1/contact/staff`, method: 'post', data });

export const updateTeacher = (data: StaffForm & { id: Id }) =>
  requestClient({ url: eduUrl`/v1/contact/staff/${data.id}`, method: 'patch', data });

/** What staff may change of their own record. */
export const editTeacherInfo = (
  data: Omit<StaffDetail, 'title' | 'mobile' | 'role' | 'deptList' | 'teachList' | 'cardList'>,
) => requestClient({ url: eduUrl`/v1/contact/staff/${data.id}/base`, method: 'patch', data });

export const teacherChangeClass = (data: { staff_ids: Id[]; class_ids: Id[] }) =>
  requestClient({ url: eduUrl`/v1/contact/staff/class/batch`, method: 'patch', data });

/** Succeeds even when some could not leave: the answer tells which. */
export const teacherLeaveSchool = (data: { ids: Id[]; leaveTime: number; reason: string }) =>
  requestClient<{ failureList?: { name: string; reason: string }[] | null } | null>({
    url: eduUrl`/v1/contact/staff/leave`,
    method: 'patch',
    data,
  }).then((answer) => answer?.failureList ?? []);

export const getTeacherActivate = question(
  () => ({ url: eduUrl`/v1/contact/staff/activate`, method: 'get' }),
  (count: ActivationCount) => count,
);

/** The staff who have never signed in. */
export const getUnactivated = question(
  () => ({ url: eduUrl`/v1/contact/staff/unactivated`, method: 'get' }),
  listOf<StaffRow>,
);

/** The roles one can have in a family group. */
export const getSchoolRole = question(
  () => ({
    url: eduUrl`/v1/contact/institution/familyGroup`,
    method: 'get',
  }),
  ({ list }: { list: { id: Id; name: string }[] }) => list,
);

type SchoolName = { instId: Id; instName: string };
type ClassName = { classId: Id; className: string };

/** The code by which staff join the school. */
export const getSchoolQrcode = question(
  (params: SchoolName) => ({ url: eduUrl`/v1/contact/scan/school/qrCode`, method: 'get', params }),
  (code: { qrCode: string }) => code,
);

/** The code by which families join a class. */
export const getClassQrcode = question(
  (params: SchoolName & ClassName) => ({ url: eduUrl`/v1/contact/scan/class/qrCode`, method: 'get', params }),
  (code: { qrCode: string }) => code,
);

/** Either code as a picture, in a "data:image/png;base64," address. */
export const getQRcodeBase64 = question(
  (params: SchoolName & Partial<ClassName>) => ({ url: webUrl`/api/invite/qrcode`, method: 'get', params }),
  ({ data }: { data: string }) => data,
);

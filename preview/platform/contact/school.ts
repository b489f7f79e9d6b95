import { refuse } from '../router.ts';
import { perWorld, type World } from '../world.ts';
import { makeSchool } from './seeds.ts';

export type School = {
  id: number;
  name: string;
  grades: Grade[];
  departments: Department[];
  roles: Role[];
  students: Map<number, Student>;
  parents: Map<number, Parent>;
  staff: Map<number, Staff>;
  nextId(): number;
};

export type Class = { id: number; name: string };
export type Grade = { id: number; name: string; classes: Class[] };
export type Department = { id: number; name: string; children: Department[] };
export type Role = { id: number; roleName: string; isAdmin: 0 | 1 };

type Person = {
  id: number;
  /** The name under which one signs in as this person. */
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

export const school = perWorld(makeSchool);

export const relations =
  '爸爸 妈妈 爷爷 奶奶 外公 外婆 伯父 伯母 叔叔 婶婶 姑父 姑母 舅舅 舅妈 姐姐 哥哥 嫂嫂 姨妈 姑丈 其他亲属'
    .split(' ')
    .map((name, index) => ({ id: index + 1, name }));

export const findStudent = (world: World, id: number | string) =>
  school(world).students.get(Number(id)) ?? refuse(404, '该学生不存在或已离园');
export const findParent = (world: World, id: number | string) =>
  school(world).parents.get(Number(id)) ?? refuse(404, '该家长不存在');
export const findStaff = (world: World, id: number | string) =>
  school(world).staff.get(Number(id)) ?? refuse(404, '该教职工不存在或已离职');

export const allClasses = (world: World) =>
  school(world).grades.flatMap((grade) => grade.classes.map((one) => ({ ...one, grade })));

export const findClass = (world: World, id: number) =>
  allClasses(world).find((one) => one.id === id) ?? refuse(400, '该班级不存在');

export const allDepartments = (world: World) => school(world).departments.flatMap(withBelow);
const withBelow = (one: Department): Department[] => [one, ...one.children.flatMap(withBelow)];

/** The children who are in a class; those of a new school still wait for one. */
export const enrolled = (world: World) => [...school(world).students.values()].filter(({ classId }) => classId > 0);

export const studentsOf = (world: World, classId: number) =>
  enrolled(world).filter((student) => student.classId === classId);

/** A child counts as activated once someone of the family has signed in. */
export const isActivated = (world: World, student: Student) =>
  student.family.some(({ parentId }) => (school(world).parents.get(parentId)?.lastLoginTime ?? 0) > 0);

export function activation(world: World, students: Student[]) {
  const activatedCount = students.filter((student) => isActivated(world, student)).length;
  return { activatedCount, unactivateCount: students.length - activatedCount };
}

import type { PersonKey } from '../core/account.ts';
import { refuse } from '../core/reply.ts';
import { perWorld, type World } from '../core/world.ts';
import type { Department, Relative, Staff, Student } from './records.ts';
import { makeSchool } from './seeds.ts';

export const school = perWorld(makeSchool);

export const relations =
  '爸爸 妈妈 爷爷 奶奶 外公 外婆 伯父 伯母 叔叔 婶婶 姑父 姑母 舅舅 舅妈 姐姐 哥哥 嫂嫂 姨妈 姑丈 其他亲属 其他亲属'
    .split(' ')
    .map((name, index) => ({ id: index + 1, name }));

export const findStudent = (world: World, id: number | string) =>
  school(world).students.get(Number(id)) ?? refuse(404, '该学生不存在或已离园');
export const findParent = (world: World, id: number | string) =>
  school(world).parents.get(Number(id)) ?? refuse(404, '该家长不存在');
export const findStaff = (world: World, id: number | string) =>
  school(world).staff.get(Number(id)) ?? refuse(404, '该教职工不存在或已离职');

/** The parent or the member of staff with that key, or undefined after they have left. */
export function userOf(world: World, key: PersonKey) {
  const { parents, staff } = school(world);
  const [kind, id] = key.split(' ');
  return (kind === 'parent' ? parents : staff).get(Number(id));
}

export const isAdmin = (world: World, { roleId }: Pick<Staff, 'roleId'>) =>
  school(world).roles.some((role) => role.id === roleId && role.isAdmin);

export const allClasses = (world: World) =>
  school(world).grades.flatMap((grade) => grade.classes.map((one) => ({ ...one, grade })));

export const findClass = (world: World, id: number) =>
  allClasses(world).find((one) => one.id === id) ?? refuse(400, '该班级不存在');

export const allDepartments = (world: World) => school(world).departments.flatMap(withChildren);
const withChildren = (one: Department): Department[] => [one, ...one.children.flatMap(withChildren)];

/** The id of a class or a person, by name. */
export function idOf(world: World, name: string) {
  const { students, parents, staff } = school(world);
  const all = [...allClasses(world), ...students.values(), ...parents.values(), ...staff.values()];
  return all.find((one) => one.name === name)?.id ?? refuse(404, `Nobody and no class is called ${name}`);
}

/** The children who are in a class; those of a new school still wait for one. */
export const enrolled = (world: World) => [...school(world).students.values()].filter(({ classId }) => classId > 0);

export const studentsOf = (world: World, classId: number) =>
  enrolled(world).filter((student) => student.classId === classId);

export const teachersOf = (world: World, classId: number) =>
  [...school(world).staff.values()].filter(({ classIds }) => classIds.includes(classId));

/** Whether the preview can sign in as someone of a family. */
export const familyHasAccount = (world: World, family: Relative[]) =>
  family.some(({ parentId }) => school(world).parents.get(parentId)?.account !== undefined);

/** A child counts as activated once someone of the family has signed in. */
export const isActivated = (world: World, student: Student) =>
  student.family.some(({ parentId }) => (school(world).parents.get(parentId)?.lastLoginTime ?? 0) > 0);

export function activation(world: World, students: Student[]) {
  const activatedCount = students.filter((student) => isActivated(world, student)).length;
  return { activatedCount, unactivateCount: students.length - activatedCount };
}

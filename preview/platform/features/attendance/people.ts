import { moment } from '../../core/calendar.ts';
import { oneOf } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import type { Asker } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { chosenChild, classInfo, ownStudent } from '../../school/family.ts';
import type { Staff, Student } from '../../school/records.ts';
import { allClasses, allDepartments, enrolled, findStaff, school } from '../../school/school.ts';
import type { Person, Role } from './records.ts';

/** The field by which requests say whether they are about staff or children. */
export const role = oneOf('人员类型', [1, 2]);

const dateOf = (time: number) => moment(time).format('YYYY-MM-DD');

export function childAsPerson(world: World, student: Student): Person {
  const { id, name, avatar, entryDate, classId } = student;
  const { className, gradeName } = classInfo(world, student);
  return { role: 2, id, name, avatar, classId, className, gradeName, entryDate: dateOf(entryDate) };
}

export function colleagueAsPerson(world: World, { id, name, avatar, entryDate, deptIds }: Staff): Person {
  const className = allDepartments(world).find((one) => deptIds.includes(one.id))?.name ?? '';
  return { role: 1, id, name, avatar, classId: 0, className, gradeName: '', entryDate: dateOf(entryDate) };
}

/** The classes whose attendance a colleague sees: teachers see their own, the principal and staff without a class see all. */
export function visibleClasses({ world, user }: Asker) {
  const { classIds } = findStaff(world, user.userInfo.teacherId);
  const seesAll = user.userInfo.userRole === '2' || classIds.length === 0;
  return allClasses(world).filter(({ id }) => seesAll || classIds.includes(id));
}

/** The people whom a member of staff sees, filtered by a search. An empty list doesn't filter. */
export function peopleOf(
  asker: Asker,
  role: Role,
  { keyword = '', classIds = [], userIds = [] }: { keyword?: string; classIds?: number[]; userIds?: number[] } = {},
): Person[] {
  const { world } = asker;
  const isFound = ({ id, name }: { id: number; name: string }) =>
    name.includes(keyword) && (userIds.length === 0 || userIds.includes(id));
  if (role === 1) {
    return [...school(world).staff.values()].filter(isFound).map((member) => colleagueAsPerson(world, member));
  }
  const visible = new Set(visibleClasses(asker).map(({ id }) => id));
  const isInClass = ({ classId }: Student) =>
    visible.has(classId) && (classIds.length === 0 || classIds.includes(classId));
  return enrolled(world)
    .filter((student) => isInClass(student) && isFound(student))
    .map((student) => childAsPerson(world, student));
}

/** Returns the person of that id; refuses a user who may not see them. */
export function personOf(asker: Asker, role: Role, id: number): Person {
  if (role === 2) return childAsPerson(asker.world, ownStudent(asker, id));
  if (asker.user.app !== 'teacher') refuse(403, '只能查看自己的孩子');
  return colleagueAsPerson(asker.world, findStaff(asker.world, id));
}

/** The person whose attendance the user sees as their own: for staff themselves, for a parent the chosen child. */
export function userAsPerson({ world, user }: Asker): Person {
  if (user.app === 'teacher') return colleagueAsPerson(world, findStaff(world, user.userInfo.teacherId));
  return childAsPerson(world, chosenChild(world, user) ?? refuse(400, '请先添加孩子'));
}

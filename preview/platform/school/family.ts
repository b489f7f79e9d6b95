import type { Account, PersonKey } from '../core/account.ts';
import { mobile, oneOf, optional, text } from '../core/fields.ts';
import { refuse } from '../core/reply.ts';
import type { Asker } from '../core/router.ts';
import type { World } from '../core/world.ts';
import type { Relative, Student } from './records.ts';
import { allClasses, findParent, findStudent, relations, school } from './school.ts';

/** Staff may see every child, parents only their own. */
export const maySee = ({ user }: Asker, student: Student) =>
  user.app === 'teacher' || student.family.some(({ parentId }) => String(parentId) === user.userInfo.parentId);

/** Returns the child of that id; refuses a user who may not see it. */
export function ownStudent(asker: Asker, id: number | string): Student {
  const student = findStudent(asker.world, id);
  return maySee(asker, student) ? student : refuse(403, '只能查看自己的孩子');
}

/** The child that a parent has chosen in the host. */
export const chosenChild = (world: World, { userInfo }: Account) =>
  school(world).students.get(Number(userInfo.studentId));

/** The relatives of that child, the parent among them. */
export const familyOf = (world: World, user: Account) => chosenChild(world, user)?.family ?? [];

export const parentKeys = (family: Relative[]) => family.map(({ parentId }): PersonKey => `parent ${parentId}`);

export function classInfo(world: World, { classId }: Student) {
  const found = allClasses(world).find(({ id }) => id === classId);
  return {
    classId,
    className: found?.name ?? '',
    gradeId: found?.grade.id ?? 0,
    gradeName: found?.grade.name ?? '',
  };
}

/** A relative as the family list shows them. */
export function memberOf(world: World, { parentId, relation, isFirst }: Relative) {
  const { id, name, avatar, mobile, lastLoginTime } = findParent(world, parentId);
  return { id, name, avatar, mobile, relation, isFirst, isActivated: lastLoginTime > 0 ? 1 : 0, lastLoginTime };
}

/** The fields of a request that adds a relative to a family. */
export const newRelative = {
  name: optional(text('家长姓名', 20), ''),
  mobile: mobile('家长手机号码'),
  relation: oneOf(
    '亲属关系',
    Array.from({ length: 21 }, (_, index) => index + 1),
  ),
};

export type NewRelative = { name: string; mobile: string; relation: number };

/** Adds a relative to a child's family; reuses a parent with that mobile number. Returns why it can't, or undefined. */
export function addRelative(
  world: World,
  student: Student,
  { name, mobile, relation }: NewRelative,
): string | undefined {
  const { parents, nextIds } = school(world);
  const existing = [...parents.values()].find((parent) => parent.mobile === mobile);
  if (existing && student.family.some(({ parentId }) => parentId === existing.id)) return '该手机号已在亲友团中';
  const parentName = name || student.name + (relations[relation - 1]?.name ?? '家长');
  const parent = existing ?? { id: nextIds.parent(), name: parentName, avatar: '', mobile, lastLoginTime: 0 };
  parents.set(parent.id, parent);
  student.family.push({ parentId: parent.id, relation, isFirst: student.family.length === 0 ? 1 : 0 });
}

/*
 * Builds the account objects of a world from its school records on each call, so a changed record
 * shows up in the next result without any syncing. People without an account name are left out.
 * Both lookups, by name and by token, search such a freshly built list. The logins do persist
 * between calls: building an account creates its token if there is none yet, so even a lookup can
 * add logins.
 */
import type { Account } from '../core/account.ts';
import { refuse } from '../core/reply.ts';
import type { World } from '../core/world.ts';
import { loginOf } from './logins.ts';
import { permissionsOf } from './permissions.ts';
import type { Parent, Staff } from './records.ts';
import { allClasses, relations, school } from './school.ts';

/** The accounts of a world with the current names and pictures of their people, parents first. */
export function accountsOf(world: World): Account[] {
  const { parents, staff } = school(world);
  return [
    ...[...parents.values()].flatMap((parent) => (parent.account ? parentAccount(world, parent, parent.account) : [])),
    ...[...staff.values()].flatMap((member) => (member.account ? staffAccount(world, member, member.account) : [])),
  ];
}

export const accountOf = (world: World, name: string) =>
  accountsOf(world).find((account) => account.name === name) ?? refuse(404, `No account ${name}`);

/** The account that a token belongs to, or undefined if the token is no longer valid. */
export const accountByToken = (world: World, token = '') =>
  accountsOf(world).find(({ deviceInfo }) => deviceInfo.Authorization === token);

function parentAccount(world: World, parent: Parent, name: string): Account {
  // The order of the students map carries over, which decides both the order of names in the label
  // and the fallback child.
  const children = [...school(world).students.values()].filter(({ family }) =>
    family.some(({ parentId }) => parentId === parent.id),
  );
  const { token, childId } = loginOf(world, name);
  // A `childId` that isn't among this parent's children falls back to the first child. Without
  // children this stays undefined, and the student fields become empty strings.
  const child = children.find(({ id }) => id === childId) ?? children[0];
  // The relation to the chosen child alone goes into the label, even though the label names all
  // the children.
  const relation = child?.family.find(({ parentId }) => parentId === parent.id)?.relation;
  const relationName = relations.find(({ id }) => id === relation)?.name;
  const names = children.map((one) => one.name).join('、');
  const note = { joint: '（联合会员）', audit: '（审核账号）' }[name] ?? '';
  return {
    name,
    label: `${relationName ? `${names}的${relationName}` : '家长'} ${parent.name}${note}`,
    app: 'parent',
    userInfo: {
      ...commonUserInfo(world, parent),
      userRole: '1',
      isAuditAccount: name === 'audit',
      parentId: String(parent.id),
      parentName: parent.name,
      studentId: String(child?.id ?? ''),
      studentName: child?.name ?? '',
      jointMode: name === 'joint' ? 1 : 0,
    },
    deviceInfo: deviceInfo(token, '3'),
    permissions: [],
    children: children.map(({ id, name }) => ({ id, name })),
  };
}

function staffAccount(world: World, member: Staff, name: string): Account {
  const role = school(world).roles.find(({ id }) => id === member.roleId);
  // Names follow the order of `allClasses`, not of `classIds`. A 主班老师 of 小一班 gets the label
  // "小一班主班老师 张雨婷"; without classes it starts with the role.
  const classNames = allClasses(world)
    .filter(({ id }) => member.classIds.includes(id))
    .map((one) => one.name);
  return {
    name,
    label: `${classNames.join('、')}${role?.roleName ?? '教职工'} ${member.name}`,
    app: 'teacher',
    userInfo: {
      ...commonUserInfo(world, member),
      userRole: role?.isAdmin ? '2' : '3',
      teacherId: String(member.id),
      teacherName: member.name,
    },
    deviceInfo: deviceInfo(loginOf(world, name).token, '2'),
    permissions: permissionsOf(role?.roleName),
    children: [],
  };
}

/**
 * Spread this first: the blanks and zeros are defaults that the parent's or teacher's own fields
 * then override.
 */
const commonUserInfo = (world: World, { avatar, mobile }: Parent | Staff) => ({
  isAuditAccount: false,
  instId: String(school(world).id),
  instName: school(world).name,
  parentId: '',
  parentName: '',
  teacherId: '',
  teacherName: '',
  avatar,
  mobile,
  studentId: '',
  studentName: '',
  jointMode: 0,
  isLimitBindCard: 0,
});

/**
 * `appType` is not the `userRole`: parents have app type 3 and role 1, staff app type 2 and role 2
 * or 3.
 */
const deviceInfo = (Authorization: string, appType: string): Account['deviceInfo'] => ({
  Authorization,
  Version: '6.2.0',
  'App-Type': appType,
  Env: 'prod',
  'Accept-Language': 'zh_CN',
});

import { randomBytes } from 'node:crypto';
import { allClasses, type Parent, relations, type Staff, school } from './contact/school.ts';
import { permissionsOf } from './permissions.ts';
import { perWorld, type World } from './world.ts';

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
};

/** The accounts of a world with what their people are called and look like now, parents first. */
export function accountsOf(world: World): Account[] {
  const { parents, staff } = school(world);
  return [
    ...[...parents.values()].flatMap((parent) => (parent.account ? parentAccount(world, parent, parent.account) : [])),
    ...[...staff.values()].flatMap((member) => (member.account ? staffAccount(world, member, member.account) : [])),
  ];
}

/** The id of a parent or a member of staff, as the school's own records have it. */
export const userIdOf = ({ userInfo }: Account) => Number(userInfo.parentId || userInfo.teacherId);

/** Tokens are true secrets, so that a test can prove that no log holds them. */
const tokens = perWorld(() => new Map<string, string>());

function tokenOf(world: World, name: string) {
  const token = tokens(world).get(name) ?? `token-${world.number}-${randomBytes(24).toString('base64url')}`;
  tokens(world).set(name, token);
  return token;
}

function parentAccount(world: World, parent: Parent, name: string): Account {
  const children = [...school(world).students.values()].filter(({ family }) =>
    family.some(({ parentId }) => parentId === parent.id),
  );
  const [child] = children;
  const relation = child?.family.find(({ parentId }) => parentId === parent.id)?.relation;
  const called = relations.find(({ id }) => id === relation)?.name;
  const names = children.map((one) => one.name).join('、');
  const kind = { joint: '（联合会员）', audit: '（审核账号）' }[name] ?? '';
  return {
    name,
    label: `${called ? `${names}的${called}` : '家长'} ${parent.name}${kind}`,
    app: 'parent',
    userInfo: {
      ...common(world, parent),
      userRole: '1',
      isAuditAccount: name === 'audit',
      parentId: String(parent.id),
      parentName: parent.name,
      studentId: String(child?.id ?? ''),
      studentName: child?.name ?? '',
      jointMode: name === 'joint' ? 1 : 0,
    },
    deviceInfo: deviceInfo(tokenOf(world, name), '3'),
    permissions: [],
  };
}

function staffAccount(world: World, member: Staff, name: string): Account {
  const role = school(world).roles.find(({ id }) => id === member.roleId);
  const taught = allClasses(world)
    .filter(({ id }) => member.classIds.includes(id))
    .map((one) => one.name);
  return {
    name,
    label: `${taught.join('、')}${role?.roleName ?? '教职工'} ${member.name}`,
    app: 'teacher',
    userInfo: {
      ...common(world, member),
      userRole: role?.isAdmin ? '2' : '3',
      teacherId: String(member.id),
      teacherName: member.name,
    },
    deviceInfo: deviceInfo(tokenOf(world, name), '2'),
    permissions: permissionsOf(role?.roleName),
  };
}

const common = (world: World, { avatar, mobile }: Parent | Staff) => ({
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

const deviceInfo = (Authorization: string, appType: string): Account['deviceInfo'] => ({
  Authorization,
  Version: '6.2.0',
  'App-Type': appType,
  Env: 'prod',
  'Accept-Language': 'zh_CN',
});

import { type PersonKey, userIdOf, userKeyOf } from '../../core/account.ts';
import { refuse } from '../../core/reply.ts';
import type { Call } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { findStaff, isAdmin, school, userOf } from '../../school/school.ts';
import { attendance } from './attendance.ts';
import { personOf } from './people.ts';
import type { FillCard, Leave, Person } from './records.ts';

/** A state's code is its index. Rejected and withdrawn have different codes in the two lists. */
const leaveStates: Leave['state'][] = ['pending', 'approved', 'rejected', 'withdrawn', 'cancelled'];
const fillCardStates: FillCard['state'][] = ['pending', 'approved', 'withdrawn', 'rejected', 'expired'];

export const isLeave = (application: Leave | FillCard): application is Leave => 'leaveMins' in application;

export const statusOf = (application: Leave | FillCard) =>
  isLeave(application) ? leaveStates.indexOf(application.state) : fillCardStates.indexOf(application.state);

export const timeNow = (world: World) => world.now().format('YYYY-MM-DD HH:mm:ss');

/** The fields that every new application has. */
export function newApplication({ world, user }: Call, { role, id }: Person, auditId: number) {
  return {
    id: attendance(world).nextId(),
    ...{ role, userId: id, applicant: userKeyOf(user), auditId },
    ...{ state: 'pending' as const, rejectReason: '', createTime: timeNow(world), auditTime: '' },
    readBy: new Set<number>(),
  };
}

/** Checks the approver whom the user has chosen: for a child one of its teachers, for staff a colleague. */
export function approverOf({ world, user }: Call, person: Person, auditId: number): number {
  const approver = findStaff(world, auditId);
  if (userKeyOf(user) === `staff ${approver.id}`) refuse(400, '审批人不能选择自己');
  if (person.role === 2 && !approver.classIds.includes(person.classId)) refuse(400, '请选择孩子的老师审批');
  return approver.id;
}

/** Whether a colleague gets a copy of an application: the principal does, and for a child its other teachers. */
export function isCopiedTo(world: World, { role, userId, applicant, auditId }: Leave | FillCard, staffId: number) {
  if (staffId === auditId || applicant === `staff ${staffId}`) return false;
  const member = findStaff(world, staffId);
  const classId = role === 2 ? school(world).students.get(userId)?.classId : undefined;
  return isAdmin(world, member) || (classId !== undefined && member.classIds.includes(classId));
}

/** Finds an application in a list; refuses a user who has nothing to do with it. */
export function findApplication<Kind extends Leave | FillCard>(call: Call, list: Kind[], id: number): Kind {
  const { world, user } = call;
  const found = list.find((one) => one.id === id) ?? refuse(404, '该申请不存在');
  const userId = userIdOf(user);
  if (user.app === 'parent') personOf(call, found.role, found.userId);
  else if (found.applicant !== userKeyOf(user) && found.auditId !== userId && !isCopiedTo(world, found, userId)) {
    refuse(403, '您无权查看该申请');
  }
  return found;
}

/** Approves or rejects a pending application, which only its approver can do. */
export function decide(
  { world, user }: Call,
  application: Leave | FillCard,
  { isAgreed, rejectReason }: { isAgreed: boolean; rejectReason: string },
) {
  if (application.auditId !== userIdOf(user)) refuse(403, '只有审批人可以审批');
  if (application.state !== 'pending') refuse(400, '该申请已处理');
  application.state = isAgreed ? 'approved' : 'rejected';
  application.rejectReason = rejectReason;
  application.auditTime = timeNow(world);
}

/** An applicant or an approver, as the details of an application show them. */
export function describeUser(world: World, key: PersonKey) {
  const { id = 0, name = '', avatar = '' } = userOf(world, key) ?? {};
  return { id, name, avatar };
}

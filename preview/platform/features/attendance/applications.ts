import { userIdOf } from '../../core/account.ts';
import { refuse } from '../../core/reply.ts';
import type { Call } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { ownStudent } from '../../school/family.ts';
import { findStaff, isAdmin, school } from '../../school/school.ts';
import { attendance } from './attendance.ts';
import type { FillCard, Leave, Person } from './records.ts';

/** The places of the states are their codes: refused and withdrawn have swapped theirs. */
const leaveStates: Leave['state'][] = ['pending', 'approved', 'rejected', 'withdrawn', 'cancelled'];
const fillCardStates: FillCard['state'][] = ['pending', 'approved', 'withdrawn', 'rejected', 'expired'];

export const isLeave = (application: Leave | FillCard): application is Leave => 'leaveMins' in application;

export const statusOf = (application: Leave | FillCard) =>
  isLeave(application) ? leaveStates.indexOf(application.state) : fillCardStates.indexOf(application.state);

export const timeNow = (world: World) => world.now().format('YYYY-MM-DD HH:mm:ss');

/** What an application is made of, whatever it asks. */
export function newApplication({ world, user }: Call, { role, id }: Person, auditId: number) {
  return {
    id: attendance(world).nextId(),
    ...{ role, userId: id, applicantId: userIdOf(user), auditId },
    ...{ state: 'pending' as const, rejectReason: '', createTime: timeNow(world), auditTime: '' },
    readBy: new Set<number>(),
  };
}

/** Whom the user has chosen to decide: a teacher of the child, or a colleague. */
export function approverOf({ world, user }: Call, person: Person, auditId: number): number {
  const approver = findStaff(world, auditId);
  if (approver.id === userIdOf(user)) refuse(400, '审批人不能选择自己');
  if (person.role === 2 && !approver.classIds.includes(person.classId)) refuse(400, '请选择孩子的老师审批');
  return approver.id;
}

/** Who is told of an application without having to decide: the principal, and of a child the other teachers. */
export function isCopiedTo(world: World, { role, userId, applicantId, auditId }: Leave | FillCard, staffId: number) {
  if (staffId === auditId || staffId === applicantId) return false;
  const member = findStaff(world, staffId);
  const classId = role === 2 ? school(world).students.get(userId)?.classId : undefined;
  return isAdmin(world, member) || (classId !== undefined && member.classIds.includes(classId));
}

/** Takes one application out of a list, if it concerns the one who asks. */
export function findApplication<Kind extends Leave | FillCard>({ world, user }: Call, list: Kind[], id: number): Kind {
  const found = list.find((one) => one.id === id) ?? refuse(404, '该申请不存在');
  const userId = userIdOf(user);
  if (user.app === 'parent' && found.role === 2) ownStudent({ world, user }, found.userId);
  else if (![found.applicantId, found.auditId].includes(userId) && !isCopiedTo(world, found, userId)) {
    refuse(403, '您无权查看该申请');
  }
  return found;
}

/** Decides a pending application in the name of its approver. */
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

/** A parent or a member of staff, as applicant or approver. */
export function nameAndFace(world: World, id: number) {
  const { parents, staff } = school(world);
  const { name = '', avatar = '' } = parents.get(id) ?? staff.get(id) ?? {};
  return { name, avatar };
}

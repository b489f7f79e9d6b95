import { userIdOf, userKeyOf } from '../../core/account.ts';
import { dateTime, id, list, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, route, staffRoute } from '../../core/router.ts';
import {
  approverOf,
  decide,
  describeUser,
  findApplication,
  newApplication,
  statusOf,
  timeNow,
} from './applications.ts';
import { attendance } from './attendance.ts';
import { peopleOf, personOf, role, userAsPerson } from './people.ts';
import type { Leave, Person, Role } from './records.ts';
import { slotsOf, workMinutes } from './shifts.ts';

const symptoms = ['发热', '咳嗽', '腹泻', '呕吐', '皮疹', '手足口病', '水痘', '其他'].map((title, index) => ({
  id: index + 1,
  title,
}));

/** The codes of leaves begin at 1. */
const leaveTypes = ['事假', '病假', '其他', '婚假', '年假', '产假', '出差', '培训', '会议'].map((title, index) => ({
  id: index + 1,
  title,
  attach: [],
}));

const typesFor = (role: Role) =>
  role === 1 ? leaveTypes : leaveTypes.slice(0, 3).map((one) => (one.id === 2 ? { ...one, attach: symptoms } : one));

const roleOf = ({ user }: Call): Role => (user.app === 'parent' ? 2 : 1);
const times = { startTime: dateTime('开始时间'), endTime: dateTime('结束时间') };

const form = {
  ...times,
  type: id('请假类型'),
  reason: optional(text('请假事由', 100), ''),
  reasonFile: optional(text('图片'), ''),
  diseaseType: optional(id('病症'), 0),
};

export const leaveRoutes = [
  route('get', '/v1/affairs/attendance/leave/type', ({ query }) => ({
    data: typesFor(read(query, { roleId: role }).roleId),
  })),

  /** Unlike the other routes, this one answers without `data`. */
  route('get', '/v1/affairs/attendance/leave/range', (call) => {
    const slots = slotsOf(roleOf(call));
    return { startTime: slots[0]?.time, endTime: slots.at(-1)?.time };
  }),

  route('get', '/v1/affairs/attendance/leave/mins', (call) => {
    const { startTime, endTime } = read(call.query, times);
    return { data: { minutes: workMinutes(roleOf(call), startTime, endTime) } };
  }),

  route('post', '/v1/affairs/attendance/leave/apply', (call) => {
    const { auditId, ...leave } = read(call.body, { ...form, auditId: id('审批人') });
    const person = userAsPerson(call);
    return addLeaves(call, [person], leave, approverOf(call, person, auditId));
  }),

  /** Staff enter leaves for children, which need no approval. */
  staffRoute('post', '/v1/affairs/attendance/leave/batch/apply', (call) => {
    const { leaveUser, ...leave } = read(call.body, { ...form, leaveUser: list('宝贝', id('宝贝')) });
    const children = peopleOf(call, 2, { userIds: leaveUser });
    if (children.length < leaveUser.length || leaveUser.length === 0) refuse(403, '只能为任教班级的宝贝请假');
    return addLeaves(call, children, leave);
  }),

  route('get', '/v1/affairs/attendance/leave/detail', (call) => {
    const leave = findLeave(call, read(call.query, { leaveId: id('请假申请') }).leaveId);
    const { name, avatar, gradeName, className } = personOf(call, leave.role, leave.userId);
    const applicant = describeUser(call.world, leave.applicant);
    const approver = describeUser(call.world, `staff ${leave.auditId}`);
    const { id: leaveId, type, startTime, endTime, leaveMins, reason, rejectReason, createTime, auditTime } = leave;
    return {
      data: {
        ...{ id: leaveId, status: statusOf(leave), type, startTime, endTime, leaveMins, reason, rejectReason },
        ...{ createTime, auditTime, diseaseType: leave.symptom, reasonFile: leave.picture },
        ...{ leaveName: name, leaveAvatar: avatar, deptName: gradeName, className },
        ...{ applyId: applicant.id, applyName: applicant.name, applyAvatar: applicant.avatar },
        ...{ auditId: leave.auditId, auditName: approver.name, auditAvatar: approver.avatar },
      },
    };
  }),

  staffRoute('put', '/v1/affairs/attendance/leave/approval', (call) => {
    const {
      id: leaveId,
      status,
      rejectReason,
    } = read(call.body, {
      id: id('请假申请'),
      status: oneOf('审批结果', [1, 2]),
      rejectReason: optional(text('拒绝原因', 500), ''),
    });
    decide(call, findLeave(call, leaveId), { isAgreed: status === 1, rejectReason });
  }),

  /** The applicant withdraws a pending leave. An approved leave is cancelled by its approver, a child's by any teacher. */
  route('put', '/v1/affairs/attendance/leave/undo', (call) => {
    const leave = findLeave(call, read(call.body, { id: id('请假申请') }).id);
    if (leave.state === 'pending' && leave.applicant === userKeyOf(call.user)) leave.state = 'withdrawn';
    else if (leave.state !== 'approved') refuse(400, '该申请已处理或您无权撤销');
    else if (call.user.app === 'teacher' && (leave.role === 2 || leave.auditId === userIdOf(call.user)))
      leave.state = 'cancelled';
    else refuse(403, '只有审批人可以销假');
  }),
];

const findLeave = (call: Call, id: number) => findApplication(call, attendance(call.world).leaves, id);

type Form = Pick<Leave, 'type' | 'startTime' | 'endTime' | 'reason'> & { reasonFile: string; diseaseType: number };

/** Adds a leave for each person, except those who already have one at that time: their names are returned. */
function addLeaves(call: Call, people: Person[], { reasonFile, diseaseType, ...fields }: Form, auditId?: number) {
  const { leaves } = attendance(call.world);
  if (fields.startTime >= fields.endTime) refuse(400, '开始时间需要小于结束时间');
  const activeLeaves = leaves.filter(
    ({ state, startTime, endTime }) =>
      (state === 'pending' || state === 'approved') && startTime < fields.endTime && fields.startTime < endTime,
  );
  const hasLeave = ({ role, id }: Person) => activeLeaves.some((leave) => leave.role === role && leave.userId === id);
  for (const person of people) {
    if (hasLeave(person)) continue;
    leaves.push({
      ...newApplication(call, person, auditId ?? userIdOf(call.user)),
      ...fields,
      ...(auditId === undefined && { state: 'approved', auditTime: timeNow(call.world) }),
      picture: reasonFile,
      symptom: symptoms.find(({ id }) => id === diseaseType)?.title ?? '',
      leaveMins: workMinutes(person.role, fields.startTime, fields.endTime),
    });
  }
  return { data: people.filter(hasLeave).map(({ name }) => ({ name })) };
}

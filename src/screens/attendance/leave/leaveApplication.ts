import { kinds } from '#/screens/attendance/applications/applicationStatus';
import type { Application, Viewer } from '#/screens/attendance/applications/detail/application';
import type { LeaveDetail } from '#/screens/attendance/requests/leave';
import { isStaffMember, isUser } from '#/store/userStore';
import { leaveTypeFilter } from '#/utils/codeTables';
import { leaveHours } from './leaveHours';

/** A leave as one user sees it. */
export function leaveApplication(leave: LeaveDetail, user: Viewer): Application {
  const { id, status } = leave;
  return {
    id,
    type: kinds.leave,
    status,
    username: leave.leaveName,
    className: `${leave.deptName ?? ''}${leave.className ?? ''}`,
    avatar: leave.leaveAvatar,
    facts: [
      ['申请时间：', leave.createTime],
      ['请假类型：', leaveTypeFilter(leave.type)],
      ['开始时间：', leave.startTime],
      ['结束时间：', leave.endTime],
      ['请假时长：', `${leaveHours(leave.leaveMins)}小时`],
      ['请假事由：', symptom(leave.diseaseType) + (leave.reason ?? '')],
      ...(status === 2 ? [['不通过的原因：', leave.rejectReason || '无'] as const] : []),
    ],
    picture: leave.reasonFile ?? '',
    flow: [
      { avator: leave.applyAvatar, state: -1, name: leave.applyName, bizId: leave.applyId },
      { avator: leave.auditAvatar, state: status, name: leave.auditName, bizId: leave.auditId },
    ],
    action: actionFor(leave, user),
  };
}

function actionFor({ status, applyId, auditId }: LeaveDetail, user: Viewer) {
  if (status === 0 && isUser(applyId)(user)) return 'withdraw';
  if (!isStaffMember(auditId)(user)) return undefined;
  return ({ 0: 'decide', 1: 'end' } as const)[status];
}

/** Empty if the platform sends only the symptom's number, which means nothing to users. */
const symptom = (diseaseType?: string | number | null) =>
  Number.isNaN(Number(diseaseType ?? 0)) ? String(diseaseType) : '';

import {
  type ApplicationFields,
  approverProblem,
  emptyFields,
} from '#/screens/attendance/applications/form/applicationFields';
import type { LeaveType } from '#/screens/attendance/requests/leave';
import type { Id } from '#/services/serviceAddresses';

/** The times are "YYYY-MM-DD HH:mm". */
export type LeaveForm = ApplicationFields & {
  type?: LeaveType;
  symptom?: { id: Id; title: string };
  startTime: string;
  endTime: string;
};

const SICK_LEAVE = '2';

/** A new leave on `date`, at its `defaultTimes`, or at `hour` if it has none. The times are empty until these have loaded. */
export function emptyLeave(
  date: string,
  defaultTimes: { startTime?: string; endTime?: string } | undefined,
  type: LeaveType | undefined,
  hour: string,
): LeaveForm {
  const times = defaultTimes?.startTime && defaultTimes.endTime ? defaultTimes : { startTime: hour, endTime: hour };
  return {
    ...emptyFields,
    type,
    symptom: undefined,
    startTime: defaultTimes ? `${date} ${times.startTime}` : '',
    endTime: defaultTimes ? `${date} ${times.endTime}` : '',
  };
}

export const NO_WORKING_TIME = '请假时长为0，无需请假!';

/**
 * `minutes`: the working time that the leave takes, undefined until it is known. `userId`: the applicant, who can't be the
 * approver; undefined if staff enter a leave for children, which needs no approver.
 */
export const checkLeave = (leave: LeaveForm, minutes: number | undefined, userId?: string) => {
  const { type, symptom, startTime, endTime, applyPeople } = leave;
  return {
    type: type ? undefined : '请选择请假类型',
    symptom: String(type?.id) === SICK_LEAVE && type?.attach?.length && !symptom ? '请选择病症!' : undefined,
    endTime: startTime >= endTime ? '开始时间需要小于结束时间!' : minutes === 0 ? NO_WORKING_TIME : undefined,
    applyPeople: userId === undefined ? undefined : approverProblem(applyPeople, userId, '选择审批人'),
  };
};

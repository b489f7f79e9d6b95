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

/** A leave of `date`, once its `range` is known: from and to the times of day in it, or at `hour` where it has none. */
export function emptyLeave(
  date: string,
  range: { startTime?: string; endTime?: string } | undefined,
  type: LeaveType | undefined,
  hour: string,
): LeaveForm {
  const times = range?.startTime && range.endTime ? range : { startTime: hour, endTime: hour };
  return {
    ...emptyFields,
    type,
    symptom: undefined,
    startTime: range ? `${date} ${times.startTime}` : '',
    endTime: range ? `${date} ${times.endTime}` : '',
  };
}

export const NO_WORK = '请假时长为0，无需请假!';

/**
 * `minutes`: how much working time it takes, once that is known. `userId`: who asks for it; a leave that staff give to
 * children needs nobody's consent.
 */
export const checkLeave = (leave: LeaveForm, minutes: number | undefined, userId?: string) => {
  const { type, symptom, startTime, endTime, applyPeople } = leave;
  return {
    type: type ? undefined : '请选择请假类型',
    symptom: String(type?.id) === SICK_LEAVE && type?.attach?.length && !symptom ? '请选择病症!' : undefined,
    endTime: startTime >= endTime ? '开始时间需要小于结束时间!' : minutes === 0 ? NO_WORK : undefined,
    applyPeople: userId === undefined ? undefined : approverProblem(applyPeople, userId, '选择审批人'),
  };
};

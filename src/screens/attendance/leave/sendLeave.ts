import { alert, toast } from '#/kit';
import { leaveApply, leaveApplyMins } from '#/screens/attendance/requests/leave';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { isTeacher } from '#/utils/build';
import { type LeaveForm, NO_WORKING_TIME } from './leaveForm';

/**
 * Sends the user's own leave or, with `children`, one for each of them. Returns false if the leave takes no working time, or if
 * somebody already had a leave at that time; `onPartlySent` is called if the other children got theirs.
 */
export async function sendLeave(
  { type, symptom, startTime, endTime, ...fields }: LeaveForm,
  children: Id[],
  onPartlySent: () => void,
) {
  const leaveMins = await leaveApplyMins({ startTime, endTime });
  if (leaveMins === 0) {
    toast.bottom(NO_WORKING_TIME);
    return false;
  }

  const { reason, images, applyPeople } = fields;
  const leave = {
    type: Number(type?.id),
    startTime: `${startTime}:00`,
    endTime: `${endTime}:00`,
    reason,
    reasonFile: images[0]?.url,
    diseaseType: Number(symptom?.id ?? 0),
  };
  const { data: alreadyOnLeave } =
    children.length > 0
      ? await leaveApply({ ...leave, leaveRole: 2, leaveUser: children }, 'batch/apply')
      : await leaveApply({ ...leave, leaveMins, auditId: applyPeople[1] ?? '' }, 'apply');

  if (Array.isArray(alreadyOnLeave) && alreadyOnLeave.length > 0) {
    const names = alreadyOnLeave.map(({ name }) => name).join(',');
    alert({ content: `${names}已经提交过请假申请！`, actions: [{ text: '知道了' }] });
    if (alreadyOnLeave.length < children.length) onPartlySent();
    return false;
  }
  if (!isTeacher) Analytics.track('signIn_sick-leave_submit_click', { disease_type: symptom?.title });
  return true;
}

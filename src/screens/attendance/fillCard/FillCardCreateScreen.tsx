/*
 * The list of missed punches feeds both the picker and the checks of the form. The first response
 * is kept in state to settle the preselected punch, while the latest one decides whether the
 * chosen punch can still be applied for. `useRecordForm` takes the starting values, the checks and
 * the save function, and the page hands its results to the shared application form.
 */
import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useRequest } from '#/components/requests/useRequest';
import { ApplicationForm } from '#/screens/attendance/applications/form/ApplicationForm';
import { approverProblem, emptyFields } from '#/screens/attendance/applications/form/applicationFields';
import { ChoiceRow } from '#/screens/attendance/applications/form/ChoiceRow';
import { applyFillCard, getFillCardTime, type MissedPunch } from '#/screens/attendance/requests/fillCard';
import { roleOf } from '#/screens/attendance/requests/types';
import { userStore } from '#/store/userStore';
import { filterWeekday } from '#/utils/dates';

/** The date and time of the missed punch to select; by default the first in the list. */
type Params = { fillCardDate: string; fillCardTime: string };

/** The form to apply for a fill-card, which corrects a missed punch. */
export function FillCardCreateScreen({ route, navigation }: ScreenProps<'AttendanceStack', Params>) {
  const { fillCardDate, fillCardTime } = route.params ?? {};
  const user = userStore();
  const punches = useRequest(getFillCardTime, [], { hold: 'page' });
  // From the first response, so that no other punch is selected if somebody applies for this one in the meantime.
  const [firstPunches, setFirstPunches] = useState(punches.data);
  // Setting state during render is allowed here because the condition holds only until the first
  // response is stored. Without the guard it would loop.
  if (!firstPunches && punches.data) setFirstPunches(punches.data);
  // No match, as when the screen opens without params, gives undefined, and the form falls back to
  // the first punch.
  const preselected = firstPunches?.findLast(
    ({ signDate, signTime }) => signDate === fillCardDate && signTime === fillCardTime,
  );
  // Compares ids with the latest response, so a punch dropped by a reload no longer counts. Before
  // any data it gives undefined, which also means not selectable.
  const isMissing = ({ recordId }: MissedPunch) => punches.data?.some((punch) => punch.recordId === recordId);

  const { form, change, submit, problems, isBusy } = useRecordForm({
    empty: { punch: preselected ?? firstPunches?.[0], ...emptyFields },
    // An undefined entry means the field is fine. A reason of spaces only is trimmed to nothing
    // and refused.
    check: ({ punch, reason, applyPeople }) => ({
      punch: punch && isMissing(punch) ? undefined : '请选择补卡班次！',
      reason: reason.trim() ? undefined : '请填写补卡理由！',
      applyPeople: approverProblem(applyPeople, user.userId, '请选择审核人！'),
    }),
    // Nothing is sent without a punch and an approver. Only the first image goes out, or an empty
    // string if there is none, and the approver is the second entry of `applyPeople`.
    save: async ({ punch, reason, images: [image], applyPeople: [, auditUser] }) =>
      punch &&
      auditUser !== undefined &&
      applyFillCard({
        signDate: punch.signDate,
        signTime: punch.signTime,
        timeSlotNum: Number(punch.timeSlotNum),
        reason,
        imgUrl: image?.url ?? '',
        auditUser,
        applicantUser: user.userId,
        applicantUserRole: roleOf(user),
      }),
    unsaved: '补卡申请尚未提交',
    success: '申请成功',
    creates: false, // the platform accepts only one application for each punch
    // Replacing the form means that going back from the records doesn't return to it.
    closes: () => navigation.replace('ApplyRecordScreen', { firstIndex: 1, twoIndex: 2 }),
  });

  // A punch that is no longer in the list is shown as not chosen, in line with the problem that
  // `check` reports for it.
  const chosen = form.punch && isMissing(form.punch) ? form.punch : undefined;
  return (
    <ApplicationForm
      form={form}
      change={change}
      problems={problems}
      submit={submit}
      isBusy={isBusy}
      reasonTitle="补卡理由"
      isReasonRequired
    >
      <ChoiceRow
        title="补卡时间"
        problem={problems.punch}
        value={chosen && `${chosen.signDate} ${chosen.signTime}`}
        request={punches}
        optionOf={(punch) => ({
          label: `${punch.signDate} ${filterWeekday(punch.weekday)}  ${punch.signTime}`,
          value: String(punch.recordId),
        })}
        chosen={String(chosen?.recordId)}
        onChoose={(punch) => change({ punch })}
        pickerTitle="选择补卡班次"
        emptyText="无补卡班次"
      />
    </ApplicationForm>
  );
}

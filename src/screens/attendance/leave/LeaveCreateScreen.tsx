import dayjs from 'dayjs';
import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { type RequestState, useRequest } from '#/components/requests/useRequest';
import { Chip, Chips, FormItem, pickDate, toast } from '#/kit';
import { ApplicationForm } from '#/screens/attendance/applications/form/ApplicationForm';
import { ChoiceRow } from '#/screens/attendance/applications/form/ChoiceRow';
import { getLeaveDefaultTime, leaveApplyMins, leaveApplyType } from '#/screens/attendance/requests/leave';
import { roleOf } from '#/screens/attendance/requests/types';
import type { Id } from '#/services/serviceAddresses';
import { useOpeningTime } from '#/services/useToday';
import { userStore } from '#/store/userStore';
import { checkLeave, emptyLeave, type LeaveForm } from './leaveForm';
import { leaveHours } from './leaveHours';
import { sendLeave } from './sendLeave';

/** `leaveUser`: the children for whom staff enter a leave. Without it, staff apply for themselves, a parent for the child. */
type Params = { leaveUser: Id[]; dateSelectorVal: string };

/** How long it takes, in ms, until the platform includes new leaves in the lists of the day. */
const LISTING_DELAY = 2000;

/** The form to apply for a leave, or to enter one for children. */
export function LeaveCreateScreen({ route, navigation }: ScreenProps<'AttendanceStack', Params>) {
  const { leaveUser = [], dateSelectorVal } = route.params ?? {};
  const isOwn = leaveUser.length === 0;
  const user = userStore();
  const openingTime = dayjs(useOpeningTime());
  const date = dateSelectorVal || openingTime.format('YYYY-MM-DD');
  const types = useRequest(leaveApplyType, [{ roleId: roleOf(user) }]);
  const defaultTimes = useRequest(getLeaveDefaultTime, [{ date }]);
  const [times, setTimes] = useState({ startTime: '', endTime: '' });
  const duration = useRequest(leaveApplyMins, [times], { when: times.startTime < times.endTime });
  // Some of the children got their leave, the others already had one: the form stays open, but nothing is unsaved.
  const [isPartlySaved, setIsPartlySaved] = useState(false);

  const { reloadAll } = useAnswerCache();

  const { form, submit, problems, isBusy, ...record } = useRecordForm({
    empty: emptyLeave(
      date,
      defaultTimes.data ?? (defaultTimes.hasFailed ? {} : undefined),
      types.data?.[0],
      openingTime.format('HH:00'),
    ),
    check: (leave) => checkLeave(leave, duration.data, isOwn ? user.userId : undefined),
    async save(leave) {
      const isSent = await sendLeave(leave, leaveUser, () => setIsPartlySaved(true));
      if (!isOwn) setTimeout(() => void reloadAll(), LISTING_DELAY);
      return isSent;
    },
    unsaved: isPartlySaved ? '' : '请假申请尚未提交',
    success: isOwn ? '申请成功' : undefined,
    creates: false, // the platform doesn't add a second leave for the same time
    // Opens the list that contains the new leave: the user's own applications, or the handled ones.
    closes: () => navigation.replace('ApplyRecordScreen', isOwn ? ownApplications : handledApplications),
  });
  const { startTime, endTime } = form;
  if (startTime !== times.startTime || endTime !== times.endTime) setTimes({ startTime, endTime });
  const change = (edit: Partial<LeaveForm>) => {
    setIsPartlySaved(false);
    record.change(edit);
  };

  const chooseTime = async (field: keyof typeof timeTitles) => {
    const picked = await pickDate({
      title: '选择日期',
      mode: 'datetime',
      value: form[field] ? dayjs(form[field]).toDate() : undefined,
    });
    if (!picked) return;
    const time = { [field]: dayjs(picked).format('YYYY-MM-DD HH:mm') };
    const next = { ...times, ...time };
    if (next.endTime && next.startTime > next.endTime) toast.bottom('开始时间不能大于结束时间');
    // Store both times: the default of the other one would move on to the next day at midnight.
    change(next.startTime && next.endTime ? next : time);
  };
  const symptoms = form.type?.attach ?? [];

  return (
    <ApplicationForm
      form={form}
      change={change}
      problems={problems}
      submit={submit}
      isBusy={isBusy}
      reasonTitle="请假事由"
      withoutApprover={!isOwn}
    >
      <ChoiceRow
        title="请假类型"
        problem={problems.type}
        value={form.type?.title}
        request={types}
        optionOf={({ id, title }) => ({ label: title, value: String(id) })}
        chosen={String(form.type?.id)}
        onChoose={(type) => change({ type, symptom: undefined })}
        pickerTitle="选择请假类型"
        emptyText="暂无请假类型"
      />
      {(['startTime', 'endTime'] as const).map((field) => (
        <FormItem
          key={field}
          title={timeTitles[field]}
          isRequired
          value={form[field]}
          placeholder="加载中..."
          problem={problems[field]}
          onPress={() => chooseTime(field)}
        />
      ))}
      {isOwn && <Duration request={duration} hasTimes={Boolean(startTime && endTime)} />}
      {symptoms.length > 0 && (
        <FormItem title="病症" isRequired isStacked problem={problems.symptom}>
          <Chips>
            {symptoms.map((symptom) => {
              const isChosen = symptom.id === form.symptom?.id;
              return (
                <Chip
                  key={symptom.id}
                  text={symptom.title}
                  isChosen={isChosen}
                  onPress={() => change({ symptom: isChosen ? undefined : symptom })}
                />
              );
            })}
          </Chips>
        </FormItem>
      )}
    </ApplicationForm>
  );
}

/** How much working time the leave takes, as the platform counts it. */
function Duration({ request, hasTimes }: { request: RequestState<number>; hasTimes: boolean }) {
  const { data, isLoading, hasFailed, reload } = request;
  const answers = useAnswerCache();
  const isMissing = data === undefined;
  if (isMissing && hasFailed && !isLoading) {
    return (
      <FormItem title="请假时长" isRequired placeholder="加载失败，点击重试" onPress={() => answers.retry(reload)} />
    );
  }
  const isWaiting = isMissing && (isLoading || !hasTimes);
  const hours = isWaiting ? undefined : `${leaveHours(data)}小时`;
  return <FormItem title="请假时长" isRequired value={hours} placeholder="加载中..." />;
}

const timeTitles = { startTime: '开始时间', endTime: '结束时间' };

const ownApplications = { firstIndex: 1, twoIndex: 2 };
const handledApplications = { firstIndex: 0, twoIndex: 1 };

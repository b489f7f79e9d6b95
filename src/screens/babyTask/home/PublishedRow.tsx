/*
 * Shows staff one published task with its classes, the time to its start or end and a mark for its
 * phase. Phase and countdown both derive from the task's dates and the running clock, so a row
 * moves from waiting to running to ended while it is on screen.
 */
import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { Pressable, Text } from '#/kit';
import { deleteFamilyTask, type PublishedTask } from '#/screens/babyTask/requests/tasks';
import { phaseOf } from '#/screens/babyTask/timeLeft';
import { useTime } from '#/services/useTime';
import { themeColors } from '#/theme';
import { RoundMark } from './RoundMark';
import { TaskRow } from './TaskRow';

type Props = {
  task: PublishedTask;
  /** Called when a tap opens the task. */
  onOpen?: () => void;
};

/** A task that staff have published. Until it begins it can be withdrawn. */
export function PublishedRow({ task, onOpen }: Props) {
  const { taskId, deptName } = task;
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  // `phaseOf` builds a new object at each call. Taking name and text out as strings gives values
  // that stay equal until the wording changes.
  const phase = useTime((now) => phaseOf(task, now).name);
  const timeLeft = useTime((now) => phaseOf(task, now).text);
  // `??` skips only null and undefined: a `clockinPeopleNum` of 0 stands, even if `clockinNum` is
  // 5.
  const children = task.clockinPeopleNum ?? task.clockinNum ?? 0;
  const withdrawal = useAction(() => deleteFamilyTask({ taskId }), {
    confirms: { title: '确认提醒', content: '确认撤销该任务?' },
    success: '撤销成功',
  });

  const open = () => {
    onOpen?.();
    navigate('SubmitListScreen', { taskId });
  };
  // The keys must match the names that `phaseOf` returns. The mark goes into `action`, outside the
  // part that opens the task, so a tap on "撤销" doesn't navigate too.
  const states = {
    waiting: (
      <Pressable hitSlop={12} onPress={withdrawal.run}>
        <RoundMark text="撤销" {...activeColors} />
      </Pressable>
    ),
    running: <RoundMark text="进行中" {...activeColors} />,
    ended: <RoundMark text="已结束" background="#EEEEEE" color={themeColors.gray300} />,
  };
  return (
    <TaskRow task={task} onPress={open} action={states[phase]}>
      <Text variant="p4" color="gray300" numberOfLines={1}>
        {timeLeft}
        {children > 0 && ` ${children}人参与`}
      </Text>
      <Text variant="p4" color="accentText" numberOfLines={1}>
        {deptName}
      </Text>
    </TaskRow>
  );
}

const activeColors = { background: themeColors.primaryColor, color: themeColors.textColor };

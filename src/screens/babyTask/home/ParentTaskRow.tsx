/*
 * Fills the common task row with what a parent needs to know at the task's stage: the time left
 * and progress while it runs, the turnout once the child is done, or the end date once it is over.
 * The stage comes from the list and isn't worked out from the dates here. A tap anywhere on the
 * row, its mark included, opens the task's check-ins.
 */
import { useNavigation } from '@react-navigation/native';
import { Image } from 'react-native';
import { babyTaskImages } from '#/assets/images/babyTask';
import type { Navigation } from '#/components/navigation/routes';
import { Text } from '#/kit';
import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { deadline, secondsUntil } from '#/screens/babyTask/timeLeft';
import { Analytics } from '#/services/analytics/Analytics';
import { useTime } from '#/services/useTime';
import { unitWidth } from '#/theme';
import { shorten } from '#/utils/text';
import { RoundMark } from './RoundMark';
import { TaskRow } from './TaskRow';

/** 1 in progress, 2 done, 3 ended. */
export type TaskStage = 1 | 2 | 3;

type Props = { task: BabyTask; stage: TaskStage };

/**
 * The category stands before the title on the same line, so a title with one is cut to 10 instead
 * of 15.
 */
export function ParentTaskRow({ task, stage }: Props) {
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  const { id, title, templateCateName } = task;
  const open = () => {
    Analytics.track('homework_templatedetails_view', { homework_template_type: templateCateName });
    navigate('SubmitListScreen', { taskId: id });
  };
  // At stage 3 `mark` is `false`, and `TaskRow` then leaves out the whole column, which gives the
  // texts its width.
  return (
    <TaskRow
      task={{ ...task, title: shorten(title, templateCateName ? 10 : 15) }}
      onPress={open}
      mark={stage !== 3 && <StatusMark task={task} isDone={stage === 2} />}
    >
      <StageInfo task={task} stage={stage} />
    </TaskRow>
  );
}

function StageInfo({ task, stage }: Props) {
  if (stage === 1) return <Running task={task} />;
  const isDone = stage === 2;
  return (
    <>
      <GreyText text={isDone ? `${task.clockinPeopleNum} 人参与 ${task.clockinFinishNum} 人完成` : '已截止'} />
      <GreyText text={isDone ? task.lastTime : `截止时间 ${task.endDate}`} />
    </>
  );
}

/**
 * With 20 seconds left, or with an end that has just passed by this phone's reckoning, `Math.max`
 * yields 60. Without it the countdown could reach zero or go below while the row is still listed.
 */
function Running({ task: { endDate, finishNum, needClockinNum, isRead } }: { task: BabyTask }) {
  // The tasks in this list haven't ended as far as the platform knows, so at least one minute is shown.
  const timeLeft = useTime((now) => deadline(Math.max(secondsUntil(endDate, now), 60)));
  return (
    <>
      <GreyText text={`${timeLeft}　已完成${finishNum}/${needClockinNum}`} />
      {!isRead && (
        <Text variant="p4" style={{ color: '#FF5A5A' }}>
          新任务
        </Text>
      )}
    </>
  );
}

const GreyText = ({ text }: { text?: string }) => (
  <Text variant="p4" color="gray300" numberOfLines={1}>
    {text}
  </Text>
);

/** Shows whether the task is finished, and otherwise whether the child has checked in today. */
function StatusMark({ task, isDone }: { task: BabyTask; isDone: boolean }) {
  // Comes first: a finished task shows its end picture whether or not there was a check-in today.
  if (isDone) return <Image source={babyTaskImages.EndTask} style={square(80)} />;
  return task.todayIsClockin ? (
    <RoundMark text="已打卡" />
  ) : (
    <Image source={babyTaskImages.GoClock} aria-label="去打卡" style={square(110)} />
  );
}

/**
 * Sides are in design units: 110 fills the mark column of `TaskRow`, 80 matches the circle of
 * `RoundMark`.
 */
const square = (side: number) => ({ width: side * unitWidth, height: side * unitWidth });

import dayjs from 'dayjs';
import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, ListRow, pickDate, TabView, toast } from '#/kit';
import { ClockinStat, type ClockinStatRow, taskDetailApi } from '#/screens/babyTask/requests/tasks';
import { daysSince } from '#/screens/babyTask/timeLeft';
import type { Id } from '#/services/serviceAddresses';
import { today, useDay } from '#/services/useToday';
import { px } from '#/theme';

/** `startDays` and `needClockinNum` are used until the task has loaded. */
type Params = { taskId: Id; startDays: number; needClockinNum: number };

const checkedIn = { key: '1', title: '已打卡' };
const notCheckedIn = { key: '2', title: '未打卡' };
const finished = { key: '3', title: '已完成' };

/** Who has checked in to a task on a day, who has not, and who has finished it. */
export function TaskStatisticScreen({ route }: ScreenProps<'BabyTaskStack', Params>) {
  const { taskId = 0, ...initial } = route.params ?? {};
  const task = useRequest(taskDetailApi, [{ taskId }], { when: Boolean(taskId) }).data;
  const startDays = task ? daysSince(task.startDate) : (initial.startDays ?? 0);
  const needClockinNum = task?.needClockinNum ?? initial.needClockinNum ?? 1;
  const [day, setDay] = useDay();
  // If a task needs only one check-in, "已打卡" and "已完成" are the same.
  const tabs =
    needClockinNum === 1
      ? [{ ...finished, title: checkedIn.title }, notCheckedIn]
      : [checkedIn, notCheckedIn, finished];

  const chooseDay = async () => {
    const date = await pickDate({ title: '选择日期', value: dayjs(day).toDate() });
    if (!date) return;
    if (dayjs(date).isAfter(today(), 'day')) toast.top('所选日期不能大于当前时间');
    else setDay(dayjs(date).format('YYYY-MM-DD'));
  };
  return (
    <Container>
      <ListRow
        title="打卡日期"
        value={startDays > 0 ? `第${Math.ceil(startDays)}天 ${day}` : day}
        onPress={chooseDay}
      />
      <TabView
        routes={tabs}
        lazy={false}
        renderScene={({ key }) => <TaskTemplate type={Number(key)} taskId={taskId} clockDate={day} />}
      />
    </Container>
  );
}

type ListProps = { type: number; taskId: Id; clockDate: string };

/** The children of one tab. */
function TaskTemplate({ type, taskId, clockDate }: ListProps) {
  const children = useRequest(ClockinStat, [{ listType: type, taskId, day: clockDate }]);
  return (
    <PagedList
      request={children}
      keyExtractor={({ studentId }) => String(studentId)}
      empty={<View />}
      renderItem={({ item }) => (
        <ListRow
          left={<Avatar uri={item.studentAvatar} size={px(36)} />}
          title={item.studentName || '未知'}
          value={statusText(item, type)}
        />
      )}
    />
  );
}

function statusText({ finishNum, needClockinNum, isRead, clockinTime }: ClockinStatRow, type: number) {
  if (type === 1) return `第${finishNum}/${needClockinNum}次`;
  if (type === 2) return isRead ? '已读' : '未读';
  return clockinTime;
}

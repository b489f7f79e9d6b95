/*
 * Shows a task's classes, number of days, start and end as rows that open a picker each. The
 * component stores nothing: a choice goes up through `change` and comes back in `task`. Days and
 * dates pass through `withDays` and `withDates`, which get the whole task, since these fields
 * depend on each other.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { ListItem } from '#/components/controls/ListItem';
import { navigate } from '#/components/navigation/navigate';
import { pickDate, pickOptions, toast } from '#/kit';
import { px, themeColors } from '#/theme';
import { platformTime } from '#/utils/platformTime';
import { endsTooEarly, minuteOf, type TaskForm, type TaskProblems, withDates, withDays } from './taskForm';

type Props = {
  task: TaskForm;
  problems: TaskProblems;
  change: (edit: Partial<TaskForm>) => void;
  /** The task is published: only its end can still be changed. */
  isPublished: boolean;
};

/**
 * Index 0 becomes "1天" with the value 1, index 29 "30天".
 */
const dayOptions = Array.from({ length: 30 }, (_, index) => ({ label: `${index + 1}天`, value: index + 1 }));

/** The fields for a task's classes and for its period. */
export function TaskSettings({ task, problems, change, isPublished }: Props) {
  const { deptIds, deptName, needClockinNum } = task;

  // Only the ids are kept from the answer, so an unpublished task shows a count of classes and not
  // `deptName`.
  const chooseClasses = () =>
    navigate('CommonStack', {
      screen: 'SelectClassScreen',
      params: { classDatas: deptIds, callback: (classes) => change({ deptIds: classes.map(({ id }) => id) }) },
    });
  // A dismissed picker leaves `days` undefined, and the form stays as it is.
  const chooseDays = async () => {
    const options = { title: '设置打卡天数', options: dayOptions, value: [needClockinNum] };
    const [days] = (await pickOptions(options)) ?? [];
    if (days) change(withDays(task, days.value));
  };
  const chooseDate = async (name: 'startDate' | 'endDate') => {
    const now = dayjs(platformTime());
    // A date in the past would be refused below, so the picker opens at the present instead.
    const value = dayjs(task[name]).isBefore(now) ? now : dayjs(task[name]);
    const date = await pickDate({ title: '选择日期', mode: 'datetime', value: value.toDate() });
    if (!date) return;
    // Reads the time again, as the picker may have stood open for a while. Comparing by minute
    // lets 12:00 pass at 12:00:40, while 11:59 is refused.
    if (dayjs(date).isBefore(platformTime(), 'minute')) return toast.top('时间不能早于当前时间');
    const period = withDates(task, { [name]: minuteOf(date) });
    // The period is stored even if it ends too early, and the toast only warns. That lets a user
    // move the start past the old end first and correct the end next.
    change(period);
    if (endsTooEarly(period)) toast.top('结束时间不能早于开始时间');
  };

  return (
    <View style={styles.rows}>
      <ListItem
        title="发布范围"
        value={isPublished ? deptName : deptIds.length > 0 ? `已选择${deptIds.length}个班级` : '请选择'}
        problem={problems.deptIds}
        disabled={isPublished}
        onPress={chooseClasses}
      />
      <ListItem
        title="打卡天数"
        value={needClockinNum > 0 ? `${needClockinNum}天` : '请选择'}
        problem={problems.needClockinNum}
        disabled={isPublished}
        onPress={chooseDays}
      />
      <ListItem
        title="任务开始时间"
        value={formatDate(task.startDate)}
        disabled={isPublished}
        onPress={() => chooseDate('startDate')}
      />
      <ListItem
        title="任务结束时间"
        value={formatDate(task.endDate)}
        problem={problems.endDate}
        onPress={() => chooseDate('endDate')}
      />
    </View>
  );
}

const formatDate = (date: string) => dayjs(date).format('YYYY年MM月DD日 HH时mm分');

const styles = StyleSheet.create({ rows: { borderTopWidth: px(8), borderColor: themeColors.gray50 } });

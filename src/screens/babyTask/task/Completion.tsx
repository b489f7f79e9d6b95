import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Arrow, Pressable, Text } from '#/kit';
import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { daysSince } from '#/screens/babyTask/timeLeft';
import { Analytics } from '#/services/analytics/Analytics';
import { isStaff, userStore } from '#/store/userStore';
import { px, unitWidth } from '#/theme';

/** The heading above the class's check-ins. Staff also see how many children are missing, and can open the list of them. */
export function Completion({ task }: { task: BabyTask }) {
  const { id: taskId, startDate, needClockinNum } = task;
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  const open = () => {
    Analytics.track('homework_details_completion_click');
    navigate('TaskStatisticScreen', { taskId, startDays: daysSince(startDate), needClockinNum });
  };
  return (
    <View style={styles.row}>
      <Text variant="h2" numberOfLines={1} style={styles.title}>
        {task.deptName}任务完成情况
      </Text>
      {userStore(isStaff) && (
        <Pressable hitSlop={12} onPress={open} style={styles.missing}>
          <Text variant="p2" color="gray300">
            未打卡：{task.unClockinNum}人
          </Text>
          <Arrow />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    marginTop: 40 * unitWidth,
    marginHorizontal: 30 * unitWidth,
  },
  title: { flex: 1 },
  missing: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
});

import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { CustomButton } from '#/screens/babyTask/CustomButton';
import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { reportUMeng } from '#/services/host';
import { isStaff, userStore } from '#/store/userStore';
import { parentAction, staffAction, type TaskStatus } from './taskStatus';

/** The button at the bottom of the page. It shows the status of the task, or lets a parent check in. */
export function TaskAction({ task, status }: { task: BabyTask; status: TaskStatus }) {
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  const isOfStaff = userStore(isStaff);
  const title = isOfStaff ? staffAction(status) : parentAction(status, task);
  const canCheckIn = !isOfStaff && status === 'toDo';
  const checkIn = () => {
    reportUMeng('homework_details_complete');
    navigate('ParentSubmitScreen', { taskId: task.id });
  };
  const isRunning = canCheckIn || title === '进行中';
  return (
    <BottomBar>
      <CustomButton
        key={title}
        size="large"
        round
        title={title}
        disabled={!canCheckIn}
        onPress={checkIn}
        style={{ opacity: 1, ...(!isRunning && { backgroundColor: '#cdcbce' }) }}
      />
    </BottomBar>
  );
}

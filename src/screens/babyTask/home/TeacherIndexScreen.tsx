/*
 * Gives staff two tabs, templates and published tasks, above a button for a new task. The button
 * belongs to the screen and not to a tab, so it stays while the user switches, but it appears only
 * with the permission to publish.
 */
import { useEffect, useState } from 'react';
import { Button } from '#/components/controls/Button';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { TaskHome } from '#/screens/babyTask/templates/TaskHome';
import { hasPermission, reportUMeng } from '#/services/host';
import { Published } from './Published';

const tabs = [
  { key: 'first', title: '任务模板' },
  { key: 'second', title: '已发布' },
];

/** The baby tasks of staff: templates to start from, and what has been published. */
export function TeacherIndexScreen({ navigation }: ScreenProps<'BabyTaskStack'>) {
  // Asked once, when the screen mounts; a permission granted later shows after the screen is
  // opened anew.
  const [canPublish] = useState(() => hasPermission('family_task_publish'));
  useEffect(() => reportUMeng('homework_homepage'), []);

  const create = () => {
    navigation.navigate('CreateTaskScreen');
    reportUMeng('homework_homepage_newTask');
  };
  return (
    <Container>
      <TabView routes={tabs} lazy={false} renderScene={({ key }) => (key === 'first' ? <TaskHome /> : <Published />)} />
      {canPublish && (
        <BottomBar>
          <Button title="新建任务" onPress={create} />
        </BottomBar>
      )}
    </Container>
  );
}

import { useHeaderHeight } from '@react-navigation/elements';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { push } from '#/components/navigation/navigate';
import { useFadingHeader } from '#/components/navigation/useFadingHeader';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { useFlowerUpdates } from '#/components/requests/useFlowerUpdates';
import { useRequest } from '#/components/requests/useRequest';
import { ScrollView } from '#/kit';
import { getTasks } from '#/screens/point/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { webUrl } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { FlowerTotal } from './FlowerTotal';
import { TaskLists } from './TaskLists';

/** All tasks with which staff earn red flowers. */
export function TeacherTaskScreen() {
  useFlowerUpdates();
  useEffect(() => Analytics.track('task_index'), []);
  const daily = useRequest(getTasks, []);
  useHeaderButton('规则', () =>
    push('CommonStack', {
      screen: 'WebViewScreen',
      params: { title: '规则', link: webUrl`/content/rankRulesForTeacher`, isForAnyChild: true },
    }),
  );
  const paddingTop = useHeaderHeight() + px(8);

  return (
    <Container backgroundColor={themeColors.primaryColor3D}>
      <ScrollView
        onScroll={useFadingHeader()}
        scrollEventThrottle={16}
        contentContainerStyle={[styles.page, { paddingTop }]}
      >
        <FlowerTotal />
        <TaskLists daily={daily} note="做任务，赚更多小红花" />
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({ page: { gap: px(12), padding: px(12) } });

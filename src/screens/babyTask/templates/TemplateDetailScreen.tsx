/*
 * Loads one template by the id in the route and turns the answer into the first state of a form
 * for publishing a task. The form appears only once the answer is there, because
 * `taskFromTemplate` needs it, and the template's head and description are passed in as its
 * children. The header button leads to the separate screen for editing and hands over just the id.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useFadingHeader } from '#/components/navigation/useFadingHeader';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Text } from '#/kit';
import { TaskDescriptionCard } from '#/screens/babyTask/introduction/TaskDescriptionCard';
import { CreateForm } from '#/screens/babyTask/publish/CreateForm';
import { taskFromTemplate } from '#/screens/babyTask/publish/taskForm';
import { templateDetailApi } from '#/screens/babyTask/requests/templates';
import { TaskHead } from '#/screens/babyTask/task/TaskHead';
import { Analytics } from '#/services/analytics/Analytics';
import { reportUMeng } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { platformTime } from '#/utils/platformTime';

/** A template. Staff can publish a task from it at once, or change the text first with "编辑". */
export function TemplateDetailScreen({ route, navigation }: ScreenProps<'BabyTaskStack', { id: Id }>) {
  // Falls back to 0 when the route has no parameters or no id.
  const { id = 0 } = route.params ?? {};
  const template = useRequest(templateDetailApi, [{ templateId: id }]);
  const onScroll = useFadingHeader();
  // The empty dependency list reports one view for each time the screen is mounted, not for each
  // render.
  useEffect(() => reportUMeng('homework_template_details'), []);
  useHeaderButton('编辑', () => {
    Analytics.track('homework_templatedetails_edit_click');
    navigation.navigate('CreateTaskScreen', { templateId: id });
  });

  // In the title, `filter(Boolean)` drops an empty category before joining: "A" and "B" give
  // "A·B", and "B" alone gets no dot.
  return (
    <Container>
      <Loaded request={template}>
        {(answer) => (
          <CreateForm initialTask={taskFromTemplate(answer, id, platformTime())} isFromTemplate onScroll={onScroll}>
            <TaskHead
              background={answer.background}
              cover={answer.cover}
              title={[answer.templateCateName, answer.title].filter(Boolean).join('·')}
            >
              <Text variant="p2">
                {answer.taskCycle}天内完成{answer.clockinNum}次打卡
              </Text>
            </TaskHead>
            <View style={{ paddingBottom: px(16) }}>
              <TaskDescriptionCard content={answer.content} resource={answer.resource} templateId={id} />
            </View>
          </CreateForm>
        )}
      </Loaded>
    </Container>
  );
}

/*
 * Loads a task or a template by its id and shows its introduction in full. Both kinds of answer
 * are reduced to title, content and files, so they share one path from there: rich text goes into
 * a web view, plain text into native views. Only the plain form shows the files in `resource`; the
 * rich one is built from title and content alone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Media } from '#/components/media/Media';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loading } from '#/components/page/Loading';
import { Loaded } from '#/components/requests/Loaded';
import { type RequestState, useRequest } from '#/components/requests/useRequest';
import { WebView } from '#/device/webView';
import { ScrollView, Text } from '#/kit';
import { type BabyTask, taskDetailApi } from '#/screens/babyTask/requests/tasks';
import { templateDetailApi } from '#/screens/babyTask/requests/templates';
import type { Id } from '#/services/serviceAddresses';
import { px, unitWidth } from '#/theme';
import { isRichText } from '#/utils/text';
import { introductionPage } from './introductionPage';

/** The whole introduction of a task or a template. */
export function TaskDetailScreen({ route }: ScreenProps<'BabyTaskStack', { taskId: Id; templateId: Id }>) {
  // A screen opened without params stays empty, and `taskId` wins if both ids come.
  const { taskId, templateId } = route.params ?? {};
  return (
    <Container>
      {taskId ? (
        <TaskIntroduction taskId={taskId} />
      ) : templateId ? (
        <TemplateIntroduction templateId={templateId} />
      ) : null}
    </Container>
  );
}

/**
 * A component of its own, like the one for templates, because hooks can't be called conditionally:
 * the screen chooses the component, and each makes just its own request.
 */
const TaskIntroduction = ({ taskId }: { taskId: Id }) => (
  <Introduction request={useRequest(taskDetailApi, [{ taskId }])} />
);

const TemplateIntroduction = ({ templateId }: { templateId: Id }) => (
  <Introduction request={useRequest(templateDetailApi, [{ templateId }])} />
);

type IntroductionContent = Pick<BabyTask, 'title' | 'content' | 'resource'>;

const Introduction = ({ request }: { request: RequestState<IntroductionContent> }) => (
  <Loaded request={request}>
    {(task) => (isRichText(task.content) ? <RichIntroduction {...task} /> : <PlainIntroduction {...task} />)}
  </Loaded>
);

const PlainIntroduction = ({ title, content, resource }: IntroductionContent) => (
  <ScrollView contentContainerStyle={styles.page}>
    <View style={styles.texts}>
      <Text role="heading" fontSize={18} fontWeight="bold">
        {title}
      </Text>
      <Text fontSize={14} selectable style={styles.content}>
        {content}
      </Text>
    </View>
    <Media resource={resource} />
  </ScrollView>
);

/**
 * The web view has to be mounted to load at all, so the loading sign is added after it and not
 * shown in its place. `onLoad` then takes the sign away.
 */
function RichIntroduction({ title, content }: IntroductionContent) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <>
      <WebView source={{ html: introductionPage(title, content) }} onLoad={() => setIsLoading(false)} />
      {isLoading && <Loading />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: px(16) },
  texts: { gap: px(10), paddingHorizontal: 30 * unitWidth },
  content: { lineHeight: 22 },
});

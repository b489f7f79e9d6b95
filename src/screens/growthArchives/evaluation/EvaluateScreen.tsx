import { useEffect, useEffectEvent, useRef } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useInFront } from '#/components/navigation/useInFront';
import { Container } from '#/components/page/Container';
import { Loading } from '#/components/page/Loading';
import { Loaded } from '#/components/requests/Loaded';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRequest } from '#/components/requests/useRequest';
import { confirm } from '#/kit';
import {
  type EvaluationAnswer,
  evaluationTopic,
  studentEvaluation,
} from '#/screens/growthArchives/requests/evaluation';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import { Evaluation } from './Evaluation';
import { isSameTopic } from './subjects';

/** Where staff rate a child in the subjects of the class's template, and write a comment. */
export function EvaluateScreen({ route, navigation }: ScreenProps<'GrowthArchivesStack', { name: string }>) {
  const { deptId, currentArchivesId: archivesId } = useSelectedArchive();
  const template = useRequest(evaluationTopic, [{ deptId }]);
  const evaluation = useRequest(studentEvaluation, [{ deptId, archivesId }]);
  const { reloadAll, updateCache } = useAnswerCache();

  const hasNoTemplate = evaluation.data?.code === '2000004' || template.data?.length === 0;
  const isAsking = useRef(false);
  const askForTemplate = useEffectEvent(async () => {
    if (isAsking.current) return;
    isAsking.current = true;
    const isConfirmed = await confirm(templateQuestion);
    isAsking.current = false;
    if (isConfirmed) navigation.navigate('ClassArchivesSettingScreen', { initialTab: 'evaluate' });
    else navigation.goBack();
  });
  const isLoading = template.isLoading || evaluation.isLoading;
  const isInFront = useInFront(); // the data is also reloaded while the settings are open above
  useEffect(() => {
    if (hasNoTemplate && !isLoading && isInFront) void askForTemplate();
  }, [hasNoTemplate, isLoading, isInFront]);

  /** Shows the answer that has just been saved, without a reload. */
  const showSaved = (answer: EvaluationAnswer) =>
    updateCache(
      studentEvaluation,
      ({ evaluationResult, ...rest }) => {
        const others = (evaluationResult ?? []).filter((one) => !isSameTopic(one, answer));
        return { ...rest, evaluationResult: [...others, answer] };
      },
      { archivesId },
    );

  if (hasNoTemplate) return <Loading />;
  return (
    <Container>
      <Loaded request={template}>
        {(topics) => (
          <Loaded request={evaluation}>
            {({ evaluationResult }) => (
              <Evaluation
                archive={{ deptId, archivesId }}
                name={route.params?.name}
                topics={topics}
                answers={evaluationResult ?? []}
                onSaved={showSaved}
                onFailed={reloadAll}
              />
            )}
          </Loaded>
        )}
      </Loaded>
    </Container>
  );
}

const templateQuestion = {
  title: '提示',
  content: '您还没有设置评价模板，请先设置后再来操作吧！',
  confirmText: '去设置',
  cancelText: '稍后再说',
};

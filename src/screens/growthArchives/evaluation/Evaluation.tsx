import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { overwriteQuestion } from '#/components/requests/useRecordForm';
import { useSender } from '#/components/requests/useSender';
import { confirm, KeyboardScrollView, Pressable, Text, TextArea } from '#/kit';
import {
  createEvaluationReport,
  type EvaluationAnswer,
  type EvaluationTopic,
  studentEvaluation,
  studentEvaluationUpdate,
} from '#/screens/growthArchives/requests/evaluation';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { SubjectBar } from './SubjectBar';
import { findAnswer, subjectGroups } from './subjects';
import { TopicCard } from './TopicCard';
import { useComment } from './useComment';
import { useSubjects } from './useSubjects';

type Props = {
  archive: { deptId: Id; archivesId: Id };
  /** The child's name. */
  name?: string;
  topics: readonly EvaluationTopic[];
  answers: readonly EvaluationAnswer[];
  onSaved: (answer: EvaluationAnswer) => void;
  /** Called if an answer couldn't be saved: the class may have a new template, or the answer was stored anyway. */
  onFailed: () => void;
};

/** Saves each choice at once. The report is made from the saved answers. */
export function Evaluation({ archive, name, topics, answers, onSaved, onFailed }: Props) {
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const sender = useSender();
  const { fetchAnswer } = useAnswerCache();
  const rated = topics.filter(({ type }) => type === 1);
  const commentTopic = topics.filter(({ type }) => type === 2).at(-1);
  const groups = subjectGroups(topics, answers);
  const subjects = useSubjects(rated.map(({ subject }) => subject));

  const saves = useRef(new Map<Id, Promise<void>>());
  /** Saves the answers to one topic one after the other, so that the latest one is kept. */
  const save = (
    { topicId, grade }: EvaluationTopic,
    fields: Omit<EvaluationAnswer, 'topicId'>,
    score: number | null,
  ) => {
    const previous = saves.current.get(topicId);
    const send = async () => {
      await previous?.catch(() => {});
      const answer = { ...fields, topicId };
      const { archivesId } = archive;
      try {
        await sender.send(() => studentEvaluationUpdate({ ...answer, archivesId, score, grade }));
      } catch (error) {
        onFailed();
        throw error;
      }
      onSaved(answer);
    };
    const saving = send();
    saves.current.set(topicId, saving);
    return saving.finally(() => {
      if (saves.current.get(topicId) === saving) saves.current.delete(topicId);
    });
  };
  const findComment = (all: readonly EvaluationAnswer[] = []) =>
    (commentTopic && findAnswer(commentTopic, all)?.content) ?? '';
  const comment = useComment(findComment(answers), {
    async save(content) {
      if (commentTopic) await save(commentTopic, { optionId: '', content }, null);
    },
    async canReplace(before, next) {
      const latest = findComment((await fetchAnswer(studentEvaluation, archive)).evaluationResult);
      return [before, next].includes(latest) || confirm(overwriteQuestion);
    },
  });

  const openLibrary = () =>
    navigation.navigate('EvaluateTextScreen', { currentText: comment.text, update: comment.replaceText });

  const reporting = useAction(
    async () => {
      if (!(await comment.saveComment())) return false;
      await Promise.all(saves.current.values());
      await createEvaluationReport(archive);
    },
    { closes: true },
  );
  useHeaderButton('生成报告', () => void reporting.run(), { disabled: reporting.isBusy, type: 'bold' });

  return (
    <>
      {groups.length > 0 && <SubjectBar groups={groups} current={subjects.current} onChoose={subjects.choose} />}
      <KeyboardScrollView ref={subjects.list} onScroll={subjects.onScroll} scrollEventThrottle={16}>
        <Text variant="p4" color="gray300" style={styles.hint}>
          请根据{name ? `${name}的` : '幼儿'}情况进行评价，评价完成请点击【生成报告】
        </Text>
        {rated.map((topic, row) => {
          const answer = findAnswer(topic, answers);
          return (
            <View key={topic.topicId} onLayout={subjects.onLayout(row)} style={styles.topic}>
              <TopicCard
                topic={topic}
                chosen={answer?.optionId}
                onChoose={({ optionId, score }) => save(topic, { optionId, content: answer?.content ?? '' }, score)}
              />
            </View>
          );
        })}
        {commentTopic && (
          <View style={styles.comment}>
            <View style={styles.head}>
              <Text variant="h2">老师评价</Text>
              <Pressable hitSlop={12} onPress={openLibrary}>
                <Text variant="p2" color="accentText">
                  从评语库选择
                </Text>
              </Pressable>
            </View>
            <TextArea
              boxed
              aria-label="老师评价"
              placeholder="请输入评语内容"
              maxLength={1000}
              value={comment.text}
              onChangeText={comment.changeText}
              onBlur={comment.onBlur}
            />
          </View>
        )}
      </KeyboardScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  hint: { padding: px(16) },
  topic: { paddingHorizontal: px(16) },
  comment: { gap: px(12), padding: px(16), borderTopWidth: px(8), borderColor: themeColors.gray50 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});

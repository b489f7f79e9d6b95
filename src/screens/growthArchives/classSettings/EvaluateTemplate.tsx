/*
 * Lets the user pick one of three evaluation templates for a class and semester, and shows the
 * topics that belong to the picked one. The stored grade comes from a request, and a tap on a
 * segment runs an action that saves the new grade, writes it into the answer cache and starts a
 * reload. While the action has pending arguments, their grade is shown in place of the stored one,
 * so the selected segment and the topics follow the tap.
 */
import { Image, StyleSheet, View } from 'react-native';
import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import { checkUnchanged } from '#/components/requests/checkUnchanged';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRequest } from '#/components/requests/useRequest';
import { ScrollView, Segments, Text } from '#/kit';
import { groupBySubject } from '#/screens/growthArchives/evaluation/subjects';
import type { ClassKey } from '#/screens/growthArchives/requests/archives';
import { evalTplInfo, evalTplUpdate, evaluationTopic } from '#/screens/growthArchives/requests/evaluation';
import { px } from '#/theme';

/** Chooses the template for evaluations: the topics by which the children of a class are rated in this semester. */
export function EvaluateTemplate({ semesterId, deptId }: ClassKey) {
  // The answer is the grade itself, a number that matches a `value` in `templates`. It is falsy
  // while no template has been chosen, and both the check in `choose` and the confirmation depend
  // on that.
  const template = useRequest(evalTplInfo, [{ semesterId, deptId }]);
  const { updateCache, reloadAll } = useAnswerCache();
  const choose = async (evalGrade: number) => {
    // The first choice needs no confirmation, but a colleague may have chosen another template meanwhile, and rated children.
    if (!template.data) await checkUnchanged(template, (stored) => stored);
    // This has to come after the check above: if the check rejects, the update isn't sent and the
    // stored template stays as it is.
    await evalTplUpdate({ evalGrade, semesterId, deptId });
    return evalGrade;
  };
  const choosing = useAction(choose, {
    success: '修改成功',
    confirms: template.data ? { title: '提示', content: `${RESET_WARNING}，确定修改吗？` } : undefined,
    // Before the page has reloaded: the next choice already needs a confirmation.
    updatesCache: (evalGrade) => {
      // The last argument has to equal the one given to `useRequest` above, because it tells which
      // cached answer is replaced.
      updateCache(evalTplInfo, () => evalGrade, { semesterId, deptId });
      // The reload isn't awaited, so the action doesn't wait for it.
      void reloadAll();
    },
  });
  // With grade 1 stored and a tap on 2, `pendingArgs` is [2] and `grade` is 2; without pending
  // arguments the empty list lets the default apply, so it is 1 again. With nothing stored it is
  // 0, which selects no segment and leaves out the topics.
  const [grade = template.data ?? 0] = choosing.pendingArgs ?? [];
  return (
    <Loaded request={template}>
      {() => (
        <ScrollView contentContainerStyle={styles.page}>
          <Text variant="p1">为当前班级选择一个综合素质评价报告模板：</Text>
          <Segments options={templates} value={grade || undefined} onChange={choosing.run} />
          {grade > 0 && (
            <View style={styles.topics}>
              <Topics grade={grade} />
            </View>
          )}
          <Text variant="p3" color="gray300">
            模板只对本学期档案生效，每学期需设置一次，设置后才可在档案内评价，{RESET_WARNING}。
          </Text>
        </ScrollView>
      )}
    </Loaded>
  );
}

/**
 * Both the confirmation and the hint at the bottom of the page contain this text, so it has to
 * read well inside either sentence.
 */
const RESET_WARNING = '若存在评价内容后修改模板会清空本学期所有评价内容哦';

/**
 * Each `value` is saved as `evalGrade` and is also the `grade` by which the topics are requested.
 */
const templates = [
  { label: '小班模板', value: 1 },
  { label: '中班模板', value: 2 },
  { label: '大班模板', value: 3 },
];

/**
 * Lists the topics of one grade under their subjects, numbered from 1 again in each subject.
 * Subjects take their style by position: the sixth has index 5, for which `subjectStyles` has no
 * entry, so it gets the first tint and no picture.
 */
function Topics({ grade }: { grade: number }) {
  // The topics have a request and a loading state of their own, so the segments above stay usable
  // while another grade loads.
  const topics = useRequest(evaluationTopic, [{ grade }]);
  return (
    <Loaded request={topics} isSmall failure="网络错误，请重试">
      {(all) =>
        groupBySubject(all).map(({ subject, topics: rated }, index) => (
          <View key={subject} style={styles.subject}>
            <View style={[styles.head, { backgroundColor: (subjectStyles[index] ?? subjectStyles[0])?.tint }]}>
              {subjectStyles[index] && <Image source={subjectStyles[index].picture} style={styles.picture} />}
              <Text variant="h2">{subject}</Text>
            </View>
            {rated.map(({ topicId, name }, topicIndex) => (
              <Text key={topicId} variant="p2">{`${topicIndex + 1}. ${name}`}</Text>
            ))}
          </View>
        ))
      }
    </Loaded>
  );
}

/** The pictures and colours of the first subjects. */
const subjectStyles = [
  { picture: images.growthArchivesTemplate1, tint: '#E5FAF6' },
  { picture: images.growthArchivesTemplate2, tint: '#E9F6FF' },
  { picture: images.growthArchivesTemplate3, tint: '#FFEFEF' },
  { picture: images.growthArchivesTemplate4, tint: '#F3FBEE' },
  { picture: images.growthArchivesTemplate5, tint: '#F7F3FE' },
];

const styles = StyleSheet.create({
  page: { gap: px(16), padding: px(16) },
  // Room for the loading state.
  topics: { gap: px(16), minHeight: px(120) },
  subject: { gap: px(8) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(8), padding: px(10), borderRadius: px(8) },
  picture: { width: px(24), height: px(24) },
});

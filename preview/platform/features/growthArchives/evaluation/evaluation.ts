/*
 * Lets staff choose a class's evaluation template, answer its topics for each child and turn the
 * answers into a report. The template belongs to the class settings, while the answers and the
 * report belong to the child's archive. Answers are a draft: `createEvaluationReport` copies their
 * state into `report`, and `reportOf` reads only that. Changing the template clears both, since
 * topic ids depend on it.
 */
import { id, number, oneOf, optional, read, text } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import { route, staffRoute } from '../../../core/router.ts';
import type { World } from '../../../core/world.ts';
import {
  archivesWith,
  classOfArchive,
  classSettings,
  findArchive,
  findArchiveToChange,
  markChanged,
  requestedSettings,
} from '../growthArchives.ts';
import type { Archive } from '../records.ts';
import { runningSemester } from '../semesters.ts';
import { comments } from './commentLibrary.ts';
import { topicsOf } from './evaluationTopics.ts';

export const evaluationRoutes = [
  staffRoute('get', '/v1/archives/growthRecord/evalTplInfo', ({ world, query }) => ({
    evalGrade: requestedSettings(world, query).evaluationGrade,
  })),
  /** Chooses another template. It has other topics, so all answers are deleted. */
  staffRoute('patch', '/v1/archives/growthRecord/evalTplUpdate', ({ world, body }) => {
    const settings = requestedSettings(world, body);
    const { evalGrade } = read(body, { evalGrade: oneOf('模板', [1, 2, 3]) });
    // Choosing the same template again must not delete the answers.
    if (settings.evaluationGrade === evalGrade) return;
    settings.evaluationGrade = evalGrade;
    const archives = archivesWith(world, settings);
    for (const archive of archives) Object.assign(archive, { answers: [], report: undefined });
    markChanged(world, ...archives);
  }),

  staffRoute('get', '/v1/archives/growthRecord/evaluationTopic', ({ world, query }) => {
    const { deptId, grade } = read(query, { deptId: optional(id('班级')), grade: optional(id('模板'), 0) });
    // A class takes precedence over a grade. With neither, the grade is 0, which has no topics.
    const chosen = deptId ? classSettings(world, runningSemester(world).id, deptId).evaluationGrade : grade;
    return { evaluationTopic: topicsOf(chosen) };
  }),
  staffRoute('get', '/v1/archives/growthRecord/studentEvaluation', (call) => {
    const archive = findArchive(call, call.query);
    // An empty topic list means that the class has no template yet, which is reported by a code
    // instead of an empty result.
    return topics(call.world, archive).length > 0 ? { evaluationResult: archive.answers } : { code: '2000004' };
  }),
  staffRoute('patch', '/v1/archives/growthRecord/studentEvaluationUpdate', (call) => {
    const archive = findArchiveToChange(call, call.body);
    const answer = read(call.body, {
      topicId: id('评价项'),
      optionId: optional(number('选项'), '' as const),
      content: optional(text('评语', 1000), ''),
    });
    // An id from the former template isn't found here, so a screen that was opened before the
    // change can't save old answers.
    const topic = topics(call.world, archive).find(({ topicId }) => topicId === answer.topicId);
    if (!topic) return refuse(404, '评价模板已更换，请刷新后重试');
    // Only rated topics, type 1, need one of their own options. The teacher's comment has none.
    if (topic.type === 1 && !topic.evaluationOption.some(({ optionId }) => optionId === answer.optionId)) {
      refuse(400, '请选择选项');
    }
    // Replaces an earlier answer to the same topic, so there is at most one for each. It builds a
    // new array, because `report` may still hold the old one and must not change with the draft.
    archive.answers = [...archive.answers.filter(({ topicId }) => topicId !== answer.topicId), answer];
  }),
  staffRoute('post', '/v1/archives/growthRecord/createEvaluationReport', (call) => {
    const archive = findArchiveToChange(call, call.body);
    if (topics(call.world, archive).length === 0) refuse(400, '请先设置评价模板');
    archive.report = archive.answers;
    markChanged(call.world, archive);
  }),

  route('get', '/v1/archives/growthRecord/commentLibrary', ({ query }) => {
    const { type } = read(query, { type: optional(id('类型'), 0) });
    return { comment: comments[type] ?? [] };
  }),
];

const topics = (world: World, archive: Archive) =>
  topicsOf(classSettings(world, archive.semesterId, classOfArchive(world, archive)).evaluationGrade);

/** The content of a child's report: the subjects with their rated topics, and the teacher's comment. */
export function reportOf(world: World, archive: Archive) {
  // Without a report the map is empty, which leaves no subjects and an empty comment.
  const answers = new Map(archive.report?.map((answer) => [answer.topicId, answer]));
  const all = topics(world, archive);
  // Topics without a chosen option are left out, and so is the comment topic, which has no
  // options.
  const rated = all.flatMap(({ topicId, subject, name, evaluationOption }) => {
    const option = evaluationOption.find(({ optionId }) => optionId === answers.get(topicId)?.optionId);
    return option ? [{ subject, name, score: option.score, option: option.optionName }] : [];
  });
  const comment = all.find(({ type }) => type === 2);
  return {
    subjects: Object.entries(Object.groupBy(rated, ({ subject }) => subject)).map(([name, topics = []]) => ({
      ...{ name, topics: topics.map(({ subject, ...topic }) => topic) },
    })),
    comment: answers.get(comment?.topicId ?? 0)?.content ?? '',
  };
}

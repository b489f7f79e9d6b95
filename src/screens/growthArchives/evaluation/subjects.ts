import type { EvaluationAnswer, EvaluationTopic } from '#/screens/growthArchives/requests/evaluation';

/** How far a child is rated in one subject, whose first topic stands at `groupId` in the list. */
export type SubjectGroup = { subject: string; groupId: number; total: number; hasFinished: number };

/** The subjects of the rated topics, in the order in which they first come. */
export function subjectGroups(
  topics: readonly EvaluationTopic[],
  answers: readonly EvaluationAnswer[],
): SubjectGroup[] {
  const groups = new Map<string, SubjectGroup>();
  topics.forEach((topic, place) => {
    const { subject } = topic;
    const group = groups.get(subject) ?? { subject, groupId: place, total: 0, hasFinished: 0 };
    groups.set(subject, group);
    group.total += 1;
    if (answerTo(topic, answers)?.optionId) group.hasFinished += 1;
  });
  return [...groups.values()];
}

type Topic = Pick<EvaluationTopic, 'topicId'>;

/** Ids come as numbers from one list and as texts from another. */
export const isSameTopic = (one: Topic, other: Topic) => String(one.topicId) === String(other.topicId);

export const answerTo = (topic: Topic, answers: readonly EvaluationAnswer[]) =>
  answers.find((answer) => isSameTopic(answer, topic));

const colors: Record<string, [color: string, background: string]> = {
  健康: ['#4E78FF', '#E5FAF6'],
  语言: ['#39A6F2', '#E9F6FF'],
  社会: ['#FF6363', '#FFEFEF'],
  科学: ['#90CE54', '#F3FBEE'],
};

export function subjectColors(subject: string) {
  const [color, backgroundColor] = colors[subject] ?? ['#A68AE7', '#F7F3FE'];
  return { color, backgroundColor };
}

import type { EvaluationAnswer, EvaluationTopic } from '#/screens/growthArchives/requests/evaluation';

/** The rated topics, grouped by subject. The subjects are in the order in which they first appear. */
export function groupBySubject(topics: readonly EvaluationTopic[]) {
  const rated = topics.filter(({ type }) => type === 1);
  return [...new Set(rated.map(({ subject }) => subject))].map((subject) => ({
    subject,
    topics: rated.filter((topic) => topic.subject === subject),
  }));
}

/** How many topics of each subject have been rated. */
export const subjectGroups = (topics: readonly EvaluationTopic[], answers: readonly EvaluationAnswer[]) =>
  groupBySubject(topics).map(({ subject, topics: own }) => ({
    subject,
    total: own.length,
    hasFinished: own.filter((topic) => findAnswer(topic, answers)?.optionId).length,
  }));

type Topic = Pick<EvaluationTopic, 'topicId'>;

/** Compares the ids as strings: one list contains numbers, the other one strings. */
export const isSameTopic = (one: Topic, other: Topic) => String(one.topicId) === String(other.topicId);

export const findAnswer = (topic: Topic, answers: readonly EvaluationAnswer[]) =>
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

import { expect, test } from 'vitest';
import { subjectGroups } from './subjects';

const topic = (topicId: number, subject: string) => ({ topicId, subject, type: 1, name: '', grade: 1 });
const answer = (topicId: number | string, optionId: number | string) => ({ topicId, optionId, content: '' });

test('each subject counts its topics and how many of them are rated, in whatever order the topics come', () => {
  const topics = [topic(1, '健康'), topic(2, '语言'), topic(3, '健康'), topic(4, '健康')];
  const answers = [answer('1', 11), answer(3, 12), answer(4, ''), answer(9, 13)];
  expect(subjectGroups(topics, answers)).toEqual([
    { subject: '健康', total: 3, hasFinished: 2 },
    { subject: '语言', total: 1, hasFinished: 0 },
  ]);
});

import { expect, test } from 'vitest';
import { encouragement } from './encouragement';

const tenth = { totalScore: 20 };

test.each([
  [1, 40, '你是最棒的！'],
  [0, 0, '继续加油哦～'],
  [10, 20, '继续加油哦～'],
  [11, 20, '再做一个任务即可上榜！'],
  [12, 17, '距上榜仅差3朵小红花,做任务提升排名'],
])('the encouraging text for place %i with %i flowers', (rank, totalScore, text) => {
  const own = { rank, totalScore, diffScore: 20 - totalScore, name: '', avatar: '', isSelf: 1 };
  expect(encouragement(own, tenth)).toBe(text);
});

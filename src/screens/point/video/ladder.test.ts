import { expect, test } from 'vitest';
import { ladderOf, rewardTextOf } from './ladder';

const amounts = [5, 1, 15, 16, 2, 2, 10, 3, 3, 20];
const fullText = (numbUse: number, numbBalance = 10 - numbUse) => {
  const rewardText = rewardTextOf(ladderOf({ numbUse, numbBalance }), amounts);
  return rewardText && rewardText.before + rewardText.amount + rewardText.after;
};

test('the text names the flowers that the next video earns, and congratulates on a large reward', () => {
  expect(fullText(0)).toBe('本次可领5朵小红花,再看2次可领大额奖励');
  expect(fullText(2)).toBe('本次可领15朵小红花,再看1次可领大额奖励');
  expect(fullText(3)).toBe('恭喜解锁大额奖励,看视频得16朵小红花');
});

test('there is no text if all steps are earned, or if the ladder is missing or longer than the table of amounts', () => {
  expect([fullText(10), fullText(3, 0), fullText(10, 2)]).toEqual([undefined, undefined, undefined]);
  expect(ladderOf(undefined)).toEqual([]);
});

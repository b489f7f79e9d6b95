import { expect, it } from 'vitest';
import { timeLeft } from './timeLeft';

it.each([
  [2 * 86_400, '2天0小时0分钟0秒'],
  [86_400 + 3 * 3600 + 4 * 60 + 5, '1天3小时4分钟5秒'],
  [59, '0天0小时0分钟59秒'],
])('%i seconds are %s', (seconds, text) => {
  expect(timeLeft(seconds).flat().join('')).toBe(text);
});

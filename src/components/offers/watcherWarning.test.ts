import { expect, test, vi } from 'vitest';
import { watcherWarning } from './watcherWarning';

vi.useFakeTimers({ now: new Date('2026-12-24T09:00:00') });
const until = (day: string) => new Date(`${day}T23:59:59`).getTime() / 1000;
const father = { id: 516, name: '李志远', expireTime: until('2027-11-30') };
const mother = { id: 515, name: '王雨晴', expireTime: until('2027-01-08') };
const aunt = { id: 519, name: '王雨婷', expireTime: until('2027-01-07') };
const grandmother = { id: 517, name: '赵秀兰', expireTime: until('2026-12-23') };
const uncle = { id: 518, name: '李志明', expireTime: 0 };

test.each([
  ['has it', [father, uncle], [], '视频服务已开通：\n李志远至2027-11-30'],
  ['had it', [grandmother], [], undefined],
  ['was shown with it', [father, mother], [{ ...mother, id: '515' }], '视频服务已开通：\n李志远至2027-11-30'],
  ['was shown without it', [father], [{ ...father, expireTime: 0 }], '视频服务已开通：\n李志远至2027-11-30'],
  ['is due to renew it', [aunt], [], undefined],
  ['was shown without it, and is due to renew it', [aunt], [{ id: 519 }], '视频服务已开通：\n王雨婷至2027-01-07'],
  ['has two children in a class', [mother, mother], [], '视频服务已开通：\n王雨晴至2027-01-08'],
  [
    'is one of many',
    [father, mother, ...['甲', '乙'].map((name) => ({ ...mother, name }))],
    [],
    '视频服务已开通：\n李志远至2027-11-30\n王雨晴至2027-01-08\n甲至2027-01-08\n等4人',
  ],
])('the warning about live video that is already open, for somebody who %s', (_, people, seen, words) => {
  expect(watcherWarning(people, seen)).toBe(words);
});

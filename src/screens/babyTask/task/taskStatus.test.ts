import { expect, it } from 'vitest';
import { parentAction, staffAction, statusOf } from './taskStatus';

const task = {
  startDate: '2026-12-01 08:00:00',
  endDate: '2026-12-04 08:00:00',
  needClockinNum: 3,
  finishNum: 1,
  todayIsClockin: false,
};

it.each([
  ['2026-12-01 08:00:00', {}, '未开始', '未开始'],
  ['2026-12-01 08:00:01', {}, '去完成第2次', '进行中'],
  ['2026-12-02 12:00:00', { needClockinNum: 1, finishNum: 0 }, '去完成', '进行中'],
  ['2026-12-02 12:00:00', { todayIsClockin: true }, '今日已打卡', '进行中'],
  ['2026-12-02 12:00:00', { finishNum: 3, todayIsClockin: true }, '已完成', '进行中'],
  ['2026-12-04 08:00:00', { finishNum: 3 }, '已结束', '已结束'],
])('shows parents and staff the state of a task at %s, with %o', (time, change, forParent, forStaff) => {
  const one = { ...task, ...change };
  const status = statusOf(one, new Date(time).getTime());
  expect(parentAction(status, one)).toBe(forParent);
  expect(staffAction(status)).toBe(forStaff);
});

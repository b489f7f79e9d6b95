import { expect, it } from 'vitest';
import { groupsOf, tabsOf } from './statistics';

it('shows two tabs, even before the response arrives, and four if signatures are required', () => {
  const answer = { read: { num: 3 }, sign: { num: 2 } };
  expect(tabsOf(answer, false).map(({ title }) => title)).toEqual(['未读(0)', '已读(3)']);
  expect(tabsOf(answer, true).map(({ title }) => title)).toEqual(['未读(0)', '已读(3)', '未签字(0)', '已签字(2)']);
  expect(tabsOf(undefined, false).map(({ title }) => title)).toEqual(['未读(0)', '已读(0)']);
});

it('lists the staff before the classes', () => {
  const classes = [{ classId: 5, className: '小一班', num: 2 }];
  expect(groupsOf({ num: 3, staff: { num: 1 }, class: classes })).toEqual([
    { type: '1', classId: '0', name: '教师', num: 1 },
    { type: '2', classId: 5, name: '小一班', num: 2 },
  ]);
  expect(groupsOf({ num: 2, class: classes })).toHaveLength(1);
  expect(groupsOf(JSON.parse('{"class":[{"classId":5,"num":null}]}'))).toMatchObject([{ num: 0 }]);
  expect(groupsOf()).toEqual([]);
  expect(groupsOf(JSON.parse('{"num":0,"staff":null,"class":null}'))).toEqual([]);
});

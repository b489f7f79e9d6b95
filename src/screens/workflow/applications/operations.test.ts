import { expect, test } from 'vitest';
import { operationsOf } from './operations';

const detail = {
  modelName: '采购申请',
  status: 1,
  operationPerm: { agree: { show: true, alias: '通过' }, refuse: { show: true, alias: '' } },
  settings: { allowCancel: true, sign: true },
};
const titlesOf = (...args: Parameters<typeof operationsOf>) => {
  const { cancel, refuse, agree } = operationsOf(...args);
  return [cancel, refuse, agree].filter(Boolean).join();
};

test.each([
  ['to do', 1, '拒绝,通过'],
  ['done', 2, ''],
  ['copied', 3, ''],
  ['own', 4, '撤回'],
  ['no list', 0, '拒绝,通过'],
])('the buttons of an application, by the list from which it was opened: %s', (_, type, titles) => {
  expect(titlesOf(detail, { taskId: 7, type })).toBe(titles);
  for (const taskId of ['', 0, null]) expect(titlesOf(detail, { taskId, type })).toBe('');
  expect(titlesOf({ ...detail, status: 2 }, { taskId: 7, type })).toBe('');
});

test('actions that the platform doesn’t allow are not offered', () => {
  const closed = { ...detail, operationPerm: { agree: { show: false } }, settings: { allowCancel: 1 as never } };
  for (const type of [0, 1, 4]) expect(titlesOf(closed, { taskId: 7, type })).toBe('');
});

import { expect, test } from 'vitest';
import type { ApprovalItem } from '#/screens/workflow/requests/lists';
import { answersOf, getApprovalListModelKind, getCurrentHandlerText } from './approvalItem';

test.each([
  [
    { currentNodeName: '园长审批', currentHandlers: [{ name: '王园长' }, { name: '' }, { name: '李主任' }] },
    '园长审批 · 王园长、李主任',
  ],
  [{ currentHandlers: [{ name: '王园长' }] }, '当前节点 · 王园长'],
  [{ currentNodeName: '园长审批', currentHandlers: [{ name: '' }] }, '园长审批 · 待系统分配'],
  [{ currentHandlers: [{}] }, undefined],
  [{ status: 2, currentNodeName: '园长审批' }, undefined],
])('an application with %j is shown as waiting at %s', (item, text) => {
  expect(getCurrentHandlerText({ status: 1, ...item }, false)).toBe(text);
});

test('with one list for both kinds, a pending application always shows a step, and its kind is unknown unless given', () => {
  expect(getCurrentHandlerText({ status: 1 }, true)).toBe('当前节点 · 待系统分配');
  expect([false, true].map((unified) => getApprovalListModelKind({}, unified))).toEqual(['CUSTOM', 'UNKNOWN']);
  expect(getApprovalListModelKind({ modelKind: 'BUSINESS' }, true)).toBe('BUSINESS');
});

test('reads the form and its answers from the fields that contain objects', () => {
  const from = { title: { title: '事由', widget: 'input' } } as const;
  const item = { form: [], from, formData: { title: '采购' }, fromData: null } as unknown as ApprovalItem;
  expect(answersOf(item)).toEqual({ form: from, formData: { title: '采购' } });
});

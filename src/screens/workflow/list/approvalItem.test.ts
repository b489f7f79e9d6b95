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
])('%j waits at %s', (item, text) => {
  expect(getCurrentHandlerText({ status: 1, ...item }, false)).toBe(text);
});

test('a platform with one list for both kinds always names a place, and does not guess the kind', () => {
  expect(getCurrentHandlerText({ status: 1 }, true)).toBe('当前节点 · 待系统分配');
  expect([false, true].map((unified) => getApprovalListModelKind({}, unified))).toEqual(['CUSTOM', 'UNKNOWN']);
  expect(getApprovalListModelKind({ modelKind: 'BUSINESS' }, true)).toBe('BUSINESS');
});

test('takes what was filled in from where it is a record', () => {
  const from = { title: { title: '事由', widget: 'input' } } as const;
  const item = { form: [], from, formData: { title: '采购' }, fromData: null } as unknown as ApprovalItem;
  expect(answersOf(item)).toEqual({ form: from, formData: { title: '采购' } });
});

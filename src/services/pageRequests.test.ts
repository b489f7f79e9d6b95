import { beforeEach, expect, it } from 'vitest';
import { userStore } from '#/store/userStore';
import { blockedReason } from './pageRequests';

beforeEach(() => userStore.setState({ instId: '1', userId: '525', studentId: '522', studentName: '陈一鸣' }));

const url = 'https://school/v1/leaves';
const page = (change = {}) => ({ user: { ...userStore.getState(), studentId: '521', ...change } });

it.each([
  ['names no child', { url, params: { page: 1 } }, false],
  ['names another one', { url, data: { studentId: 522 } }, false],
  ['contains its id in a text', { url, data: { reason: '521' } }, false],
  ['contains its id as the id of something else', { url: `${url}/521`, params: { id: 521, userType: 521 } }, false],
  ['names a teacher with the same id', { url, data: { auditUser: 521 } }, false],
  ['buys something for a parent with the same id', { url, data: { openUser: [521] } }, false],
  ['names it in the address', { url: 'https://school/v1/students/521/base' }, true],
  ['names it in the query', { url: `${url}?from=app&studentId=521` }, true],
  ['names it as a number, deep inside', { url, data: { faces: [{ studentId: 521 }] } }, true],
  ['names it in a list with others', { url, data: { leaveUser: [520, 521] } }, true],
  ['is the same for every child', { url, isForAnyChild: true }, true],
])('after a switch to another child, an open page may send a request that %s: %j %s', (_, request, maySend) => {
  const reason = blockedReason({ method: 'post', ...request }, page());
  expect(reason).toBe(maySend ? undefined : '当前已切换到陈一鸣，请重新打开本页');
});

it('a page of the current child may send every request, a page of another user or school none', () => {
  expect(blockedReason({ method: 'get', url }, page({ studentId: '522' }))).toBeUndefined();
  const shared = { method: 'get', url, isForAnyChild: true };
  for (const other of [{ userId: '526' }, { instId: '2' }])
    expect(blockedReason(shared, page(other))).toBe('登录账号已更换，请重新打开本页');
});

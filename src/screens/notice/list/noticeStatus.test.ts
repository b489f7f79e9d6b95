import { expect, it } from 'vitest';
import type { NoticeItem } from '#/screens/notice/requests/notices';
import { badgeOf, progressOf, signatureMark } from './noticeStatus';

const item = { status: 1, readTime: 0, updateTime: 0, publishNum: 5, readNum: 2, isSign: 0, signNum: 1 } as NoticeItem;

it.each([
  [2, { updateTime: 9 }, '未读'],
  [2, { readTime: 8, updateTime: 9 }, '已更新'],
  [2, { readTime: 9, updateTime: 9 }, '已读'],
  [2, { readTime: 9, updateTime: 0 }, '已读'],
  [1, { status: 2 }, '待审核'],
  [1, { status: 3 }, '不通过'],
  [1, {}, undefined],
  [3, { status: 2 }, undefined],
] as const)('in list %i, a notice with %j is marked %s', (list, change, text) => {
  expect(badgeOf(list, { ...item, ...change })?.text).toBe(text);
});

it('shows how many people still have to read a notice, or have signed it', () => {
  expect(progressOf(item)).toEqual({ text: '未读：', people: 3 });
  expect(progressOf({ ...item, readNum: 5 })).toEqual({ text: '全部已读' });
  expect(progressOf({ ...item, isSign: 1 })).toEqual({ text: '已签字：', people: 1 });
});

it('asks only the recipients of a notice to sign it', () => {
  const unsigned = { ...item, isSign: 1, isScope: 1, signUrl: '' };
  expect(signatureMark(unsigned)).toBe('去签字>>');
  expect(signatureMark({ ...unsigned, signUrl: 'a.png' })).toBe('已签字');
  expect(signatureMark({ ...unsigned, isScope: 0 })).toBeUndefined();
  expect(signatureMark({ ...unsigned, isSign: 0 })).toBeUndefined();
});

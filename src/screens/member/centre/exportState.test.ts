import { expect, test } from 'vitest';
import { getStatusText } from './exportState';

const now = new Date('2026-12-08T09:00:00').getTime();

test.each([
  [3, '2026-12-01 09:00:01', '已完成'],
  [3, '2026-12-01 09:00:00', '已失效'],
  [4, '2026-12-01 09:00:00', '导出失败'],
  [9, '2026-12-08 08:00:00', ''],
])('an export in state %i, created at %s, is shown as "%s"', (status, createTime, text) => {
  expect(getStatusText({ recordId: 1, status, createTime, fileUrl: '' }, now).text).toBe(text);
});

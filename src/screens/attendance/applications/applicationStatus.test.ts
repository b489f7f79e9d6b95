import { expect, test } from 'vitest';
import { kinds, statusOf } from './applicationStatus';

test('the status codes for refused and withdrawn are swapped between leaves and fill-cards', () => {
  const texts = (kind: number) => [0, 1, 2, 3, 4, 5].map((status) => statusOf(kind, status)?.text);
  expect(texts(kinds.leave)).toEqual(['待审核', '已通过', '不通过', '已撤销', '已销假', undefined]);
  expect(texts(kinds.fillCard)).toEqual(['待审核', '已通过', '已撤销', '不通过', '已过期', undefined]);
});

import { expect, it } from 'vitest';
import { type ScopeOption, scopeOptions, withResult } from './scopeOptions';

it('replaces the earlier choice with the new one, but keeps it if the new one is empty', () => {
  const [classes] = scopeOptions as [ScopeOption];
  const two = withResult(classes, [
    { id: 5, name: '小一班' },
    { id: 3, name: '中二班' },
  ]);
  expect(two).toMatchObject({ type: 1, selected: [5, 3], placeholder: '小一班,中二班' });
  expect(withResult(two, { data: [{ id: 9, name: '大一班' }] })).toMatchObject({
    selected: [9],
    placeholder: '大一班',
  });
  expect(withResult(two, { data: [] })).toBe(two);
});

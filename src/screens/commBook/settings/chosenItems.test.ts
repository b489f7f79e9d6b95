/*
 * Checks that saved changes are merged with fresh items, and when a domain counts as emptied.
 */
import { expect, test } from 'vitest';
import { chosenItems, codesOf, emptiesDomain } from './chosenItems';

const item = (code: number, type: number, is_chose: number) => ({
  ...{ code, type, is_chose, name: `第${code}项`, type_name: `领域${type}` },
  ...{ is_system: 1, is_base: 0 },
});

test('the user’s changes are applied to the latest items, even if a colleague has changed those meanwhile', () => {
  const changes = { 11: false, 13: true, 99: true };
  // A colleague has chosen 22 meanwhile, and deleted 99.
  const latest = [item(21, 2, 0), item(11, 1, 1), item(12, 1, 1), item(22, 2, 1), item(13, 1, 0)];
  expect(codesOf(chosenItems(latest, changes))).toEqual([12, 13, 22]);
  expect(emptiesDomain(latest, changes)).toBe(false);
  // 22 is the only chosen item of domain 2, as 21 has `is_chose` 0, so removing it empties the
  // domain.
  expect(emptiesDomain(latest, { 22: false })).toBe(true);
});

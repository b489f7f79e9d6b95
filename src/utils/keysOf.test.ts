import { expect, test } from 'vitest';
import { keysOf } from './keysOf';

test('a row keeps its key when the row before it is removed, even if both have the same name', () => {
  const [gone, ...others] = keysOf(['a', 'a', 'b', 'a']);
  expect(keysOf(['a', 'b', 'a'])).toEqual(others);
  expect(others).not.toContain(gone);
  expect(new Set(others).size).toBe(3);
});

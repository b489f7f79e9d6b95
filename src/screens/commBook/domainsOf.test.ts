import { expect, test } from 'vitest';
import { domainsOf } from './domainsOf';

test('domains are sorted by number, those without a number come last, and rows keep their order', () => {
  const row = (type: number | string, code: number) => ({ type, type_name: `领域${type}`, code });
  const found = domainsOf([row('b', 1), row(10, 2), row(2, 3), row('a', 4), row(10, 5)]);
  expect(found.map(({ type }) => type)).toEqual([2, 10, 'b', 'a']);
  expect(found[1]).toMatchObject({ type_name: '领域10', rows: [{ code: 2 }, { code: 5 }] });
});

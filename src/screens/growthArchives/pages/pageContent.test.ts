import { expect, test } from 'vitest';
import { ageAt, contentIn } from './pageContent';

test('a page reads only its own fields from the stored content', () => {
  const empty = { name: '', age: '' };
  const stored = '{"hobby":"画画","age":4,"name":"李沐辰"}';
  expect(JSON.stringify(contentIn(stored, empty))).toBe('{"name":"李沐辰","age":"4"}');
  for (const content of [undefined, '', '<p>', 'null', '[]', '{"name":null}'])
    expect(contentIn(content, empty), content).toEqual(empty);
});

test.each([
  ['2026-11-24', ''],
  ['2027-01-01', ''],
  ['2026-11-23', '0'],
  ['2026-01-23', '0'],
  ['2025-12-23', '1'],
  ['2020-01-23', '6'],
])('on 2026-12-23, a child born on %s is "%s" years old', (birthday, age) => {
  expect(ageAt(new Date('2026-12-23T12:00').getTime(), new Date(`${birthday}T00:00`))).toBe(age);
});

import { expect, it } from 'vitest';
import { type DateParts, dateWheels } from './dateWheels';

const bounds = { minimum: new Date(2024, 1, 10, 8, 30), maximum: new Date(2025, 4, 5, 9, 15) };

it.each<[string, DateParts, DateParts]>([
  ['before the first', [2023, 12, 25, 7, 0], [2024, 12, 25, 7, 0]],
  ['on the first day', [2024, 2, 10, 7, 50], [2024, 2, 10, 8, 50]],
  ['in the first minutes', [2024, 2, 10, 8, 10], [2024, 2, 10, 8, 30]],
  ['after the last', [2026, 6, 6, 12, 0], [2025, 5, 5, 9, 0]],
  ['in a short month', [2025, 4, 31, 12, 0], [2025, 4, 30, 12, 0]],
  ['between them', [2024, 2, 29, 0, 0], [2024, 2, 29, 0, 0]],
])('a date %s: %j is shown as %j', (_, requested, expected) => {
  const { shown, wheels } = dateWheels(requested, 'datetime', bounds);
  expect(shown).toEqual(expected);
  expect(wheels.map(({ first, index }) => first + index)).toEqual(expected);
});

it('offers only dates within the bounds', () => {
  const labels = (requested: DateParts) => dateWheels(requested, 'date', bounds).wheels.map((wheel) => wheel.labels);
  expect(labels([2024, 2, 10, 0, 0])).toMatchObject([
    ['2024年', '2025年'],
    { 0: '2月', length: 11 },
    { 0: '10日', length: 20 },
  ]);
  expect(labels([2025, 5, 1, 0, 0])[2]).toEqual(['1日', '2日', '3日', '4日', '5日']);
});

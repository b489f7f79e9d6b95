import { expect, it } from 'vitest';
import { chosenOf, columnsOf } from './options';

it('a wheel opens on the stored value even if the platform sent its number as a text, not on the first row', () => {
  const genders = [
    { label: '男', value: 1 },
    { label: '女', value: 2 },
  ];
  expect(chosenOf(columnsOf(genders, ['2']))).toEqual([{ label: '女', value: 2 }]);
});

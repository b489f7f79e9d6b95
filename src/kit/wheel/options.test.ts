import { expect, it } from 'vitest';
import { chosenOf, columnsOf } from './options';

it('finds a value that the platform has sent as a text, as a form would change it otherwise', () => {
  const genders = [
    { label: '男', value: 1 },
    { label: '女', value: 2 },
  ];
  expect(chosenOf(columnsOf(genders, ['2']))).toEqual([{ label: '女', value: 2 }]);
});

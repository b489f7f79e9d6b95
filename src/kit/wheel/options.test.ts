import { expect, it } from 'vitest';
import { chosenOf, columnsOf } from './options';

it('a wheel opens at a value that the platform has sent as a text: "确定" would replace it by the first row', () => {
  const genders = [
    { label: '男', value: 1 },
    { label: '女', value: 2 },
  ];
  expect(chosenOf(columnsOf(genders, ['2']))).toEqual([{ label: '女', value: 2 }]);
});

import { expect, test } from 'vitest';
import { checkChild, childFields, emptyChild } from './reviewForm';

const relations = [
  { id: 1, name: '爸爸' },
  { id: 2, name: '妈妈' },
  { id: 3, name: '爷爷' },
];

test('the family has a row for each relation, with the phone number if one was given', () => {
  const relList = [
    { relation: '3', mobile: '13600000003' },
    { relation: '1', mobile: '13600000001' },
  ];
  const { family } = childFields(relations, { userName: '江小鱼', gender: 1, reCode: '86', relList });
  expect(family?.map(({ name, mobile }) => name + mobile)).toEqual(['爸爸13600000001', '妈妈', '爷爷13600000003']);
});

test.each([
  [['', '', ''], '亲友团至少填写一个'],
  [['13600000001', '', '13600000001'], '请勿填写重复的手机号码'],
  [['13600000001', '1360000000', '23600000001'], '请为妈妈填写正确的手机号'],
  [['', '12600000001', ''], undefined],
])('the check of the family’s phone numbers: %j', (mobiles, problem) => {
  const family = relations.map((relation, index) => ({ ...relation, mobile: mobiles[index] ?? '' }));
  expect(checkChild({ ...emptyChild, name: '江小鱼', family })).toEqual({ name: undefined, family: problem });
});

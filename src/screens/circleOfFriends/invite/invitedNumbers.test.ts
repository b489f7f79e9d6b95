import { expect, test } from 'vitest';
import { checkInvited, invitedOf } from './invitedNumbers';

test.each([
  [{ 1: '13700000001', 3: '13700000003' }, undefined],
  [{ 1: '1370000000', 2: '12700000002', 3: '13700000003' }, '妈妈的手机号格式有误，请确认'],
  [{ 1: '+8613700000001' }, '爸爸的手机号格式有误，请确认'],
  [{ 1: '', 2: '' }, '请填写需要邀请的亲人手机号'],
  [{ 9: '13700000009' }, '请填写需要邀请的亲人手机号'], // the child has a relative for 9 by now
  [{ 1: '13700000001', 2: '13700000001' }, '输入的手机号有重复项，请确认'],
])('the check of the phone numbers to invite: %j', (numbers, problem) => {
  expect(checkInvited(invitedOf([1, 2, 3], numbers))).toBe(problem);
});

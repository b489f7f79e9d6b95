import { expect, test } from 'vitest';
import { cardProblem, emptyCard } from './cardForm';

const person = {
  userName: '林慧敏',
  bankName: '招商银行',
  interBankNo: '308331012345',
  bankNo: '6214830000001234',
  mobile: '13800000001',
  idCard: '330106198503070024',
  code: '1234',
};
const school = { ...person, mobile: '', idCard: '' };
const ready = { type: 1, isNew: true, isAgreed: true, ownMobile: '13900000001' };

test.each([
  ['a complete card', person, ready, undefined],
  ['a corporate one without tax data', school, { ...ready, type: 2 }, undefined],
  ['an empty form that nobody has agreed to', emptyCard, { ...ready, isAgreed: false }, '请阅读并同意协议'],
  ['a personal one without tax data', school, ready, '请填写完整信息'],
  ['a new one without a code', { ...person, code: '' }, ready, '请填写完整信息'],
  ['a changed one without a code', { ...person, code: '' }, { ...ready, isNew: false }, '请填写验证码'],
  ['a short branch number', { ...person, interBankNo: '30833101234' }, ready, '请输入正确的支行行号'],
  ['a letter in the branch number', { ...person, interBankNo: '30833101234X' }, ready, '请输入正确的支行行号'],
  ['a wrong mobile of the tax payer', { ...person, mobile: '12800000001' }, ready, '请输入正确的手机号'],
  ['nowhere to send the code to', person, { ...ready, ownMobile: '' }, '请输入正确的手机号码'],
])('%s', (_, form, circumstances, problem) => {
  expect(cardProblem(form, circumstances)).toBe(problem);
});

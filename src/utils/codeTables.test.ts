import { expect, test } from 'vitest';
import * as tables from './codeTables';

test('codes can be numbers or strings, and each table has its own result for an unknown code', () => {
  expect([-2, 3, '1', 9].map(tables.leaveApproveStateFilter)).toEqual(['已撤销', '已撤销', '审批通过', '-']);
  expect([0, 9].map(tables.payStatusFilter)).toEqual(['未支付', undefined]);
  expect([0, 21, '2', '', null].map(tables.relationsFilter)).toEqual(['', '其他亲属', '妈妈', '', '']);
});

test('a punch by a machine shows the machine’s own description', () => {
  expect(tables.checkInSourceFilter(0, '刷卡')).toBe('刷卡');
  expect([2, 1, 7, null].map((source) => tables.checkInSourceFilter(source))).toEqual(['', 'app手动打卡', '-', '-']);
});

test('the codes of genders start at 1 for parents and at 0 for staff', () => {
  expect([0, 1, 2].map((code) => tables.genderFilter(code))).toEqual(['未设置', '男', '女']);
  expect([0, 1, 2].map((code) => tables.genderFilter(code, 'staff'))).toEqual(['男', '女', '未设置']);
});

test('the relations are offered in the order of their codes', () => {
  expect(tables.relationArray).toHaveLength(21);
  expect(tables.relationArray[9]).toEqual({ title: '婶婶', value: '10' });
});

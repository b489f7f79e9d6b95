import { expect, test } from 'vitest';
import type { VideoServiceOrder } from '#/services/requests/videoService';
import { openedBy, sharesOf } from './parentOrder';

const mother = { userId: 515, userName: '王雨晴', time: '至 2027-11-30' };
const father = { userId: 516, userName: '李志远', time: '至 2027-12-31' };
const openRecord = [
  { studentId: 511, studentName: '李沐辰', className: '小一班', time: '至 2027-11-30', parentList: [mother, father] },
  { studentId: 512, studentName: '李沐阳', className: '大一班', time: '至 2027-10-31', parentList: [mother] },
];

test.each([
  ['a parent', { orderCate: 0, chargeType: 2, openUser: [mother], openRecord }, ['王雨晴'], [515]],
  [
    'staff for parents, one of whom has two children',
    { orderCate: 15, chargeType: 2, openRecord },
    ['小一班李沐辰家长:王雨晴', '小一班李沐辰家长:李志远', '大一班李沐阳家长:王雨晴'],
    ['511-515', '511-516', '512-515'],
  ],
  ['staff for children', { orderCate: 15, chargeType: 3, openRecord }, ['小一班-李沐辰', '大一班-李沐阳'], [511, 512]],
  ['staff, without a list of people', { orderCate: 15, chargeType: 2 }, [], []],
])('the people for whom the service is opened by an order of %s', (_, order, names, ids) => {
  const opened = openedBy(order as VideoServiceOrder);
  expect(opened.map(({ name }) => name)).toEqual(names);
  expect(opened.map(({ id }) => id)).toEqual(ids);
});

test('the fee is shown with its percentage of the total, and a missing share as 0', () => {
  const profit = { agent: 1000, inst: 6940, total: 10_000, fee: 60 } as Required<VideoServiceOrder>['profit'];
  expect(sharesOf(profit)).toEqual([
    ['平台收费', 0],
    ['代理商收费', '10.00'],
    ['园方收入', '69.40'],
    ['手续费(0.6%)', '0.60'],
  ]);
});

import { expect, test } from 'vitest';
import { withdrawalSlip } from './withdrawalSlip';

const record = {
  tradeNo: 'TX1',
  amount: 123_456,
  payable_money: 123_456,
  arrivalAmount: 123_456,
  status: 2,
  createTime: 1_790_000_000,
  instName: '<阳光>幼儿园',
  bankInfo: {
    type: 1,
    userName: '林慧敏',
    bankName: '招商银行',
    bankNo: '308331012345',
    cardNo: '6214830000001234',
    mobile: '13800000001',
    idCard: '330106198503070024',
  },
};

/** The cells of the slip, line by line. */
const cells = (given: Parameters<typeof withdrawalSlip>[0]) =>
  [...String(withdrawalSlip(given)).matchAll(/<td[^>]*>(.*?)<\/td>/g)].map(([, text]) => text);

test('the slip of a person shows the tax once the money is paid out, and escapes HTML in names', () => {
  expect(cells(record)).toEqual([
    '提现单号: TX1',
    expect.stringMatching(/^申请时间: 2026-\d\d-\d\d \d\d:\d\d:\d\d$/),
    '学校名称：&#60;阳光&#62;幼儿园',
    '提现金额：1234.56(元)',
    '大写：壹仟贰佰叁拾肆元伍角陆分',
    '应出账金额：1234.56(元)',
    '大写：壹仟贰佰叁拾肆元伍角陆分',
    '税费：0',
    '实际到账金额：1234.56',
    '个税申报信息',
    '手机号码：13800000001',
    '身份证号：330106198503070024',
    '账户名',
    '林慧敏',
    '账户',
    '6214830000001234',
    '开户行',
    '招商银行',
    '支行行号',
    '308331012345',
  ]);
  expect(cells({ ...record, status: 4 })).toEqual(expect.arrayContaining(['税费：计算中', '实际到账金额：计算中']));
});

test('the slip of a school has no tax, and missing values are left empty', () => {
  const { bankInfo } = record;
  expect(cells({ ...record, bankInfo: { ...bankInfo, type: 2 } })).toHaveLength(13);
  const bare = cells({ ...record, amount: 0, bankInfo: undefined });
  expect(bare).toHaveLength(13);
  expect(bare.slice(3)).toEqual([
    '提现金额：0(元)',
    '大写：零元整',
    '账户名',
    '',
    '账户',
    '',
    '开户行',
    '',
    '支行行号',
    '',
  ]);
});

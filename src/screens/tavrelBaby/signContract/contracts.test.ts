/*
 * Fills both contracts with one sample order and reads the resulting HTML back with regular
 * expressions, as table cells and picture addresses. The expected values pin down amounts,
 * escaping, pictures, payment wording and dates, so a change to the markup of tables or images can
 * break the helpers as well as the results.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { Html } from '#/utils/html';
import { getHardwareHtml, getViewHardwareHtml } from './hardwareContract';
import { type ContractData, getHtml, getViewHtml } from './serviceContract';

/**
 * Prices and amounts are in fen: 10_000 appears as 100.00 in the table.
 */
const product = { name: '考勤机', model: 'KQ', unit: '台', count: 1, price: 10_000, amount: 10_000, remark: '赠支架' };
/**
 * The second device has no remark and the third costs nothing, to cover an empty cell and a zero
 * amount. The name has angle brackets to show that data is escaped.
 */
const order: ContractData = {
  contractNo: 'FW1',
  instName: '<阳光>幼儿园',
  price: 100_000,
  count: 16,
  year: 2,
  amount: 200_000,
  hardware: [
    product,
    { ...product, amount: 25_050, remark: undefined as unknown as string },
    { ...product, amount: 0 },
  ],
};

/** The cells of a table, row by row. */
const rows = (document: Html) =>
  [...String(document).matchAll(/<tr>(.*?)<\/tr>/gs)].map(([, row = '']) =>
    [...row.matchAll(/<t[dh][^>]*>(.*?)<\/t[dh]>/gs)].map(([, cell]) => cell),
  );
const pictures = (document: Html) => [...String(document).matchAll(/<img[^>]* src="([^"]*)"/g)].map(([, src]) => src);

// The last test fakes the clock; without this the faked day would outlive it.
afterEach(() => void vi.useRealTimers());

test('the service contract lists the service with its price, and an empty contract costs 0', () => {
  // `slice(1)` drops the row of column titles.
  expect(rows(getHtml(order)).slice(1)).toEqual([
    ['A', '岚汐宝贝', '在线视频监控服务', '1000.00元/16路NVR', '2年', '2000.00'],
    ['合计金额：2000.00', '人民币：2000.00（大写：贰仟元整）'],
  ]);
  expect(rows(getHtml({})).at(-1)).toEqual(['合计金额：0', '人民币：0（大写：零元整）']);
});

test('the device contract has the exact total, in the table and in the payment clause', () => {
  const contract = getHardwareHtml(order);
  // 100.00 + 250.50 + 0 = 350.50. The total adds up the amounts as given and does not multiply
  // count by price, which would give 300.00.
  expect(rows(contract).slice(1)).toEqual([
    ['1', '考勤机', 'KQ', '台', '1', '100.00', '100.00', '赠支架'],
    ['2', '考勤机', 'KQ', '台', '1', '100.00', '250.50', ''],
    ['3', '考勤机', 'KQ', '台', '1', '100.00', '0', '赠支架'],
    ['合计', '350.50'],
    ['合计人民币金额(大写)', '叁佰伍拾元伍角整', '含增值税发票'],
  ]);
  expect(String(contract)).toContain('350.50元（人民币大写：叁佰伍拾元伍角整）');
  expect(rows(getHardwareHtml({})).slice(1)).toEqual([
    ['合计', '0'],
    ['合计人民币金额(大写)', '零元整', '含增值税发票'],
  ]);
});

test.each([
  ['the service', getHtml, getViewHtml()],
  ['devices', getHardwareHtml, getViewHardwareHtml()],
])('the contract for %s shows seals and the signature, a blank contract shows neither', (_, fill, blank) => {
  expect(String(fill(order))).toContain('&#60;阳光&#62;幼儿园');
  const signImg = 'https://media.example/sign.png';
  const signed = pictures(fill({ ...order, signImg }));
  // Two halves of the paging seal, the signature, the company seal and the QR code of the closing.
  expect(signed).toHaveLength(5);
  expect(signed).toContain(signImg);
  // An address that is no URL leaves the signature's image in place with an empty source, so there
  // are still five entries.
  expect(pictures(fill({ ...order, signImg: 'javascript:alert(1)' }))).toEqual(
    signed.map((address) => (address === signImg ? '' : address)),
  );
  // Only the QR code of the closing is left.
  expect(pictures(blank)).toHaveLength(1);
});

test('the contract says who pays, depending on the kind of access, and has today’s date', () => {
  expect(String(getViewHtml())).toContain('甲方支付乙方收取');
  expect(String(getViewHtml(true))).not.toContain('甲方支付乙方收取');
  for (const day of ['2026-11-30', '2026-12-01']) {
    vi.useFakeTimers({ now: new Date(`${day}T12:00:00`) });
    // Three parts mean that the day occurs twice, once in each party's lines.
    expect(String(getHtml(order)).split(day)).toHaveLength(3);
  }
});

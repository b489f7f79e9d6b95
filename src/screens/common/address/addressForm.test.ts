import { expect, test } from 'vitest';
import { addressFields, areaFields, checkAddress, emptyAddress, mobileDigits } from './addressForm';
import { type AreaPath, isComplete, parentCodeAt, withArea } from './areaPath';

const area = (areaCode: number, name: string, level: number) => ({ areaCode, name, level });
const zhejiang = area(33, '浙江省', 1);
const hangzhou = area(3301, '杭州市', 2);
const xihu = area(330106, '西湖区', 3);
const choose = (...areas: Parameters<typeof withArea>[1][]) => areas.reduce<AreaPath>(withArea, []);

test('province, city and district fill the area fields of an address', () => {
  const path = choose(zhejiang, hangzhou, xihu);
  expect(isComplete(path)).toBe(true);
  expect(areaFields(path)).toEqual({
    province_code: 33,
    city_code: 3301,
    district_code: 330106,
    area: '浙江省,杭州市,西湖区',
  });
});

test('choosing another province clears the city and the district', () => {
  const path = choose(zhejiang, hangzhou, xihu, area(32, '江苏省', 1));
  expect(path).toEqual([area(32, '江苏省', 1)]);
  expect([0, 1].map((index) => parentCodeAt(path, index))).toEqual([0, 32]);
});

test('areas of unusual levels, such as a county without a city, fill the right fields', () => {
  const town = area(330106001, '北山街道', 4);
  expect(areaFields(choose(zhejiang, hangzhou, town))).toMatchObject({ district_code: 330106001 });
  expect(choose(area(99, '海外', 0))).toHaveLength(1);
  // A county that lies in a province without a city between them.
  const county = area(429004, '仙桃市', 3);
  expect(areaFields(choose(zhejiang, county))).toMatchObject({ city_code: '', area: '浙江省,仙桃市' });
});

test('a pasted mobile number loses its country code, separators and extension', () => {
  expect(mobileDigits('+86 138-0000 0001 转8')).toBe('13800000001');
});

test('an address needs a name, a mobile number of eleven digits, an area and a street', () => {
  const validAddress = { ...emptyAddress, name: ' ', mobile: '13800000001', area: '浙江省', address: '文三路1号' };
  const problems = (change: Partial<typeof validAddress>) =>
    Object.values(checkAddress({ ...validAddress, ...change })).filter(Boolean);
  expect(problems({})).toEqual([]);
  expect(problems({ mobile: '1380000000' })).toEqual(['请填写正确的手机号码']);
  expect(problems(emptyAddress)).toEqual(['请填写姓名', '请填写正确的手机号码', '请填写省市区', '请填写详细地址']);
});

test('a stored postcode may be a number or missing', () => {
  const record = { ...emptyAddress, id: 1, province_name: '浙江省', city_name: '杭州市', district_name: '西湖区' };
  const stored = (zip_code: unknown) => addressFields({ ...record, full_address: '', zip_code: zip_code as string });
  expect(stored(310012)).toMatchObject({ zip_code: '310012', area: '浙江省杭州市西湖区' });
  expect(stored(null)).toMatchObject({ zip_code: '' });
});

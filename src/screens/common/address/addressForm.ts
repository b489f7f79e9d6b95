import type { AddressForm, AddressRecord } from '#/screens/common/requests';
import type { AreaPath } from './areaPath';

/** `area` is the text that the form shows for the three codes; it is sent with them. */
type AddressFields = AddressForm & { area: string };

export const emptyAddress: AddressFields = {
  name: '',
  mobile: '',
  area: '',
  province_code: '',
  city_code: '',
  district_code: '',
  address: '',
  zip_code: '',
  is_default: 0,
};

export function addressFields(record: AddressRecord): AddressFields {
  const { name, mobile, province_code, city_code, district_code, address, zip_code, is_default } = record;
  return {
    name,
    mobile,
    area: [record.province_name, record.city_name, record.district_name].join(''),
    province_code,
    city_code,
    district_code,
    address,
    zip_code: String(zip_code ?? ''),
    is_default,
  };
}

export const areaFields = ([province, city, district]: AreaPath) => ({
  province_code: province?.areaCode ?? '',
  city_code: city?.areaCode ?? '',
  district_code: district?.areaCode ?? '',
  area: [province, city, district].flatMap((area) => area?.name ?? []).join(','),
});

/** A pasted number may contain spaces, dashes and the country code. */
export const mobileDigits = (text: string) =>
  text
    .replace(/^\s*\+86/, '')
    .replace(/\D/g, '')
    .slice(0, 11);

export function checkAddress({ name, mobile, area, address }: AddressFields) {
  return {
    name: name ? undefined : '请填写姓名',
    mobile: mobile.length === 11 ? undefined : '请填写正确的手机号码',
    area: area ? undefined : '请填写省市区',
    address: address ? undefined : '请填写详细地址',
  };
}

import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { payload, rowsOf, shopPath, shopRequest } from '#/services/requests/shop';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** `level`: 1 province, 2 city, 3 district. */
export type AreaItem = { areaCode: Id; name: string; level: number };

/** The areas below `parentCode`; 0 returns the provinces. */
export const getArea = question(
  (params: { parentCode: Id }) => ({ url: eduUrl`/v1/contact/areas`, method: 'get', params, isForAnyChild: true }),
  listOf<AreaItem>,
);

export type AddressRecord = AddressForm & {
  id: Id;
  province_name: string;
  city_name: string;
  district_name: string;
  full_address: string;
};

export type AddressForm = {
  name: string;
  mobile: string;
  province_code: Id;
  city_code: Id;
  district_code: Id;
  address: string;
  zip_code: Id;
  is_default: number;
};

export const getAddressList = question(
  (param: { page: number; per_page: number }) => shopRequest('get', shopPath`/api/hw/address`, param),
  rowsOf<AddressRecord>,
);

export const getAddressDetail = question(
  (param: object, id: Id) => shopRequest('get', shopPath`/api/hw/address/${id}`, param),
  payload<AddressRecord>,
);

/** `area` is the text that the form shows for the three codes. */
export const createAddress = (param: AddressForm & { area: string }) =>
  requestClient(shopRequest('post', shopPath`/api/hw/address`, param));

export const updateAddress = (param: AddressForm & { area: string }, id: Id) =>
  requestClient(shopRequest('patch', shopPath`/api/hw/address/${id}`, param));

export const delAddress = (param: { id: Id }) => requestClient(shopRequest('delete', shopPath`/api/hw/address`, param));

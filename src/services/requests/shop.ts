import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { encodeAddress } from '#/utils/address';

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
  (param: { page: number; per_page: number }) => toShop('get', shopPath`/api/hw/address`, param),
  ({ data }: FromShop<{ data?: AddressRecord[] }>) => data.data.data ?? [],
);

export const getAddressDetail = question(
  (param: object, id: Id) => toShop('get', shopPath`/api/hw/address/${id}`, param),
  ({ data }: FromShop<AddressRecord>) => data.data,
);

/** `area` is the text that the form shows for the three codes. */
export const createAddress = (param: AddressForm & { area: string }) =>
  requestClient(toShop('post', shopPath`/api/hw/address`, param));

export const updateAddress = (param: AddressForm & { area: string }, id: Id) =>
  requestClient(toShop('patch', shopPath`/api/hw/address/${id}`, param));

export const delAddress = (param: { id: Id }) => requestClient(toShop('delete', shopPath`/api/hw/address`, param));

export const getDeliveryCompany = question(
  (param: { delivery_pay_type: number; delivery_type: number }) =>
    toShop('get', shopPath`/api/hw/order/delivery_company`, param),
  ({ data }: FromShop<{ opts: string[] }>) => data.data.opts,
);

/** The device shop is a service of its own, which the platform relays. */
const toShop = (method: 'get' | 'post' | 'patch' | 'delete', url: string, param: object) => ({
  url: eduUrl`/v1/crm/query`,
  method: 'post',
  data: { param, method, url },
  isForAnyChild: true,
});

type FromShop<Payload> = { data: { data: Payload } };

const shopPath = (path: TemplateStringsArray, ...values: Id[]) => encodeAddress(path, values);

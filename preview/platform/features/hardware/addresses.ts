/*
 * Keeps an address book for each world and serves it to the shop's address screens and to orders.
 * Routes change the stored objects themselves, and after an address is added or changed,
 * `keepOneDefault` takes the default mark from the others. What leaves through `describeAddress`
 * is a copy with the names of the areas added.
 */
import { counter } from '../../core/counter.ts';
import { id, mobile, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { route } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { areaName } from '../common/areas.ts';
import { shopPage } from './paging.ts';

type Address = {
  id: number;
  name: string;
  mobile: string;
  province_code: number;
  city_code: number;
  district_code: number;
  address: string;
  zip_code: string;
  is_default: number;
};

const zhejiang = { province_code: 330000, city_code: 330100 };

/** The address to which the school's devices are sent. */
const school: Address = {
  ...zhejiang,
  id: 1,
  name: '林慧敏',
  mobile: '13800000001',
  district_code: 330106,
  address: '文三路100号 阳光幼儿园',
  zip_code: '310012',
  is_default: 1,
};
const warehouse: Address = {
  ...zhejiang,
  id: 2,
  name: '孙大伟',
  mobile: '13900000002',
  district_code: 330108,
  address: '江南大道8号 后勤仓库',
  zip_code: '',
  is_default: 0,
};

/**
 * The seeds are copied so that editing an address doesn't change `school`, which `seedAddress`
 * still needs as it was.
 */
const addressData = perWorld((world) => ({
  nextId: counter(101),
  addresses: world.scene === 'empty' ? [] : [{ ...school }, { ...warehouse }],
}));

export const addressRoutes = [
  route('get', '/api/hw/address', ({ world, query }) =>
    shopPage(addressData(world).addresses.map(describeAddress), query),
  ),

  route('get', '/api/hw/address/:id', ({ world, params }) => addressOf(world, params.id)),

  route('post', '/api/hw/address', ({ world, body }) => {
    const { nextId, addresses } = addressData(world);
    const address = { id: nextId(), ...read(body, form) };
    addresses.push(address);
    keepOneDefault(world, address);
  }),

  route('patch', '/api/hw/address/:id', ({ world, params, body }) => {
    // `Object.assign` returns the stored address itself, which `keepOneDefault` needs because it
    // compares by identity. The whole form is read, so a request must contain all required fields,
    // not just the changed ones.
    keepOneDefault(world, Object.assign(find(world, params.id), read(body, form)));
  }),

  route('delete', '/api/hw/address', ({ world, query }) => {
    const address = find(world, read(query, { id: id('地址') }).id);
    const { addresses } = addressData(world);
    // `find` has already refused an unknown id. Otherwise `indexOf` would give -1 and `splice`
    // would remove the last address.
    addresses.splice(addresses.indexOf(address), 1);
  }),
];

const form = {
  name: text('姓名', 20),
  mobile: mobile('手机号码'),
  province_code: id('省份'),
  city_code: id('城市'),
  district_code: id('区县'),
  address: text('详细地址', 200),
  zip_code: optional(text('邮政编码', 10), ''),
  is_default: optional(oneOf('默认地址', [0, 1]), 0),
};

/**
 * Ids from a path are strings, hence `Number`: '2' finds the address with id 2.
 */
const find = (world: World, id: number | string) =>
  addressData(world).addresses.find((one) => one.id === Number(id)) ?? refuse(404, '该地址不存在');

export const addressOf = (world: World, id: number | string) => describeAddress(find(world, id));

/** The address of orders from the seeds, whatever the address book contains now. */
export const seedAddress = () => describeAddress(school);

/**
 * Does nothing for an address that isn't the default, so a book may be left without one.
 */
function keepOneDefault(world: World, address: Address) {
  if (address.is_default) for (const one of addressData(world).addresses) one.is_default = one === address ? 1 : 0;
}

function describeAddress(address: Address) {
  const names = {
    province_name: areaName(address.province_code) ?? '',
    city_name: areaName(address.city_code) ?? '',
    district_name: areaName(address.district_code) ?? '',
  };
  // The names are joined in the order in which they stand above, without spaces, followed by the
  // street. An area without a name adds nothing.
  return { ...address, ...names, full_address: Object.values(names).join('') + address.address };
}
